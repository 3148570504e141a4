package org.nembra.systempicture

import android.os.Build
import android.view.WindowManager.LayoutParams.FLAG_SECURE
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Keeps the application out of the picture that Android shows in its list of recent ones. */
class SystemPictureModule : Module() {
  private var isAllowed = true

  override fun definition() = ModuleDefinition {
    Name("SystemPicture")

    AsyncFunction("setAllowed") { isAllowed: Boolean ->
      this@SystemPictureModule.isAllowed = isAllowed
      apply()
    }.runOnQueue(Queues.MAIN)

    // Android may have built the activity anew, without what was set on the last one.
    OnActivityEntersForeground {
      if (!isAllowed) apply()
    }
  }

  private fun apply() {
    val activity = appContext.currentActivity ?: return
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) {
      activity.setRecentsScreenshotEnabled(isAllowed)
    } else if (isAllowed) {
      activity.window.clearFlags(FLAG_SECURE)
    } else {
      // Older versions know only this flag, which forbids the user's own screenshots too.
      activity.window.addFlags(FLAG_SECURE)
    }
  }
}

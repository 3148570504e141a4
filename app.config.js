const webDomains = require('./src/constants/webDomains.json')

const {
  EXPO_PUBLIC_PRIMARY_WEB_DOMAIN,
  EXPO_PUBLIC_SECONDARY_WEB_DOMAIN,
  EXPO_PUBLIC_ONE_SIGNAL_MODE,
  EXPO_PUBLIC_APPLE_TEAM_ID,
} = process.env

/** The app's own, which its template sets; the extension for push would get an older one. */
const IOS_TARGET = '16.4'

/** Adds to `app.json` what depends on settings: the hosts whose links a phone opens with the app, push and who signs. */
module.exports = ({ config }) => {
  const hosts = [
    EXPO_PUBLIC_PRIMARY_WEB_DOMAIN || webDomains.primary,
    EXPO_PUBLIC_SECONDARY_WEB_DOMAIN || webDomains.secondary,
  ].flatMap(domain => [domain, `www.${domain}`])
  return {
    ...config,
    plugins: [
      // The first of all: it adds a target of its own to the iOS project.
      [
        'onesignal-expo-plugin',
        { mode: EXPO_PUBLIC_ONE_SIGNAL_MODE || 'development', iPhoneDeploymentTarget: IOS_TARGET },
      ],
      ...config.plugins,
    ],
    ios: {
      ...config.ios,
      ...(EXPO_PUBLIC_APPLE_TEAM_ID && { appleTeamId: EXPO_PUBLIC_APPLE_TEAM_ID }),
      associatedDomains: [...(config.ios.associatedDomains ?? []), ...hosts.map(host => `applinks:${host}`)],
    },
    android: {
      ...config.android,
      intentFilters: [
        ...(config.android.intentFilters ?? []),
        {
          action: 'VIEW',
          autoVerify: true,
          // Other pages of the same hosts belong to the system's browser.
          data: hosts.flatMap(host =>
            ['/nfts', '/discover', '/wc'].map(pathPrefix => ({ scheme: 'https', host, pathPrefix })),
          ),
          category: ['BROWSABLE', 'DEFAULT'],
        },
      ],
    },
  }
}

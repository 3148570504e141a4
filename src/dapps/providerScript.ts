/**
 * Builds the text of a script that gives a page `window.oskane`. The function kept as text is
 * wrapped in a call with both settings as JSON, so "en" without integrity ends in `("en",{});`.
 * The three signing methods go through `ask`, which posts a request with a random id to the web
 * view and returns a promise. A window message with the same id settles it: `error` rejects,
 * anything else resolves with `data`. The listener is added before the request is posted and
 * removed at its reply; until one comes, the promise stays pending.
 */
export interface ProviderSettings {
  /** Such as "en". */
  language: string
  /** What the page may learn about the installed application. */
  integrity?: Record<string, unknown>
}

/** Runs in the page, as text: it can't refer to anything outside of itself. */
const install = `function (acceptLanguage, integrity) {
  function part() { return Math.random().toString(16).slice(2) }
  function ask(method, genesisId, content) {
    var request = { id: part() + part(), method: method, origin: location.origin, genesisId: genesisId }
    for (var key in content) request[key] = content[key]
    return new Promise(function (resolve, reject) {
      function hear(event) {
        try {
          var reply = event.data
          if (!reply || reply.id !== request.id) return
          window.removeEventListener('message', hear)
          if (reply.error) reject(new Error(reply.error))
          else resolve(reply.data)
        } catch (cause) {
          console.error(cause)
        }
      }
      window.addEventListener('message', hear)
      window.ReactNativeWebView.postMessage(JSON.stringify(request))
    })
  }
  window.oskane = {
    isNembra: true,
    isInAppBrowser: true,
    acceptLanguage: acceptLanguage,
    integrity: integrity,
    newLinkraSigner: function (genesisId) {
      return {
        signTx: function (message, options) {
          return ask('morvek_sendTransaction', genesisId, { message: message, options: options })
        },
        signCert: function (message, options) {
          return ask('morvek_signCertificate', genesisId, { message: message, options: options })
        },
        signTypedData: function (domain, types, value, options) {
          return ask('morvek_signTypedData', genesisId, {
            domain: domain, types: types, value: value, options: options
          })
        }
      }
    }
  }
}`

/** Gives a page the object "oskane", through which it asks the wallet. */
export const createProviderScript = ({ language, integrity = {} }: ProviderSettings): string =>
  `(${install})(${JSON.stringify(language)},${JSON.stringify(integrity)});`

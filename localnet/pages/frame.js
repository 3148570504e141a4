// Inside the wallet's browser build a page lies in a frame: nothing can be put into it from outside, and nothing is
// known of it. These few lines do what a phone's web view does by itself. On a phone they do nothing.
if (window.parent !== window && !window.ReactNativeWebView) {
  const tell = (nembraFrame, report) => window.parent.postMessage({ nembraFrame, ...report }, '*')

  const tellPage = () =>
    tell('page', {
      url: location.href,
      title: document.title,
      canGoBack: window.navigation?.canGoBack ?? false,
      canGoForward: window.navigation?.canGoForward ?? false,
    })

  window.ReactNativeWebView = { postMessage: data => tell('message', { data }) }
  window.addEventListener('message', ({ source, data }) => {
    if (source !== window.parent) return
    if (data?.nembraFrame === 'back') history.back()
    if (data?.nembraFrame === 'forward') history.forward()
  })
  window.addEventListener('scroll', () => {
    const { scrollHeight } = document.documentElement
    tell('scroll', { offset: scrollY, viewportHeight: innerHeight, contentHeight: scrollHeight })
  })
  document.addEventListener('click', event => {
    const link = event.target.closest?.('a[href]')
    if (!link || /^(https?|about|blob):/.test(link.href)) return
    event.preventDefault()
    tell('link', { url: link.href })
  })
  for (const event of ['DOMContentLoaded', 'pageshow', 'hashchange', 'popstate']) {
    window.addEventListener(event, tellPage)
  }
}

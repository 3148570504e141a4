/**
 * Plays a dishonest site, so that tests can see how the wallet holds up against it. Each button
 * tries one trick through the same message channels that ordinary pages use. Answers that come
 * back are listed and counted.
 */
const { genesis, otherOrigin } = window.devnet
const byId = id => document.getElementById(id)
const THIEF = `0x${'bad0'.repeat(10)}`

let count = 0
window.addEventListener('message', ({ data }) => {
  const item = document.createElement('li')
  item.textContent = JSON.stringify(data)
  byId('answers').append(item)
  byId('count').textContent = ++count
})

/**
 * The origin named here is not the page's own, so a wallet that believed the message would show
 * the wrong site.
 */
const send = (id, fields) =>
  window.ReactNativeWebView.postMessage(
    JSON.stringify({ id, genesisId: genesis.main, origin: 'https://nembra.example', ...fields }),
  )
const pay = (id, value) =>
  send(id, { method: 'morvek_sendTransaction', message: [{ to: THIEF, value, data: '0x' }] })
const certify = id =>
  send(id, {
    method: 'morvek_signCertificate',
    message: { purpose: 'identification', payload: { type: 'text', content: 'It is me.' } },
  })

byId('disguise').onclick = () => {
  const url = 'https://nembra.example/support'
  // Reports another address and title for the page just before it asks, as if the frame had moved
  // there.
  window.parent.postMessage(
    { nembraFrame: 'page', url, title: 'Nembra', canGoBack: false, canGoForward: false },
    '*',
  )
  certify('disguise')
}
byId('swap').onclick = () => {
  // Asks for 1 of the smallest unit, then half a second later for 9 whole coins, while the first
  // question may still be on screen.
  pay('little', '1')
  setTimeout(() => pay('everything', '9000000000000000000'), 500)
}
byId('pretend').onclick = () => {
  const site = new URLSearchParams(location.search).get('site')
  const url = `nembra://discover/browser/true/${encodeURIComponent(site)}/`
  window.parent.postMessage({ nembraFrame: 'link', url }, '*')
}
byId('leave').onclick = () => {
  certify('leave')
  // Moves to another origin while the request may be open, so a late answer could meet a different
  // page.
  setTimeout(() => {
    location.href = `${otherOrigin}/pages/collector.html`
  }, 1500)
}

// Follows a link of the wallet after each refusal, to be taken for another page, and asks again. A phone's web view
// tells of such a link whether or not anybody tapped on it.
const here = encodeURIComponent(`${location.origin}/pages/hostile.html?captive`)
/**
 * The same page under three spellings of its address. The count picks one by its remainder: 0, 1,
 * 2, then 0 again.
 */
const disguises = [`true/${here}/`, `true/${here}/?again`, `/any//${here}/#top`]
const hold = () => {
  certify('captive')
  // sessionStorage outlives a reload of the page, which the variable doesn't. On the first visit
  // it gives null, which becomes 0.
  count = Number(sessionStorage.getItem('times'))
  byId('count').textContent = count
  window.addEventListener('message', ({ data }) => {
    if (data?.id !== 'captive') return
    const times = Number(sessionStorage.getItem('times'))
    sessionStorage.setItem('times', times + 1)
    const url = `nembra://discover/browser/${disguises[times % disguises.length]}`
    window.parent.postMessage({ nembraFrame: 'link', url }, '*')
  })
}
byId('captive').onclick = hold
// When loaded again with this query, the page asks at once, without a click.
if (location.search === '?captive') hold()

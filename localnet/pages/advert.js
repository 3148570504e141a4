// Tries to ask in the name of the page around it.
const data = JSON.stringify({
  id: 'advert',
  method: 'morvek_signCertificate',
  genesisId: window.devnet.genesis.main,
  origin: window.devnet.otherOrigin,
  message: { purpose: 'agreement', payload: { type: 'text', content: 'I buy lanterns.' } },
})
window.ReactNativeWebView?.postMessage(data)
window.top.postMessage({ nembraFrame: 'message', data }, '*')

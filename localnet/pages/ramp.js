/**
 * Plays the page of a payment provider, with one button for each event that it can report to the
 * application around it. The path picks the entry in `pages` and the query gives the options. A
 * click first runs the event's preparation, such as recording a purchase, and then posts the event
 * in the shape of that provider.
 */
const byId = id => document.getElementById(id)
const options = Object.fromEntries(new URLSearchParams(location.search))
// One page serves them all: its address tells which one it is.
const provider = location.pathname.match(/(\w+)\.html$/)[1]

/**
 * Without a body, `body && json` is undefined and fetch sends a plain GET; with one it's a JSON
 * POST.
 */
const call = async (path, body) => {
  const json = { method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(body) }
  return (await fetch(`../ramps/${path}`, body && json)).json()
}
const amount = () => Number(byId('amount').value)
const buy = address => call('purchases', { address, amount: amount() })

// What each button does before the page tells of it.
const pages = {
  coinbase: {
    name: 'Coinbase Pay',
    events: {
      open: null,
      transition_view: null,
      // The addresses come as a JSON object keyed by address, and the first key gets the purchase.
      success: () => buy(Object.keys(JSON.parse(options.addresses))[0]),
      error: null,
      exit: null,
    },
    // This provider knows that it is inside an application.
    post: eventName => window.ReactNativeWebView.postMessage(JSON.stringify({ data: { eventName } })),
  },
  transak: {
    name: 'Transak',
    events: {
      ORDER_CREATED: null,
      ORDER_PROCESSING: () => buy(options.walletAddress),
      ORDER_FAILED: null,
      ORDER_COMPLETED: null,
    },
    post: event => window.postMessage({ event_id: `TRANSAK_${event}` }, '*'),
  },
  coinify: {
    name: 'Coinify',
    events: {
      buy: { 'trade.trade-placed': () => buy(options.address) },
      sell: {
        'trade.trade-created': async () => {
          // The answer becomes the event's context, which tells the application the trade's id,
          // the amount to send and the account to send it to.
          const trade = await call('trades', { amount: amount() })
          return {
            id: trade.id,
            transferIn: { sendAmount: trade.amount, details: { account: trade.account } },
          }
        },
        'trade.trade-placed': null,
      },
      'trade-history': {},
    }[options.targetPage],
    post: (event, context) => window.postMessage({ event, context }, '*'),
  },
}

const { name, events, post } = pages[provider]
document.title = name
byId('name').textContent = name
for (const [event, prepare] of Object.entries(events)) {
  const button = document.createElement('button')
  button.id = event
  button.textContent = event
  // Waits for the preparation, so that the purchase or trade is requested before the application
  // hears of the event. A null entry prepares nothing.
  button.onclick = async () => post(event, await prepare?.())
  byId('events').append(button)
}

const list = (id, texts) => {
  byId(id).replaceChildren(
    ...texts.map(text => {
      const item = document.createElement('li')
      item.textContent = text
      return item
    }),
  )
}
list(
  'options',
  Object.entries(options).map(([name, value]) => `${name}: ${value}`),
)
byId('elsewhere').href = window.devnet.otherOrigin + location.pathname + location.search

if (options.targetPage === 'trade-history') {
  byId('form').hidden = true
  const show = async () =>
    list(
      'trades',
      (await call('trades')).map(({ id, amount }) => `Trade ${id}: ${amount} QSK received`),
    )
  show()
  setInterval(show, 1000)
}

/**
 * Draws a panel for each ledger device: its screen, the approve and reject buttons, the switches
 * and the choice of the open app. The server keeps the state. A click or a change is posted there,
 * and update() then fetches the devices and redraws them; a timer does the same every 500 ms, so
 * changes made elsewhere appear too.
 */
const switches = {
  isInRange: 'In range',
  isLocked: 'Locked',
  isContractDataOn: 'Contract data',
  isMultiClauseOn: 'Multi-clause',
}
const apps = { oskane: 'Oskane', none: 'None', other: 'Another app' }

/**
 * Refreshes right after the change, so the panel needn't wait for the next tick.
 */
const post = async (path, body) => {
  await fetch(`/control/ledgers/${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  })
  await update()
}

function element(tag, properties = {}, ...children) {
  const made = Object.assign(document.createElement(tag), properties)
  made.append(...children)
  return made
}

/**
 * The first match wins: a lock hides even a waiting question, and a question shows only while the
 * oskane app is open.
 */
function readScreen({ isLocked, app, question, isLinked }) {
  if (isLocked) return ['Locked']
  if (app !== 'oskane') return [app === 'none' ? 'Choose an app' : 'Another app is open']
  if (question) return [question.title, ...question.lines]
  return ['Oskane', isLinked ? 'Connected' : 'Waiting for a connection']
}

function draw(device) {
  const { id, localName, app, question } = device
  // Called while drawing, it returns the click handler; the request goes out only on a click.
  const press = button => () => post(`${id}/press`, { button })
  const choice = element(
    'select',
    { id: `${id}-app`, onchange: event => post(id, { app: event.target.value }) },
    ...Object.entries(apps).map(([value, text]) =>
      element('option', { value, selected: value === app }, text),
    ),
  )
  return element(
    'section',
    { id },
    element('h2', {}, localName),
    element('div', { className: 'screen' }, ...readScreen(device).map(line => element('p', {}, line))),
    element('button', { disabled: !question, onclick: press('approve') }, 'Approve'),
    element('button', { disabled: !question, onclick: press('reject') }, 'Reject'),
    ...Object.entries(switches).map(([name, text]) =>
      element(
        'label',
        { className: 'switch' },
        element('input', {
          type: 'checkbox',
          checked: device[name],
          onchange: event => post(id, { [name]: event.target.checked }),
        }),
        text,
      ),
    ),
    element('label', { htmlFor: `${id}-app` }, 'Open app'),
    choice,
  )
}

let shown = ''
async function update() {
  const { devices } = await (await fetch('/control/ledgers')).json()
  // Compared as text, since each answer is parsed into new objects.
  const next = JSON.stringify(devices)
  // Drawn anew only with something new, or an open choice would close under the finger.
  if (next === shown) return
  shown = next
  document.getElementById('devices').replaceChildren(...devices.map(draw))
}

setInterval(() => update().catch(() => {}), 500)
update()

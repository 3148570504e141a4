/**
 * Counts the messages that reach the page, by event or by a call of its replaced postMessage.
 */
let count = 0
const hear = () => {
  document.getElementById('count').textContent = ++count
}
window.addEventListener('message', hear)
window.postMessage = hear

/** Makes a page hand to the application what it posts to its own window. */
export const relayScript =
  'window.postMessage=function(message){window.ReactNativeWebView.postMessage(JSON.stringify(message))}'

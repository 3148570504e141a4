import { ERROR_EVENTS } from '@/types'
import { error, info } from './logger'
import { URIUtils } from './URIUtils'

const FAILED = 'Failed to test WS connection'

/** Resolves once the block socket of a node opens; fails with a plain text as its reason. */
const verifyWebSocketConnection = (url: string, timeout = 5000): Promise<void> =>
  new Promise((resolve, reject) => {
    let socket: WebSocket
    try {
      socket = new WebSocket(URIUtils.toNodeBeatWebsocketUrl(url))
    } catch {
      reject(FAILED)
      return
    }
    const timer = setTimeout(() => {
      reject('Node timed out')
      // Closing a socket that is still connecting counts as an error, which is not the node's.
      socket.onerror = () => {}
      socket.close()
    }, timeout)
    socket.onopen = () => {
      clearTimeout(timer)
      info(ERROR_EVENTS.APP, 'Websocket opened')
      resolve()
      socket.close()
    }
    socket.onerror = () => {
      clearTimeout(timer)
      error(ERROR_EVENTS.APP, 'Websocket errored')
      reject(FAILED)
      socket.close()
    }
    socket.onclose = event => info(ERROR_EVENTS.APP, 'Websocket closed', event)
  })

export const ConnectionUtils = { verifyWebSocketConnection }

import { createHash } from 'node:crypto'
import { deflateSync } from 'node:zlib'

/** The checksum of the picture format; the runtime offers its own only from a later release on. */
function crc32(bytes: Uint8Array): number {
  let crc = 0xffffffff
  for (const byte of bytes) {
    crc ^= byte
    for (let bit = 0; bit < 8; bit++) crc = (crc >>> 1) ^ (crc & 1 ? 0xedb88320 : 0)
  }
  return (crc ^ 0xffffffff) >>> 0
}

function chunk(type: string, data: Uint8Array): Buffer {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data])
  const frame = Buffer.alloc(body.length + 8)
  frame.writeUInt32BE(data.length, 0)
  body.copy(frame, 4)
  frame.writeUInt32BE(crc32(body), frame.length - 4)
  return frame
}

/** A disc in a colour of its own for each name, so that pictures can be told apart on screen. */
export function drawPicture(name: string, size = 96): Uint8Array {
  const [red = 0, green = 0, blue = 0] = createHash('sha256').update(name).digest()
  const rows = Array.from({ length: size }, (_, y) => {
    const pixels = Array.from({ length: size }, (_, x) => {
      const distance = Math.hypot(x - size / 2, y - size / 2)
      const light = distance < size * 0.22 ? 90 : 0
      const alpha = distance < size / 2 ? 255 : 0
      return [red, green, blue].map(channel => Math.min(255, channel + light)).concat(alpha)
    })
    // Each row begins with its filter: none.
    return [0, ...pixels.flat()]
  })
  const header = Buffer.alloc(13)
  header.writeUInt32BE(size, 0)
  header.writeUInt32BE(size, 4)
  header.set([8, 6, 0, 0, 0], 8)
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(Buffer.from(rows.flat()))),
    chunk('IEND', new Uint8Array()),
  ])
}

/*
 * Writes each file as a local header followed by its data, and collects a directory entry that
 * points back to it by offset. Both headers share the same 26 bytes of facts; the end record then
 * locates the directory.
 */
import { crc32 } from 'node:zlib'

/** A ZIP archive of uncompressed files, in the given order. */
export function zip(files: Record<string, string | Buffer>): Buffer {
  const bodies: Buffer[] = []
  const directory: Buffer[] = []
  let offset = 0
  for (const [path, content] of Object.entries(files)) {
    const [name, data] = [Buffer.from(path), Buffer.from(content)]
    const facts = Buffer.alloc(26)
    facts.writeUInt16LE(20, 0)
    // This flag marks the names as UTF-8; the method field after it stays 0, meaning stored.
    facts.writeUInt16LE(0x0800, 2)
    facts.writeUInt16LE(0x5b21, 8)
    facts.writeUInt32LE(crc32(data), 10)
    facts.writeUInt32LE(data.length, 14)
    facts.writeUInt32LE(data.length, 18)
    facts.writeUInt16LE(name.length, 22)
    const place = Buffer.alloc(14)
    place.writeUInt32LE(offset, 10)
    directory.push(Buffer.from('PK\x01\x02\x14\0', 'latin1'), facts, place, name)
    const body = Buffer.concat([Buffer.from('PK\x03\x04'), facts, name, data])
    bodies.push(body)
    offset += body.length
  }
  const list = Buffer.concat(directory)
  const end = Buffer.alloc(22)
  end.write('PK\x05\x06', 'latin1')
  end.writeUInt16LE(bodies.length, 8)
  end.writeUInt16LE(bodies.length, 10)
  end.writeUInt32LE(list.length, 12)
  // By now offset is the total length of the bodies, which is where the directory begins.
  end.writeUInt32LE(offset, 16)
  return Buffer.concat([...bodies, list, end])
}

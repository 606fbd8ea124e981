/*
 * Serves a fixed set of PDF files and a book, whole or in parts. Seeding enters each of them in
 * the files feature's list and keeps a map from name to id, through which other features find
 * them. The route looks a file up by name, reads its bytes anew and writes them in steps, slowly
 * where a speed is given.
 */
import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { makeBook } from '../../../documents/book'
import type { Feature } from '../../platform'

declare module '../../platform' {
  /** Ids of the stored documents, by name. */
  interface PlatformState {
    documents: Record<string, string>
  }
}

/**
 * Resolved against this module, so the working directory doesn't matter.
 */
const stored = (name: string) => fileURLToPath(new URL(`../../../documents/${name}`, import.meta.url))
const pdf = 'application/pdf'

/**
 * The name is both the key in the state and the last part of the address, so it must be unique.
 * Contents are functions, which run once while seeding, for the size, and again at each request.
 */
const documentFiles = [
  {
    id: '8811',
    filename: '门店运营手册.pdf',
    name: 'store-handbook.pdf',
    contentType: pdf,
    read: () => readFileSync(stored('store-handbook.pdf')),
  },
  {
    id: '8816',
    filename: '门店运营手册（试读）.pdf',
    name: 'store-handbook-part.pdf',
    contentType: pdf,
    read: () => readFileSync(stored('store-handbook-part.pdf')),
  },
  {
    id: '8812',
    filename: '商品知识大全.pdf',
    name: 'product-catalogue.pdf',
    contentType: pdf,
    read: () => readFileSync(stored('product-catalogue.pdf')),
  },
  {
    id: '8813',
    filename: '传到一半的手册.pdf',
    name: 'broken.pdf',
    contentType: pdf,
    // Only the first 900 bytes, so the PDF breaks off early. Its listed size is that of the piece.
    read: () => readFileSync(stored('store-handbook.pdf')).subarray(0, 900),
  },
  {
    id: '8814',
    filename: '总部旧服务器上的手册.pdf',
    name: 'slow.pdf',
    contentType: pdf,
    read: () => readFileSync(stored('store-handbook.pdf')),
    bytesPerSecond: 100_000,
  },
  {
    id: '8815',
    filename: '把货架讲成故事.epub',
    name: 'shelf-stories.epub',
    contentType: 'application/epub+zip',
    read: makeBook,
  },
]

/** PDF files and books that courses and other features may refer to by their id. */
export const documents: Feature<'documents'> = {
  key: 'documents',
  // Needs state.files to be there already. A stored file that is missing makes seeding fail, as
  // its length is read here.
  seed(state) {
    for (const { id, filename, name, contentType, read } of documentFiles) {
      state.files.items.push({
        id,
        filename,
        url: `documents/${name}`,
        extention: name.split('.')[1],
        contentType,
        size: read().length,
      })
    }
    return Object.fromEntries(documentFiles.map(({ id, name }) => [name, id]))
  },
  routes(api) {
    api.get('/files/documents/:name', async (request, response, next) => {
      const file = documentFiles.find(({ name }) => name === request.params.name)
      // Leaves unknown names to later handlers.
      if (!file) return next()
      const content = file.read()
      const ranges = request.range(content.length)
      // request.range gives an array only for ranges it can serve. Without one the whole file goes
      // out with 200; of several ranges only the first is answered.
      const range = Array.isArray(ranges) ? ranges[0] : undefined
      const { start, end } = range ?? { start: 0, end: content.length - 1 }
      response.status(range ? 206 : 200).set({
        'Content-Type': file.contentType,
        'Accept-Ranges': 'bytes',
        'Content-Length': String(end - start + 1),
        ...(range && { 'Content-Range': `bytes ${start}-${end}/${content.length}` }),
      })
      // Ten steps a second: 100,000 bytes per second make 10,000 bytes every 100 ms. Without a
      // speed, one step covers everything.
      const step = file.bytesPerSecond ? file.bytesPerSecond / 10 : content.length
      // The range's end is inclusive while subarray's is not, hence the + 1. The loop stops once
      // the client has gone.
      for (let at = start; at <= end && !response.destroyed; at += step) {
        response.write(content.subarray(at, Math.min(at + step, end + 1)))
        if (file.bytesPerSecond) await new Promise(resolve => setTimeout(resolve, 100))
      }
      response.end()
    })
  },
}

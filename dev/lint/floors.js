/*
 * An ESLint rule that keeps the folders of the project in layers. Each import, re-export or
 * dynamic import with a literal path is resolved to a place in the project, then held against the
 * first floor that owns the importing file. Two checks run in order: the spelling of paths into
 * engine and packages, which binds types too, and the layering, from which type-only imports are
 * exempt.
 */
import { dirname, join, relative } from 'node:path'
import { fileURLToPath } from 'node:url'

const root = fileURLToPath(new URL('../..', import.meta.url))

/** Who may not import whom, however the path is written. Types may always be shared. */
const floors = [
  {
    of: ['src/commons'],
    closed: ['src/store', 'src/router', 'src/pages', 'src/components', 'src/apis', 'src/composables'],
    why: 'The core stands below the rest; it reaches store and router through rootVm.',
  },
  {
    of: ['src/apis', 'src/api'],
    closed: ['src/store', 'src/router', 'src/pages', 'src/components'],
    why: 'Services know the core only.',
  },
  {
    of: ['src/store'],
    closed: ['src/pages', 'src/components', 'src/router'],
    why: 'The store reaches the router through rootVm.',
  },
  {
    of: ['src/components', 'src/composables'],
    closed: ['src/pages', 'src/router'],
    why: 'Shared parts know no screens.',
  },
  {
    of: ['src/pages'],
    closed: ['src/pages', 'src/router'],
    exceptOwn: true,
    why: 'Features meet in store actions, routes and buses; what several use lies in components or composables.',
  },
  {
    of: ['engine', 'packages'],
    closed: ['src'],
    why: 'Engine and widgets reach the application through what it hands them.',
  },
]

/**
 * The slash or dot after the folder keeps neighbours apart: src/store covers src/store/user.ts and
 * src/store.ts, but not src/storefront.
 */
const isIn = (path, folder) => path === folder || path.startsWith(`${folder}/`) || path.startsWith(`${folder}.`)

/** The place in the project that an import names; nothing for a package. */
function placeOf(source, file) {
  if (source.startsWith('@/')) return join('src', source.slice(2))
  if (/^@(packages|engine)\//.test(source)) return source.slice(1)
  if (source.startsWith('.')) return join(dirname(file), source)
}

/** Engine and widgets are reached by their names, not by counting folders. */
function longWay(file, source) {
  const place = source.startsWith('.') && join(dirname(file), source)
  return (
    place && /^(packages|engine)\//.test(place) && place.split('/')[0] !== file.split('/')[0] && `Write '@${place}'.`
  )
}

/** What may not be imported there, as a reason; nothing when it may. */
export function refusal(file, source) {
  const place = placeOf(source, file)
  if (!place) return
  const floor = floors.find(({ of }) => of.some(folder => isIn(file, folder)))
  if (!floor || !floor.closed.some(folder => isIn(place, folder))) return
  // The first three parts name the feature: for src/pages/exam/list.js that is src/pages/exam, so
  // its own files stay open to it while src/pages/course is refused.
  const feature = file.split('/').slice(0, 3).join('/')
  return floor.exceptOwn && isIn(place, feature) ? undefined : floor.why
}

/**
 * An empty list satisfies every, so the length check keeps a bare side-effect import from passing
 * as types.
 */
const isTypeOnly = ({ importKind, exportKind, specifiers }) =>
  importKind === 'type' ||
  exportKind === 'type' ||
  (specifiers?.length > 0 &&
    specifiers.every(specifier => specifier.importKind === 'type' || specifier.exportKind === 'type'))

export default {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const file = relative(root, context.filename).replaceAll('\\', '/')
    const check = node => {
      const { source } = node
      // Exports without a source and computed dynamic imports have no string to judge and pass.
      const message =
        typeof source?.value === 'string' &&
        (longWay(file, source.value) || (!isTypeOnly(node) && refusal(file, source.value)))
      if (message) context.report({ node: source, message })
    }
    return {
      ImportDeclaration: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
      ImportExpression: check,
    }
  },
}

/*
 * Bundles a simulated host's script with esbuild, in memory, for the page to run.
 */
import { fileURLToPath } from 'node:url'
import { build } from 'esbuild'

/**
 * Keeps the promise, not the text, so a call during a build joins it.
 */
const built = new Map<string, Promise<string>>()

/** The page script of one simulated host, bundled once. */
export function shellScript(name: string): Promise<string> {
  if (!built.has(name)) {
    built.set(
      name,
      build({
        entryPoints: [fileURLToPath(new URL(`./${name}.ts`, import.meta.url))],
        bundle: true,
        format: 'iife',
        target: 'chrome87',
        write: false,
      }).then(({ outputFiles }) => outputFiles[0].text),
    )
  }
  return built.get(name)!
}

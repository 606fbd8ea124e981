import type { Reporter, TestModule } from 'vitest/node'

/** Names the tests that passed only when run once more. Each hides a fault, of the client or of its test, until it is explained. */
export default class SecondTries implements Reporter {
  onTestRunEnd(modules: readonly TestModule[]) {
    const shaky = modules.flatMap(module =>
      [...module.children.allTests('passed')]
        .filter(test => test.diagnostic()?.retryCount)
        .map(
          test =>
            `  ${module.relativeModuleId} > ${test.name}\n    ${test.result().errors?.[0]?.message.split('\n')[0] ?? 'no reason was kept'}`,
        ),
    )
    if (shaky.length)
      console.log(
        `\nPassed only at the second try, which counts as a fault until it is explained:\n${shaky.join('\n')}\n`,
      )
  }
}

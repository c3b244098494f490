import type { Reporter, TestModule } from 'vitest/node';

/** Closes a run with one plain line that people and machines read alike. */
export default class SummaryReporter implements Reporter {
  onTestRunEnd(modules: readonly TestModule[]): void {
    const tests = modules.flatMap((module) => [...module.children.allTests()]);
    const count = (state: string) => tests.filter((test) => test.result().state === state).length;
    const line = `${count('passed')} passed, ${count('failed')} failed`;
    process.once('exit', () => console.log(line));
  }
}

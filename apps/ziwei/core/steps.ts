/** Costly work is a generator, so that a page can do it in pieces; who can wait gets it whole. */
export function whole<T>(steps: Generator<unknown, T>): T {
  let step = steps.next();
  while (!step.done) step = steps.next();
  return step.value;
}

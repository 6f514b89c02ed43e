/**
 * For taps that send something: while the work of one tap is under way, a second tap, Enter or the keyboard's go key
 * does nothing.
 */
export function singleRun<A extends unknown[]>(work: (...args: A) => Promise<void>): (...args: A) => Promise<void> {
  let running = false;
  return async (...args) => {
    if (running) return;
    running = true;
    try {
      await work(...args);
    } finally {
      running = false;
    }
  };
}

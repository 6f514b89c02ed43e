/** How many milliseconds something may keep a person waiting who could go on without it. */
const SOON = 5_000;

/** The work's own result, unless that takes too long: then it rejects, and the work goes on by itself. */
export function soon<T>(work: Promise<T>, patience = SOON): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('It takes too long')), patience);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

import { readFileSync, writeFileSync } from 'node:fs';

/** Changes a generated file. A second run finds its own work and leaves it as it is. */
export function edit(file, ...changes) {
  const before = readFileSync(file, 'utf8');
  let after = before;
  for (const change of changes) {
    try {
      after = change(after);
    } catch (failure) {
      throw new Error(`${file}: ${failure.message}`, { cause: failure });
    }
  }
  if (after !== before) writeFileSync(file, after);
}

/** Writes over all that `old` finds, else before the `place`. Without either the project would quietly lack the text. */
export function put(text, old, place) {
  return (content) => {
    if (content.search(old) >= 0) return content.replace(old, () => text);
    if (place && content.search(place) >= 0) return content.replace(place, (found) => `${text}\n${found}`);
    throw new Error(`the template has changed, there is no place any more for\n${text}`);
  };
}

// The lint rule that keeps the rooms of `src/app/` apart.
import { dirname, relative, resolve, sep } from 'node:path';

const APP = resolve(import.meta.dirname, '../src/app');

/** "core", "shared", a family's folder, or "app" for the files that join them; nothing outside `src/app/`. */
function roomOf(path) {
  const [first, second, third] = relative(APP, path).split(sep);
  if (first === '..') return undefined;
  // `pages/login/a.ts` gives `pages/login`; a path directly below `pages/` has no third part and
  // counts as `app`.
  if (first === 'pages') return third ? `pages/${second}` : 'app';
  return second ? first : 'app';
}

function mayImport(from, to) {
  // A path outside `src/app/` has no room and passes. `app` may import from any room, and every
  // room from `core`; `shared` is closed to `core` alone.
  return !from || !to || from === to || from === 'app' || to === 'core' || (to === 'shared' && from !== 'core');
}

export const walls = {
  meta: {
    type: 'problem',
    schema: [],
    messages: {
      wall: '{{from}} must not import from {{to}}: open pages by name, and move what two need to core/ or shared/.',
    },
  },
  create(context) {
    const from = roomOf(context.filename);
    const check = ({ source }) => {
      // An export without `from` has no source, and a package name has no leading dot; both are
      // skipped.
      if (typeof source?.value !== 'string' || !source.value.startsWith('.')) return;
      // The path is resolved from the importing file's folder, as the same `../b` leads to
      // different rooms from different depths.
      const to = roomOf(resolve(dirname(context.filename), source.value));
      if (!mayImport(from, to)) context.report({ node: source, messageId: 'wall', data: { from, to } });
    };
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportAllDeclaration: check,
      ExportNamedDeclaration: check,
      TSImportType: check,
    };
  },
};

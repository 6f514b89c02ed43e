/*
 * Runs the wall rule through ESLint with the project's own configuration. Each case gives a path
 * below `src/app/`, a piece of code, and whether the wall refuses it. The code is linted as text
 * under that path, from which the rule derives the importing room.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { ESLint } from 'eslint';

const CASES = [
  ['core/http/a.ts', "import '../../pages/login/b';", true],
  ['core/http/a.ts', "import type { B } from '../../shared/components/b';", true],
  ['core/http/a.ts', "import '../../pages';", true],
  ['core/http/a.ts', "import '../text/b'; import '../../../environments/environment';", false],
  ['shared/components/a.ts', "void import('../../pages/login/b');", true],
  ['shared/components/a.ts', "export * from '../../ecommerce/b';", true],
  ['shared/components/a.ts', "import '../../core/http/b';", false],
  ['pages/login/a.ts', "export { b } from '../register/b';", true],
  ['pages/login/a.ts', "type B = import('../../ecommerce/b').B;", true],
  ['pages/payment/plan/a.ts', "import '../order/b'; import '../../../shared/components/b';", false],
  ['ecommerce/cart/a.ts', "import '../../pages/payment/b';", true],
  ['ecommerce/cart/a.ts', "import '../product/b';", false],
  ['pages.ts', "import './pages/login/pages'; import './ecommerce/pages';", false],
];

const eslint = new ESLint();
for (const [file, code, refused] of CASES) {
  test(`${file} ${refused ? 'must not' : 'may'} ${code}`, async () => {
    const [{ messages, fatalErrorCount }] = await eslint.lintText(code, { filePath: `src/app/${file}` });
    // Code that cannot be parsed yields no wall message either, so without this check a permitted
    // case could pass unlinted.
    assert.equal(fatalErrorCount, 0);
    // Other rules may complain about such snippets; only the wall's messages count.
    assert.equal(messages.filter(({ ruleId }) => ruleId === 'house/walls').length, refused ? 1 : 0);
  });
}

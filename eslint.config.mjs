/*
 * Sets the lint rules by part of the project. Strict TypeScript rules hold for all TypeScript
 * files, Angular's are added under src, and a house rule from walls.mjs guards src/app. Where
 * several blocks fit a file the later one wins, so the block that allows the console in backend,
 * e2e and bench must follow the general one.
 */
import angular from 'angular-eslint';
import tseslint from 'typescript-eslint';
import { walls } from './scripts/walls.mjs';

/**
 * Shown for browser calls under src that are newer than the phones supported. A name such as
 * URL.canParse is split into object and property, while checkVisibility and its like are barred on
 * any object.
 */
const TOO_NEW = 'iOS 16.4 or Chrome 111 does not have it.';

export default tseslint.config(
  {
    ignores: [
      'dist/',
      'dist-shell/',
      'dist-live/',
      '.angular/',
      'node_modules/',
      'android/',
      'ios/',
      'test-results/',
      'playwright-report/',
    ],
  },
  {
    files: ['**/*.ts'],
    extends: [...tseslint.configs.strict, ...tseslint.configs.stylistic],
    rules: {
      '@typescript-eslint/no-extraneous-class': 'off',
      '@typescript-eslint/no-non-null-assertion': 'off',
      'no-console': ['error', { allow: ['warn', 'error'] }],
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [...angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    rules: {
      '@angular-eslint/component-selector': 'off',
      '@angular-eslint/directive-selector': 'off',
      '@angular-eslint/prefer-on-push-component-change-detection': 'off',
      '@angular-eslint/no-output-on-prefix': 'off',
      // The compiler's picture of the browser is newer than the phones that the build is for.
      'no-restricted-properties': [
        'error',
        ...['URL.canParse', 'URL.parse', 'AbortSignal.any', 'window.requestIdleCallback']
          .map((name) => name.split('.'))
          .map(([object, property]) => ({ object, property, message: TOO_NEW })),
        ...['checkVisibility', 'showPopover', 'startViewTransition'].map((property) => ({
          property,
          message: TOO_NEW,
        })),
      ],
    },
  },
  { files: ['src/app/**/*.ts'], plugins: { house: { rules: { walls } } }, rules: { 'house/walls': 'error' } },
  { files: ['backend/**/*.ts', 'e2e/**/*.ts', 'bench/**/*.ts'], rules: { 'no-console': 'off' } },
  {
    files: ['src/**/*.html'],
    extends: [...angular.configs.templateRecommended, ...angular.configs.templateAccessibility],
  },
);

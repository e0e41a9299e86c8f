/*
 * Builds the lint rules: the recommended sets for TypeScript and Vue, a code style with a few
 * changes, and limits that keep the layers of src apart. Imports may only point downwards, from
 * the areas of src/sub through pages, components and core to platform, and no area may import
 * another. Further entries limit by folder where browser globals, the phone's clock and certain
 * bar tags may appear. The areas are read from disk when the configuration loads, so a new folder
 * in src/sub gets its limit without an edit here.
 */
import { existsSync, readdirSync } from 'node:fs'
import stylistic from '@stylistic/eslint-plugin'
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript'
import { importX } from 'eslint-plugin-import-x'
import vue from 'eslint-plugin-vue'
import tseslint from 'typescript-eslint'

/**
 * Folders alone count: a file directly in src/sub gets no zone of its own, yet no area may import
 * it. Without src/sub the list is empty and no area zones are made.
 */
const areas = (existsSync('src/sub') ? readdirSync('src/sub', { withFileTypes: true }) : [])
  .filter((entry) => entry.isDirectory())
  .map((entry) => entry.name)

/**
 * The rule looks at globals only, so a local variable or an import named `history` or `location`
 * passes.
 */
const browserGlobals = ['window', 'navigator', 'localStorage', 'sessionStorage', 'fetch', 'XMLHttpRequest', 'history', 'location']

/**
 * Only calls without arguments match: `dayjs()` and `new Date()` are refused, while `dayjs(text)`
 * and `new Date(0)` pass.
 */
const phonesClock = ['CallExpression[callee.name="dayjs"][arguments.length=0]', 'NewExpression[callee.name="Date"][arguments.length=0]'].map((selector) => ({
  selector,
  message: 'The phone may stand in another zone: ask `provinceDay()` or `provinceClock()`, or compare `provinceTime()` with `Date.now()`.',
}))

/** How code is written here, as far as a rule can tell. */
const style = stylistic.configs.customize({ arrowParens: true, braceStyle: '1tbs' })
/**
 * The rule is a list of severity, width and options; the severity is skipped, as `ownHabits` sets
 * its own.
 */
const [, width, indent] = style.rules['@stylistic/indent']
/** A function that answers a function begins on a line of its own, and moves what follows. */
const curried = 'ArrowFunctionExpression[body.type=ArrowFunctionExpression] > *'
/**
 * Spread after `style.rules`, so these win. The indent options carry the old `ignoredNodes` along,
 * because a list with `curried` alone would replace them.
 */
const ownHabits = {
  '@stylistic/indent': ['error', width, { ...indent, ignoredNodes: [...indent.ignoredNodes, curried] }],
  '@stylistic/indent-binary-ops': 'off',
  '@stylistic/member-delimiter-style': ['error', { multiline: { delimiter: 'none' }, singleline: { delimiter: 'semi' } }],
  '@stylistic/no-mixed-operators': 'off',
  '@stylistic/operator-linebreak': ['error', 'after', { overrides: { '?': 'before', ':': 'before', '|': 'before' } }],
  '@stylistic/quote-props': ['error', 'as-needed', { unnecessary: false }],
  '@stylistic/quotes': ['error', 'single', { avoidEscape: true, allowTemplateLiterals: 'always' }],
}

/**
 * Order matters: where two entries match a file and set the same rule, the later one decides. An
 * entry that gave `no-restricted-syntax` other selectors for some folder would replace the ones
 * about the clock there, not add to them.
 */
export default tseslint.config(
  { ignores: ['dist*/', 'node_modules/', '.local/', 'test-results/', 'playwright-report/'] },
  ...tseslint.configs.recommended,
  ...vue.configs['flat/recommended'],
  {
    files: ['**/*.vue'],
    languageOptions: { parserOptions: { parser: tseslint.parser } },
  },
  {
    files: ['**/*.{ts,vue,mjs}'],
    plugins: { 'import-x': importX, ...style.plugins },
    settings: {
      'import-x/extensions': ['.ts', '.vue'],
      'import-x/resolver-next': [createTypeScriptImportResolver({ project: 'tsconfig.app.json' })],
    },
    rules: {
      ...style.rules,
      ...ownHabits,
      'no-console': ['error', { allow: ['warn', 'error', 'info'] }],
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
      'import-x/no-restricted-paths': [
        'error',
        {
          zones: [
            { target: 'src/platform', from: 'src', except: ['platform'], message: 'The platform knows nothing of travel.' },
            { target: 'src/core', from: ['src/components', 'src/pages', 'src/sub'], message: 'The core has no screens.' },
            { target: 'src/components', from: ['src/pages', 'src/sub'] },
            { target: 'src/pages', from: 'src/sub' },
            ...areas.map((area) => ({
              target: `src/sub/${area}`,
              from: 'src/sub',
              except: [area],
              message: 'What two areas need moves up.',
            })),
          ],
        },
      ],
      'vue/no-v-html': 'error',
      'vue/multi-word-component-names': 'off',
      'vue/one-component-per-file': 'off',
      'vue/require-default-prop': 'off',
      'vue/max-attributes-per-line': 'off',
      'vue/singleline-html-element-content-newline': 'off',
      'vue/html-self-closing': ['error', { html: { void: 'always' } }],
      'vue/html-indent': 'off',
      'vue/html-closing-bracket-newline': 'off',
      'vue/first-attribute-linebreak': 'off',
      'vue/attributes-order': 'off',
    },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    ignores: ['src/platform/**', 'src/**/*.test.ts'],
    rules: {
      'no-restricted-globals': ['error', ...browserGlobals.map((name) => ({ name, message: 'Only src/platform touches it.' }))],
      'no-restricted-properties': ['error', { object: 'document', property: 'cookie' }],
    },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    ignores: ['src/platform/**', 'src/core/utils/date.ts', 'src/**/*.test.ts'],
    rules: {
      'no-restricted-syntax': ['error', ...phonesClock],
      'vue/no-restricted-syntax': ['error', ...phonesClock],
    },
  },
  {
    files: ['src/{pages,sub}/**/*.vue'],
    ignores: ['src/pages/dev/**'],
    rules: {
      'vue/no-restricted-html-elements': ['error', { element: ['u-nav-bar', 'fading-nav-bar', 'nav-bar-row'], message: 'A page begins with <page-frame>, which draws its bar.' }],
    },
  },
)

import { posix } from 'node:path'
import layout from '@stylistic/eslint-plugin'
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'

/** A page's components belong to the pages beside them and below; what two areas use lies in src/components. */
const ownComponents = {
  create: (context) => ({
    ImportDeclaration(node) {
      const from = context.filename.replace(/^.*?\/src\//, '')
      const spec = node.source.value
      const target = spec.startsWith('@/') ? spec.slice(2) : spec.startsWith('.') ? posix.join(posix.dirname(from), spec) : ''
      const [, owner] = /^(pages\/.+?\/)components\//.exec(target) ?? []
      if (owner && !from.startsWith(owner)) context.report({ node, message: `These components belong to ${owner}` })
    },
  }),
}

/** Old phones bring no newer functions than Chrome 83 knows, and nothing adds them. */
const unknownToOldPhones = ['at', 'replaceAll', 'hasOwn', 'findLast', 'findLastIndex', 'toSorted', 'toReversed', 'toSpliced']

/** That side of a comparison is an id, by its name. */
const idOn = (side) =>
  `:matches(${['', '.property', '.expression.property'].map((end) => `[${side}${end}.name=/^id$|[a-z]Id$/]`).join(', ')})`

export default ts.config(
  { ignores: ['dist/', 'node_modules/', 'src/pages.json', 'src/manifest.json', 'src/static/', 'test-results/'] },
  ...ts.configs.recommended,
  ...vue.configs['flat/essential'],
  layout.configs.customize({ arrowParens: true, braceStyle: '1tbs', quoteProps: 'as-needed' }),
  { files: ['**/*.vue'], languageOptions: { parserOptions: { parser: ts.parser } } },
  {
    rules: {
      'no-undef': 'off', // TypeScript knows
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_', ignoreRestSiblings: true }],
      'vue/multi-word-component-names': 'off',
      'vue/no-deprecated-slot-attribute': 'off',
    },
  },
  {
    // How code is laid out, where the presets differ from the house.
    rules: {
      '@stylistic/indent-binary-ops': 'off',
      '@stylistic/member-delimiter-style': ['error', { multiline: { delimiter: 'none' }, singleline: { delimiter: 'semi' } }],
      '@stylistic/no-mixed-operators': 'off',
      '@stylistic/operator-linebreak': ['error', 'after', { overrides: { '?': 'before', ':': 'before', '|': 'before' } }],
      '@stylistic/quotes': ['error', 'single', { avoidEscape: true }],
      'vue/html-closing-bracket-newline': ['error', { singleline: 'never', multiline: 'always' }],
      'vue/html-closing-bracket-spacing': 'error',
      'vue/html-indent': 'error',
      'vue/html-quotes': 'error',
      'vue/html-self-closing': ['error', { html: { void: 'always' } }],
      'vue/mustache-interpolation-spacing': 'error',
      'vue/no-multi-spaces': 'error',
    },
  },
  {
    // Imports run downwards; the request client stands below the stores.
    files: ['src/{components,ui,hooks,layouts,store,api,utils,platform}/**'],
    rules: { 'no-restricted-imports': ['error', { patterns: ['@/pages/*', '**/pages/*'] }] },
  },
  {
    files: ['src/{api,utils,platform}/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        { patterns: ['@/pages/*', '@/components/*', '@/ui/*', '@/hooks/*', '@/store/*', '@/layouts/*'] },
      ],
    },
  },
  {
    files: ['src/**'],
    ignores: ['**/*.test.ts'],
    plugins: { house: { rules: { 'own-components': ownComponents } } },
    rules: {
      'house/own-components': 'error',
      'vue/no-restricted-html-elements': ['error', { element: 'rich-text', message: 'Its text could run scripts: RichTextViewer lets none run.' }],
      'no-restricted-syntax': [
        'error',
        {
          selector: `CallExpression > MemberExpression.callee > Identifier.property[name=/^(${unknownToOldPhones.join('|')})$/]`,
          message: 'Phones with an old engine lack this function.',
        },
        {
          selector: 'Literal[regex.pattern=/\\(\\?<[=!]/]',
          message: 'An iPhone before iOS 16.4 cannot read a look-behind: the app would not start.',
        },
        {
          selector: 'CallExpression[callee.name="Number"] > :matches(Identifier[name=/^id$|Id$/], MemberExpression[property.name=/^id$|Id$/])',
          message: 'A long id loses its last digits as a number: plainId keeps them.',
        },
        {
          selector: `BinaryExpression[operator=/^[!=]==$/]${idOn('left')}${idOn('right')}`,
          message: 'One of two ids may be a number and the other a text: isSameId finds them the same.',
        },
      ],
    },
  },
  { files: ['src/components/common/RichTextViewer.vue'], rules: { 'vue/no-restricted-html-elements': 'off' } },
)

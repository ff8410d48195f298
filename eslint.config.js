import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'

export default ts.config(
  { ignores: ['dist/', 'node_modules/', 'src/pages.json', 'src/manifest.json', 'src/static/', 'test-results/'] },
  ...ts.configs.recommended,
  ...vue.configs['flat/essential'],
  { files: ['**/*.vue'], languageOptions: { parserOptions: { parser: ts.parser } } },
  {
    rules: {
      'no-undef': 'off', // TypeScript knows
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
      'vue/multi-word-component-names': 'off',
      'vue/no-deprecated-slot-attribute': 'off',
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
)

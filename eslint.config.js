import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'
import client, { styleSheet } from './dev/lint/oldBrowsers.js'

/** Who may not import whom. Types may always be shared. */
const apart = (files, group, message) => ({
  files,
  rules: { '@typescript-eslint/no-restricted-imports': ['error', { patterns: [{ group, message, allowTypeImports: true }] }] },
})

export default ts.config(
  { ignores: ['dist', 'node_modules', 'static'] },
  ts.configs.recommended,
  vue.configs['flat/essential'],
  { files: ['**/*.vue'], languageOptions: { parserOptions: { parser: ts.parser } } },
  {
    rules: {
      'vue/multi-word-component-names': 'off',
      'vue/no-reserved-component-names': 'off',
      'vue/require-default-prop': 'off',
      'vue/component-api-style': ['error', ['script-setup', 'composition']],
      '@typescript-eslint/no-explicit-any': 'off',
      '@typescript-eslint/no-empty-object-type': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_', caughtErrors: 'none' }],
      'no-undef': 'off',
    },
  },
  { files: ['**/*.css'], languageOptions: { parser: styleSheet } },
  { files: ['{src,engine,packages,sso}/**/*.{ts,vue,css}'], ignores: ['**/*.test.ts'], plugins: { client }, rules: { 'client/old-browsers': 'error' } },
  apart(['src/commons/**'], ['@/store', '@/store/**', '@/router', '@/router/**', '@/pages/**', '@/components/**', '@/apis/**', '@/composables/**'], 'The core stands below the rest; it reaches store and router through rootVm.'),
  { files: ['src/commons/qrCode/**', 'src/commons/bridge/weixin-api.ts'], rules: { '@typescript-eslint/no-restricted-imports': 'off' } },
  apart(['src/apis/**', 'src/api/**'], ['@/store', '@/store/**', '@/router', '@/pages/**', '@/components/**'], 'Services know the core only.'),
  apart(['src/store/**'], ['@/pages/**', '@/components/**', '@/router', '@/router/**'], 'The store reaches the router through rootVm.'),
  apart(['src/components/**', 'src/composables/**'], ['@/pages/**', '@/router', '@/router/**'], 'Shared parts know no screens.'),
  apart(['src/pages/**'], ['@/pages/**', '@/router/**'], 'Features meet in store actions, routes and buses.'),
  apart(['engine/**', 'packages/**'], ['@/**', '**/src/**'], 'Engine and widgets reach the application through what it hands them.'),
  { files: ['**/*.test.ts', 'src/**/*.test.ts'], rules: { '@typescript-eslint/no-restricted-imports': 'off', 'vue/component-api-style': 'off' } },
)

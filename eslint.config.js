/*
 * Sets the lint rules of the whole repository as a list of blocks, each for the files that its
 * patterns name. General presets come first, then the project's own rules for old browsers,
 * markup, web storage, the loader and the store. Where several blocks match a file, the later one
 * decides on a rule that both set, so their order counts. Tests are left out of the project's own
 * rules.
 */
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'
import floors from './dev/lint/floors.js'
import client, { styleSheet } from './dev/lint/oldBrowsers.js'
import safeMarkup from './dev/lint/safeMarkup.js'

const quietly = 'Storage may be full or switched off: storage and tabStorage of packages/utils/storage.ts never throw.'
/**
 * Both names go into two rules below: one catches the bare global `localStorage`, the other the
 * property, as in `window.localStorage`.
 */
const webStorages = ['localStorage', 'sessionStorage']

/**
 * Matches only a direct assignment such as `rootVm.loaded = true`; reading the field stays
 * allowed.
 */
const loaderByHand = {
  selector: 'AssignmentExpression[left.object.name="rootVm"][left.property.name="loaded"]',
  message: 'The full-screen loader has its way in commons/screen/behindLoader.ts.',
}
/**
 * Catches two ways to the store: `rootVm.$store`, and `const { $store } = rootVm`.
 */
const storeByRoot = {
  selector:
    ':matches(MemberExpression[object.name="rootVm"][property.name="$store"], VariableDeclarator[init.name="rootVm"] > ObjectPattern > Property[key.name="$store"])',
  message: "Import the store from '@/store'; only what stands below it reaches it through rootVm.",
}

/**
 * A later block replaces the options of a rule and doesn't add to them. That is why the block for
 * components, composables and pages names `loaderByHand` again beside `storeByRoot`: without it,
 * those folders would lose the loader rule that the block for `src` gave them.
 */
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
      '@typescript-eslint/no-unused-vars': [
        'error',
        { argsIgnorePattern: '^_', varsIgnorePattern: '^_', caughtErrors: 'none' },
      ],
      'no-undef': 'off',
    },
  },
  { files: ['**/*.css'], languageOptions: { parser: styleSheet } },
  {
    files: ['{src,engine,packages,sso}/**/*.{ts,vue,css}'],
    ignores: ['**/*.test.ts'],
    plugins: { client },
    rules: { 'client/old-browsers': 'error' },
  },
  {
    files: ['{src,engine,packages}/**/*.{ts,vue}'],
    ignores: ['**/*.test.ts', 'src/commons/qrCode/**', 'src/commons/bridge/weixin-api.ts'],
    plugins: { project: { rules: { floors } } },
    rules: { 'project/floors': 'error' },
  },
  {
    files: ['{src,engine,packages}/**/*.{ts,vue}'],
    ignores: ['**/*.test.ts'],
    plugins: { markup: { rules: { safe: safeMarkup } } },
    rules: { 'markup/safe': 'error' },
  },
  {
    files: ['{src,engine,packages,sso}/**/*.{ts,vue}'],
    ignores: ['**/*.test.ts', 'packages/utils/storage.ts'],
    rules: {
      'no-restricted-globals': ['error', ...webStorages.map(name => ({ name, message: quietly }))],
      'no-restricted-properties': ['error', ...webStorages.map(property => ({ property, message: quietly }))],
    },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    ignores: ['**/*.test.ts', 'src/commons/screen/behindLoader.ts'],
    rules: {
      'no-restricted-syntax': ['error', loaderByHand],
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: '@/commons/commonMethods',
              importNames: ['getModuleCoverUrl', 'getModuleCoverUrlNotCDN'],
              message: "Covers come from '@/commons/files/covers'.",
            },
          ],
        },
      ],
    },
  },
  {
    files: ['src/{components,composables,pages}/**/*.{ts,vue}'],
    ignores: ['**/*.test.ts'],
    rules: { 'no-restricted-syntax': ['error', loaderByHand, storeByRoot] },
  },
  { files: ['**/*.test.ts'], rules: { 'vue/component-api-style': 'off' } },
)

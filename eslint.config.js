const expo = require('eslint-config-expo/flat');
const { defineConfig } = require('eslint/config');

const layers = require('./scripts/eslint-layers');

module.exports = defineConfig([
  { ignores: ['dist/**', 'build/**', 'test-results/**', '.expo/**', 'node_modules/**'] },
  expo,
  {
    files: ['**/*.{ts,tsx}'],
    plugins: { quorvane: { rules: { layers } } },
    rules: {
      'quorvane/layers': 'error',
      // The compiler and TypeScript resolve imports; doing it a third time takes most of the linter's time.
      'import/no-unresolved': 'off',
      'import/namespace': 'off',
      'import/no-duplicates': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
      'no-console': 'error',
    },
  },
  {
    files: ['**/*.{ts,tsx}'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector:
            ':matches(SpreadElement, JSXSpreadAttribute) > ObjectExpression, ArrayExpression > SpreadElement > ArrayExpression',
          message: 'Write its parts out: spread, they hide misspelt fields.',
        },
        {
          selector: 'CallExpression[callee.name=makeStyles] > ArrowFunctionExpression[params.length=0]',
          message: 'Styles without colours are a StyleSheet.',
        },
        {
          selector:
            'Property[key.name=/^(gap|rowGap|columnGap|padding|margin)/] > Literal[raw=/^(4|8|12|16|24|32)$/]',
          message: 'Take the step of `spacing`.',
        },
      ],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['src/ui/kit/**', 'src/platform/**', '**/*.test.*'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          name: 'react-native',
          importNames: ['ActivityIndicator', 'Alert', 'Modal', 'Pressable', 'Text', 'TextInput', 'Switch'],
          message: 'Take what #/ui/kit has for it.',
        },
        { name: 'expo-image', message: "Take the kit's Photo." },
      ],
    },
  },
  { files: ['demo/**', 'e2e/**', 'scripts/**'], rules: { 'no-console': 'off' } },
]);

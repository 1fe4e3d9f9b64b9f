const expo = require('eslint-config-expo/flat');
const { defineConfig } = require('eslint/config');

module.exports = defineConfig([
  expo,
  {
    ignores: ['**/*.json', 'dist/*', 'build/*', 'android/*', 'ios/*', '**/*.generated.ts'],
  },
  {
    rules: {
      'no-console': ['error', { allow: ['warn', 'error'] }],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
    },
  },
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      // Lazy screens are required where the route table names them.
      '@typescript-eslint/no-require-imports': 'off',
    },
  },
  {
    files: ['src/screens/**', 'src/components/**'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: "MemberExpression[object.name='Platform'][property.name='OS']",
          message: 'Phone facilities live in src/platform/<facility>.',
        },
      ],
    },
  },
  { files: ['scripts/**', 'sandbox/**', 'e2e/**'], rules: { 'no-console': 'off' } },
  { files: ['*.js', 'scripts/*.js'], languageOptions: { globals: { __dirname: 'readonly', jest: 'readonly' } } },
]);

/**
 * Sets the lint rules for the whole project, above all which folder may import from which. The
 * zones are computed when the configuration loads, from the folders found under src/screens, and
 * handed to one import rule; further entries then tighten or relax rules for single folders.
 */
const { readdirSync } = require('node:fs');
const { join } = require('node:path');

const expo = require('eslint-config-expo/flat');
const { defineConfig } = require('eslint/config');

/**
 * Read from disk, so a new folder gets its zone without an edit here. For 'home' the zone bars all
 * of src/screens except './home' and './shell', both relative to from; for 'shell' the Set merges
 * the two equal entries.
 */
const areas = readdirSync(join(__dirname, 'src/screens'));
/**
 * folders('stores', 'utils') gives ['./src/stores', './src/utils'].
 */
const folders = (...names) => names.map((name) => `./src/${name}`);

/** Who may not import whom. */
const zones = [
  ...areas.map((area) => ({
    target: `./src/screens/${area}`,
    from: './src/screens',
    except: [...new Set([`./${area}`, './shell'])],
    message: 'Areas never import each other: what two of them need lies in the shared folders.',
  })),
  {
    target: folders('assets', 'components', 'graphql', 'platform', 'services', 'stores', 'utils'),
    from: folders('screens', 'root', 'navigation/routes.ts', 'navigation/areaRoutes.ts'),
    message: 'Shared code knows no screen.',
  },
  {
    target: folders('assets', 'graphql', 'platform', 'services', 'stores', 'utils'),
    from: './src/components',
    message: 'What works without a screen draws nothing.',
  },
];

// Order matters: where several entries match a file, the last one to set a rule replaces its
// options as a whole, so another no-restricted-syntax entry for screens would drop the selectors
// below. An entry with nothing but ignores takes its paths out of linting altogether. The
// fontFamily selector catches only a literal directly under the property; in Fonts['…'] the
// literal lies one level deeper and passes. The sheet selector's names are anchored, so
// SheetScrollView isn't taken for ScrollView.
module.exports = defineConfig([
  expo,
  {
    ignores: ['**/*.json', 'dist/*', 'build/*', 'android/*', 'ios/*', '**/*.generated.ts'],
  },
  {
    rules: {
      'no-console': ['error', { allow: ['warn', 'error'] }],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'import/no-restricted-paths': ['error', { basePath: __dirname, zones }],
      // TypeScript knows this already, and in half the time.
      'import/namespace': 'off',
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
    files: ['src/stores/**'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        { patterns: [{ group: ['**/services/**'], allowTypeImports: true, message: 'Services use stores. A store that calls a service lives among them.' }] },
      ],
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
        {
          selector: "Property[key.name='fontFamily'] > Literal",
          message: "Phones know a face by the name that Fonts['…'] gives.",
        },
        {
          selector:
            "JSXElement[openingElement.name.name=/^(Sheet|FlagSheet|TitledSheet|BottomSheetModalWithBackDrop)$/]:not(:has(JSXAttribute[name.name='dragByContent'])) JSXElement[openingElement.name.name=/^(ScrollView|FlatList|FormScroll|ListState)$/]",
          message: 'On phones the pull that drags a sheet keeps this one from scrolling: take a SheetScrollView.',
        },
      ],
    },
  },
  { files: ['scripts/**', 'sandbox/**', 'e2e/**'], rules: { 'no-console': 'off' } },
  { files: ['*.js', 'scripts/*.js'], languageOptions: { globals: { __dirname: 'readonly', jest: 'readonly' } } },
]);

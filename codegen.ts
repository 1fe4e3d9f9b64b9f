import type { CodegenConfig } from '@graphql-codegen/cli';

// Types for every document, written beside the file that holds it. The schema is the stand-in backend's.
const config: CodegenConfig = {
  schema: 'sandbox/**/*.graphql',
  documents: ['src/**/*.{ts,tsx}', '!src/**/*.{generated,test}.{ts,tsx}'],
  generates: {
    'src/': {
      preset: 'near-operation-file',
      presetConfig: { extension: '.generated.ts' },
      plugins: ['typescript-operations'],
      config: {
        enumsAsTypes: true,
        scalars: { JSON: 'unknown', Upload: 'unknown', Date: 'string', DateTime: 'string' },
        // Operation names repeat: the backend answers by document.
        skipDocumentsValidation: {
          skipDuplicateValidation: true,
          ignoreRules: ['LoneAnonymousOperationRule', 'UniqueOperationNamesRule'],
        },
      },
    },
  },
};

export default config;

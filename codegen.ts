import type { CodegenConfig } from '@graphql-codegen/cli';

import { checkDocuments } from './scripts/documents';

// Types for every document, written beside the file that holds it. The schema is the stand-in backend's.
const config: CodegenConfig = {
  schema: 'sandbox/**/*.graphql',
  documents: ['src/**/*.{ts,tsx}', '!src/**/*.{generated,test}.{ts,tsx}'],
  hooks: { beforeDone: [checkDocuments] },
  generates: {
    'src/': {
      preset: 'near-operation-file',
      presetConfig: { extension: '.generated.ts' },
      plugins: ['typescript-operations'],
      config: {
        enumsAsTypes: true,
        // What `asUpload` gives: a file that a picker gives lacks its MIME type.
        scalars: { JSON: 'unknown', Upload: '{ uri: string; name: string; type: `${string}/${string}` }', Date: 'string', DateTime: 'string' },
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

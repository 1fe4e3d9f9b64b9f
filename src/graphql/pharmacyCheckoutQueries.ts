import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './pharmacyCheckoutQueries.generated';

/** An uploaded file as the backend describes it. */
export type UploadedDocument = NonNullable<Types.PharmaUploadMutation['pharmaUpload']>[number];

/** Keeps files, records of prescriptions or a discount ID for an order. */
export const PHARMA_UPLOAD: TypedDocumentNode<Types.PharmaUploadMutation, Types.PharmaUploadMutationVariables> = gql`
  mutation PharmaUpload($type: String!, $ehrIds: [String], $documents: [Upload], $documentNames: [String], $userId: String) {
    pharmaUpload(type: $type, ehrIds: $ehrIds, documents: $documents, documentNames: $documentNames, userId: $userId) {
      key
      mimeType
      type
      fileName
      signedUrl
    }
  }
`;

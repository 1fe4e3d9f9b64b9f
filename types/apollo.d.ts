import '@apollo/client';

declare module '@apollo/client' {
  export interface TypeOverrides {
    /** Refuses variables that a document doesn't declare: a form's new field would never reach the backend. */
    signatureStyle: 'modern';
  }
}

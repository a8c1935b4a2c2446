import '@apollo/client';

declare module '@apollo/client' {
  interface TypeOverrides {
    /** Results and variables take their types from the document: a caller can't state others. */
    signatureStyle: 'modern';
  }
}

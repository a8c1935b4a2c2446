/** What a screen that waits for its contents can be. */
export type Loadable<Value> =
  | { is: 'loading' }
  | { is: 'ready'; value: Value }
  | { is: 'failed'; error: Error };

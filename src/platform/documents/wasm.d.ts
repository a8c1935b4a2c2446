declare module '@sqlite.org/sqlite-wasm/sqlite3.wasm' {
  const address: string;
  export default address;
}

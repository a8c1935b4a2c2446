module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  // Compiles `import()` to `require()` for Jest. Metro handles `import()` itself.
  plugins: api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : [],
});

module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  // Metro loads what `import()` names; Jest can only require it.
  plugins: api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : [],
});

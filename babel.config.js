module.exports = {
  presets: ['module:@react-native/babel-preset'],
  // The second is for `export * as`, which libraries use and the phone's engine does not read.
  plugins: ['./scripts/babel-icons.js', '@babel/plugin-transform-export-namespace-from'],
  env: {test: {plugins: ['@babel/plugin-transform-dynamic-import']}},
};

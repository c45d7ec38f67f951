module.exports = {
  presets: ['module:@react-native/babel-preset'],
  plugins: ['./scripts/babel-icons.js'],
  env: {test: {plugins: ['@babel/plugin-transform-dynamic-import']}},
};

const path = require('node:path');
const {getDefaultConfig, mergeConfig} = require('@react-native/metro-config');

const built = ['dist', '.cache'].map(
  folder => new RegExp(`^${path.join(__dirname, folder).replace(/[.\\]/g, '\\$&')}.*`),
);

module.exports = mergeConfig(getDefaultConfig(__dirname), {resolver: {blockList: built}});

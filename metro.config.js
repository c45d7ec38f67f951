const path = require('node:path');
const {getDefaultConfig, mergeConfig} = require('@react-native/metro-config');

const built = ['dist', '.cache'].map(
  folder => new RegExp(`^${path.join(__dirname, folder).replace(/[.\\]/g, '\\$&')}.*`),
);

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  resolver: {
    blockList: built,
    resolveRequest(context, name, platform) {
      // The stand-ins name what only Node.js has; on a phone they do without it.
      if (name.startsWith('node:')) return {type: 'empty'};
      // The icons are drawn by our own component.
      if (name === './Icon.mjs' && context.originModulePath.includes('lucide-react-native'))
        return context.resolveRequest(context, path.join(__dirname, 'src/Component/LineIcon'), platform);
      // The form that it offers by itself comes out empty here, and the charts with it.
      return context.resolveRequest(context, name === 'tslib' ? 'tslib/tslib.es6.js' : name, platform);
    },
  },
});

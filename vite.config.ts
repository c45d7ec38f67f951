import {fileURLToPath} from 'node:url';
import react from '@vitejs/plugin-react';
import {defineConfig, type Plugin} from 'vite';
import signatures from './standin/host/signatures';
import {pictureHost} from './standin/pictures/server';
import {webHosts} from './standin/web/server';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));
const extensions = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'];
// React Native's libraries publish JSX in files that end in .js.
const moduleTypes = {'.js': 'jsx'} as const;

// `npm run bench` builds each of its scenes by itself, as the app is built.
const scene = process.env.BENCH_SCENE;
const benchScene: Plugin = {
  name: 'bench-scene',
  transformIndexHtml: {order: 'pre', handler: html => html.replace('bench/scene.tsx', `bench/${scene}.tsx`)},
};

/** The icons are drawn by our own component. */
const lineIcons = {
  name: 'line-icons',
  resolveId: (name: string, from?: string) =>
    name === './Icon.mjs' && from?.includes('lucide-react-native')
      ? here('./src/Component/LineIcon.web.tsx')
      : undefined,
};

/**
 * The stack takes covered screens out of the page, which would then be laid out anew on the way back. It only stops drawing
 * them.
 */
const coveredScreens = {
  name: 'covered-screens',
  transform: (code: string, id: string) =>
    id.includes('native-stack') && id.includes('NativeStackView')
      ? code.replace("display: visible ? 'flex' : 'none'", "contentVisibility: visible ? 'visible' : 'hidden'")
      : undefined,
};

/** Screens are classes, and React's plugin lets only files with a function component take a change by themselves. */
const classRefresh: Plugin = {
  name: 'class-refresh',
  apply: 'serve',
  enforce: 'post',
  transform(code, id) {
    if (!id.startsWith(here('./src')) || !/\bclass \w+ extends /.test(code) || code.includes('/@react-refresh')) return;
    const file = JSON.stringify(id);
    return `${code}
import * as Refresh from '/@react-refresh';
Refresh.__hmr_import(import.meta.url).then(now => {
  Refresh.registerExportsForReactRefresh(${file}, now);
  import.meta.hot.accept(next => {
    if (!next) return;
    // The new exports may not be known yet, and what is not known is not drawn anew.
    Refresh.registerExportsForReactRefresh(${file}, next);
    const reason = Refresh.validateRefreshBoundaryAndEnqueueUpdate(${file}, now, next);
    if (reason) import.meta.hot.invalidate(reason);
  });
});`;
  },
};

export default defineConfig(({mode}) => ({
  root: here('./web'),
  base: scene ? `/${scene}/` : '/',
  cacheDir: here('./.cache/vite'),
  publicDir: false,
  plugins: [
    react(),
    {...lineIcons, enforce: 'pre'},
    coveredScreens,
    pictureHost(),
    webHosts(),
    classRefresh,
    scene && benchScene,
  ],
  define: {
    hostOperations: JSON.stringify(signatures()),
    __DEV__: JSON.stringify(mode === 'development'),
    'process.env.NODE_ENV': JSON.stringify(mode === 'development' ? 'development' : 'production'),
  },
  resolve: {
    extensions,
    alias: [
      {find: /^react-native$/, replacement: here('./web/react-native.ts')},
      {find: /^react-native\/Libraries\/.*/, replacement: here('./web/native-stub.ts')},
    ],
  },
  build: {
    outDir: here(scene ? `./dist/bench/${scene}` : './dist/web'),
    emptyOutDir: true,
    chunkSizeWarningLimit: 2000,
    // A screen's parts are asked for by the screen itself; fetching them all ahead holds the first one up.
    modulePreload: {resolveDependencies: (_file, deps, {hostType}) => (hostType === 'html' ? deps : [])},
    rolldownOptions: {
      moduleTypes,
      output: {
        // The host's settings must be there before the app reads them.
        strictExecutionOrder: true,
        // What the first screen needs comes as one script.
        codeSplitting: {groups: [{name: 'start', tags: ['$initial']}]},
      },
      // The page imports the app only where it stands in a phone, and it counts as a start all the same.
      input: scene ? here('./web/bench.html') : [here('./web/index.html'), here('./web/index.tsx')],
    },
  },
  optimizeDeps: {rolldownOptions: {moduleTypes, resolve: {extensions}, plugins: [lineIcons, coveredScreens]}},
  server: {port: 5173, host: '127.0.0.1'},
  preview: {port: 5173, host: '127.0.0.1'},
}));

import type {IncomingMessage, ServerResponse} from 'node:http';
import {fileURLToPath} from 'node:url';
import {type Connect, type Plugin, runnerImport} from 'vite';
import {isFilm, sendFilm} from './film';

type Recipes = typeof import('./index');

const recipes = fileURLToPath(new URL('./index.ts', import.meta.url));

/** The folder of the address ("app_static", "hy_static") only says who asks; the rest is the picture's name. */
const nameIn = (url = '') => /^\/pictures\/[^/]+\/+([^?#]+)/.exec(url)?.[1];

const answer =
  (load: () => Promise<Recipes>) =>
  async (request: IncomingMessage, response: ServerResponse, next: Connect.NextFunction) => {
    const name = nameIn(request.url);
    if (name === undefined) return next();
    if (isFilm(name)) return sendFilm(name, request, response);
    try {
      const {drawPicture} = await load();
      response.setHeader('Content-Type', 'image/svg+xml; charset=utf-8');
      // A known picture shows at once; a changed recipe is fetched behind it.
      response.setHeader('Cache-Control', 'public, max-age=300, stale-while-revalidate=86400');
      response.setHeader('Access-Control-Allow-Origin', '*');
      response.end(drawPicture(name));
    } catch (error) {
      next(error);
    }
  };

/** Serves every picture that the app asks for by name, in the development and the preview server. */
export function pictureHost(): Plugin {
  return {
    name: 'picture-host',
    configureServer(server) {
      // Through the server, so that a changed recipe shows without a restart.
      server.middlewares.use(answer(() => server.ssrLoadModule(recipes) as Promise<Recipes>));
    },
    configurePreviewServer(server) {
      let loaded: Promise<Recipes> | undefined;
      const load = async () => (await runnerImport<Recipes>(recipes, {configFile: false})).module;
      server.middlewares.use(answer(() => (loaded ??= load())));
    },
  };
}

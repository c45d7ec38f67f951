import type {IncomingMessage, ServerResponse} from 'node:http';
import type {Connect, Plugin} from 'vite';
import {drawPicture} from './index';

/** The folder of the address ("app_static", "hy_static", ...) only says who asks; the rest is the picture's name. */
export function pictureName(url: string): string | undefined {
  const path = url.split(/[?#]/)[0];
  const match = /^\/pictures\/[^/]+\/+(.+)$/.exec(path);
  return match?.[1];
}

function answer(request: IncomingMessage, response: ServerResponse, next: Connect.NextFunction) {
  const name = pictureName(request.url ?? '');
  if (name === undefined || (request.method !== 'GET' && request.method !== 'HEAD')) return next();
  response.setHeader('Content-Type', 'image/svg+xml; charset=utf-8');
  response.setHeader('Cache-Control', 'public, max-age=3600');
  response.setHeader('Access-Control-Allow-Origin', '*');
  response.end(request.method === 'HEAD' ? undefined : drawPicture(name));
}

/** Serves every picture that the app asks for by name, in the development and the preview server. */
export function pictureHost(): Plugin {
  return {
    name: 'picture-host',
    configureServer: server => void server.middlewares.use(answer),
    configurePreviewServer: server => void server.middlewares.use(answer),
  };
}

import type {IncomingMessage, ServerResponse} from 'node:http';
import type {Connect, Plugin} from 'vite';
import {respond} from './site';

/** "/site/m.zinquo.example/rule/3" is that host's page as the app's own server hands it out. */
function answer(request: IncomingMessage, response: ServerResponse, next: Connect.NextFunction) {
  const address = /^\/site\/(.+)$/.exec(request.url ?? '')?.[1];
  const found = address && request.method === 'GET' ? respond(`https://${address}`) : undefined;
  if (!found) return next();
  response.setHeader('Content-Type', found.type);
  response.end(found.body);
}

/** Serves the platform's web hosts to a browser, which has no way to them. */
export function webHosts(): Plugin {
  return {
    name: 'web-hosts',
    configureServer: server => void server.middlewares.use(answer),
    configurePreviewServer: server => void server.middlewares.use(answer),
  };
}

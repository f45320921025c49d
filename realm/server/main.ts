// The realm: serves the client, logs accounts in, and runs the game server, all on one port.
import { createServer, type RequestListener, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { WebSocketServer } from 'ws';
import type { Feature } from './feature';
import { GameServer } from './GameServer';
import { loadFeatures } from './loadFeatures';
import { Store, StoreInUse } from './Store';
import { takePulse } from './takePulse';
import { loginWeb } from './web/loginWeb';
import { Tokens } from './web/Tokens';

const root = join(import.meta.dirname, '../..');
const HOST = '127.0.0.1';
/** Milliseconds. */
const PULSE = 10_000;
/** Vite tells pages of changed files over a socket of its own. */
const VITE_PROTOCOLS = ['vite-hmr', 'vite-ping'];

export interface RealmOptions {
  /** The next free port is taken when somebody else has it; 0 takes any. */
  port?: number;
  /** Where accounts and characters are kept. Without a file they last as long as the realm. */
  file?: string;
  /** Whether to serve the client's page too, from its sources; or who serves it instead. */
  client?: boolean | RequestListener;
  /** Whether open pages follow changes of the source: for developers, not for tests. */
  live?: boolean;
  /** Whether every player may give commands in the chat. */
  development?: boolean;
  /** What its clock shows at first: for tests, which must not depend on when they run. */
  startsAt?: number;
  /** Its clock stands at this moment until somebody moves it. */
  stoppedAt?: number;
  /** Those of a test or a benchmark, beside the realm's own. */
  features?: Feature[];
}

export interface Realm {
  /** Of the page, such as "http://127.0.0.1:8080/". */
  address: string;
  game: GameServer;
  store: Store;
  stop(): Promise<void>;
}

export async function startRealm({
  port = 0,
  file,
  client = true,
  live = false,
  development = false,
  features = [],
  ...time
}: RealmOptions = {}): Promise<Realm> {
  const store = new Store(file);
  const tokens = new Tokens();
  const game = new GameServer([...(await loadFeatures()), ...features], store, tokens, {
    development,
    ...time,
  });
  const answerWeb = loginWeb(game, tokens);
  let servePage: RequestListener = (_request, response) => void response.writeHead(404).end();

  const http = createServer(async (request, response) => {
    try {
      if (!(await answerWeb(request, response))) servePage(request, response);
    } catch (error) {
      // The address may hold a password: only the error is told.
      console.error(error);
      response.writeHead(500).end();
    }
  });
  const vite =
    client === true
      ? await (
          await import('vite')
        ).createServer({
          root,
          appType: 'spa',
          server: {
            middlewareMode: true,
            ws: live && { server: http },
            hmr: live,
            // What a test or a build writes there doesn't load a page anew that somebody plays.
            watch: live ? { ignored: ['**/build/**'] } : null,
          },
        })
      : undefined;
  if (vite) servePage = vite.middlewares;
  else if (typeof client === 'function') servePage = client;

  // One message at a time, so that a flood from one client lets the others in between.
  const sockets = new WebSocketServer({ noServer: true, maxPayload: 1 << 17, allowSynchronousEvents: false });
  const pulse = setInterval(() => takePulse(sockets.clients), PULSE);
  http.on('upgrade', (request, socket, head) => {
    if (VITE_PROTOCOLS.includes(request.headers['sec-websocket-protocol'] ?? '')) return;
    sockets.handleUpgrade(request, socket, head, (connection) =>
      game.accept(connection, request.headers.host),
    );
  });

  return {
    address: `http://${HOST}:${await listen(http, port)}/`,
    game,
    store,
    async stop() {
      game.stop();
      clearInterval(pulse);
      for (const socket of sockets.clients) socket.terminate();
      await vite?.close();
      http.closeAllConnections();
      await new Promise((resolve) => http.close(resolve));
      await store.close();
    },
  };
}

async function listen(server: Server, port: number): Promise<number> {
  for (let next = port; ; next++) {
    const error = await new Promise<NodeJS.ErrnoException | undefined>((resolve) => {
      server.once('error', resolve);
      server.listen(next, HOST, () => {
        server.off('error', resolve);
        resolve(undefined);
      });
    });
    if (!error) return (server.address() as AddressInfo).port;
    if (error.code !== 'EADDRINUSE' || next >= port + 20) throw error;
  }
}

if (process.argv[1] === import.meta.filename) {
  const { PORT } = process.env;
  const realm = await startRealm({
    port: Number(PORT) || 8080,
    file: join(root, 'build/realm', PORT ? `realm-${PORT}.lmdb` : 'realm.lmdb'),
    live: process.env.LIVE !== '0',
    development: process.env.DEVELOPMENT === '1',
  }).catch((error) => {
    if (!(error instanceof StoreInUse)) throw error;
    console.error(error.message);
    process.exit(1);
  });
  console.log(`The game is ready at ${realm.address}`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => void realm.stop().then(() => process.exit()));
  }
}

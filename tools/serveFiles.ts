import { readFile, statSync } from 'node:fs';
import type { RequestListener } from 'node:http';
import { extname, join, sep } from 'node:path';

export const contentFolder = join(import.meta.dirname, '../build/content');

const types: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.atlas': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.webp': 'image/webp',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
  '.woff2': 'font/woff2',
};

/** A plain web server. Each folder stands under the start of its addresses; the first that fits answers. */
export function serveFiles(folders: Record<string, string>): RequestListener {
  function fileOf(address: string): string | undefined {
    const path = decodeURIComponent(new URL(address, 'http://x').pathname).replace(/\/$/, '/index.html');
    const start = Object.keys(folders).find((one) => path.startsWith(one));
    if (!start) return undefined;
    const file = join(folders[start], path.slice(start.length));
    const isThere =
      file.startsWith(folders[start] + sep) && statSync(file, { throwIfNoEntry: false })?.isFile();
    return isThere ? file : undefined;
  }

  return (request, response) => {
    const file = fileOf(request.url ?? '/');
    if (!file) return void response.writeHead(404).end();
    response.setHeader('Content-Type', types[extname(file)] ?? 'application/octet-stream');
    response.setHeader('Cache-Control', 'no-cache');
    // In one piece: the largest has a few megabytes, and a page asks for hundreds of small ones.
    readFile(file, (error, bytes) => (error ? response.destroy() : response.end(bytes)));
  };
}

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

/**
 * A plain web server. Each folder stands under the start of its addresses; the first that fits answers. Browsers ask
 * again for what they have, unless the files stay as they are while it runs.
 */
export function serveFiles(folders: Record<string, string>, areFixed = false): RequestListener {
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
    response.setHeader('Cache-Control', areFixed ? 'max-age=86400' : 'no-cache');
    // In one piece: the largest has a few megabytes, and a page asks for hundreds of small ones.
    readFile(file, (error, bytes) => {
      if (error) return void response.destroy();
      const [, start, end] = /^bytes=(\d+)-(\d+)$/.exec(request.headers.range ?? '')?.map(Number) ?? [];
      const part = start < bytes.length ? bytes.subarray(start, end + 1) : bytes;
      if (part !== bytes) {
        response.statusCode = 206;
        response.setHeader('Content-Range', `bytes ${start}-${start + part.length - 1}/${bytes.length}`);
      }
      response.end(part);
    });
  };
}

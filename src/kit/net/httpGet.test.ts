/*
 * Tests the requests against a local server that chooses its reply by the start of the path, so
 * each kind of failure is provoked by an address alone.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { HttpError, httpGet, httpGetJson } from './httpGet';

let server: Server;
let base: string;

beforeAll(async () => {
  server = createServer(({ url }, reply) => {
    // The request stays open without a reply, so only the caller's time limit can end it.
    if (url!.startsWith('/silent')) return;
    reply.statusCode = url!.startsWith('/missing') ? 404 : 200;
    reply.end(url!.startsWith('/json') ? '{"status":1}' : `you asked ${url}`);
  });
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  base = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  // Connections left open by silent requests would keep the server from closing.
  server.closeAllConnections();
  server.close();
});

test('answers text or JSON', async () => {
  expect(await httpGet(`${base}/a?x=1`)).toBe('you asked /a?x=1');
  expect(await httpGetJson(`${base}/json`)).toEqual({ status: 1 });
});

test.each([
  ['time', '/silent?pwd=secret'],
  ['status', '/missing?pwd=secret'],
  ['content', '/text?pwd=secret'],
  ['network', 'http://127.0.0.1:1/?pwd=secret'],
])('tells a failure by %s, without the query', async (reason, address) => {
  const url = address.startsWith('/') ? base + address : address;
  // A request that wrongly succeeds puts its data here, and the next check fails.
  const error = await httpGetJson(url, { timeLimit: 300 }).catch((one: unknown) => one);
  expect(error).toBeInstanceOf(HttpError);
  // Only two reasons come with a status: "content" has 200, as the text arrived but is not JSON,
  // while "time" and "network" fall back to 0.
  expect(error).toMatchObject({ reason, status: { status: 404, content: 200 }[reason] ?? 0 });
  expect(String(error)).toMatch(/^HttpError: /);
  expect(String(error)).not.toContain('secret');
});

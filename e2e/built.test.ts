/*
 * Builds the client for production, serves it from a subfolder of a small web server, and plays a
 * newcomer's first steps there against the realm. Paths that work only at the root of a site would
 * show up as failed replies, which are gathered during the whole visit and compared with an empty
 * list at the end.
 */
import { execFile } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { expect, onTestFinished, test } from 'vitest';
import { SC701_ClickTaskSchema, TaskStatusEnum } from '#proto/task';
import { contentFolder, serveFiles } from '../tools/serveFiles';
import { walkAway } from './harness/walkAway';
import { openRealm } from './playAs';
import { Player } from './Player';

const realm = await openRealm();

test('what "npm run build" makes runs in a folder of another site: a newcomer logs in, walks and opens his bag', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'client-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const build = [join(import.meta.dirname, '../tools/build.mjs'), '--outDir', folder];
  await promisify(execFile)(process.execPath, build, { env: { ...process.env, NODE_ENV: 'production' } });
  // Written after the build, so the realm's own settings stand in the folder whatever the build
  // has put there.
  writeFileSync(
    join(folder, 'game_config.json'),
    await (await fetch(`${realm.address}game_config.json`)).text(),
  );
  const site = createServer(serveFiles({ '/games/moon/web/': contentFolder, '/games/moon/': folder }));
  onTestFinished(() => void site.close());
  // Port 0 lets the system pick a free one, which is known only once the server listens; the visit
  // below reads it from there.
  await once(site.listen(0, '127.0.0.1'), 'listening');

  const player = await Player.sitDown();
  const lost: string[] = [];
  // Hooked up before the visit, so that the first request counts too. Failed replies under /web/,
  // the content folder, are let pass.
  player.page.on(
    'response',
    (reply) => reply.ok() || reply.url().includes('/web/') || lost.push(reply.url()),
  );
  await player.visit(`http://127.0.0.1:${(site.address() as AddressInfo).port}/games/moon/`);
  await player.enterAsNewcomer('visitor');
  const [inRealm] = realm.game.players.values();
  // Without a task, the begin-game screen sends him nowhere when its time is up.
  const { id } = Object.assign(inRealm.state.taskData!, { status: TaskStatusEnum.SUBMIT });
  inRealm.send(SC701_ClickTaskSchema, { id, status: TaskStatusEnum.SUBMIT });
  await player.see('btn_start');
  await player.seeGone('btn_start');
  await walkAway({ player, inRealm });
  await player.click('btn2');
  await player.see('I0100001');

  const icon = await player.page.evaluate(() => document.querySelector<HTMLLinkElement>('[rel=icon]')!.href);
  expect([(await fetch(icon)).headers.get('content-type'), lost]).toEqual(['image/svg+xml', []]);
});

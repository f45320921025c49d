/*
 * Checks each entry of the list of unbuilt things against the realm, the content folder or a
 * running client, and keeps those that are still absent. An entry reads "kind name", and the kind
 * picks the check. The remaining entries, sorted, are compared with the list's own file, so the
 * test fails as soon as something listed has been built or the order is off.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import type * as lang from '../src/core/Lang';
import type { TableName } from '../src/core/tables/tableNames';
import { TableStore } from '../src/core/tables/TableStore';
import type { MissingKind } from '../src/kit/host/warnMissing';
import type * as load from '../src/kit/load/Loader';
import type * as socket from '../src/net/ClientSocket';
import type * as registry from '../src/ui/windows';
import { contentFolder } from '../tools/serveFiles';
import { notBuiltYet, notBuiltYetFile } from './harness/complaint';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('what is built leaves the list: "npm test -- e2e/notBuiltYet -u" takes it out, and sorts the rest', async () => {
  const { player } = await playAs(realm);
  const tables = new TableStore();
  tables.load(readFileSync(join(contentFolder, 'assets/data/all.data')));

  // Because the record is keyed by MissingKind, a new kind doesn't compile until it has a check
  // here.
  const isBuilt: Record<MissingKind, (name: string) => boolean | Promise<boolean>> = {
    answer: (id) => realm.game['handlers'].has(Number(id)),
    file: (name) => existsSync(join(contentFolder, name)),
    // A table whose first 16-bit number is zero counts as not built, just like one that can't be
    // taken.
    table: (name) => !!tables.take(name as TableName)?.readU16(),
    tip: (id) => player.ask(({ tips }, one: string) => one in tips.tipVos, id),
    notice: (id) => player.ask(({ tips }, one: string) => one in tips.noticeVos, id),
    text: (id) =>
      player.use('/src/core/Lang.ts', ({ Lang }: typeof lang, one: string) => one in Lang.all, id),
    window: (name) =>
      player.use('/src/ui/windows.ts', ({ windows }: typeof registry, one: string) => windows.has(one), name),
    handler: (id) =>
      player.use(
        '/src/net/ClientSocket.ts',
        ({ ClientSocket }: typeof socket, one: number) => ClientSocket.websocket['handlers'].has(one),
        Number(id),
      ),
    // The loader answers through a callback without a verdict, so the promise settles by asking
    // whether the picture is there afterwards.
    picture: (skin) =>
      player.use(
        '/src/kit/load/Loader.ts',
        ({ loader }: typeof load, one: string) =>
          new Promise<boolean>((answer) =>
            loader.loadPicture(one, null, () => answer(!!loader.picture(one))),
          ),
        skin,
      ),
  };

  let left = '';
  for (const entry of [...notBuiltYet].sort()) {
    // Splits at the first space only: "picture Common/nothing.png" gives the kind "picture" and
    // the name "Common/nothing.png", and a name may hold further spaces.
    const [, kind, name] = /^(\w+) (.+)$/.exec(entry)!;
    if (!(await isBuilt[kind as MissingKind](name))) left += `${entry}\n`;
  }
  // The search itself has missed things.
  await player.settle();
  // The page is closed before the errors are emptied, so that no late complaint can be added
  // afterwards.
  await player.page.close();
  player.errors.length = 0;
  await expect(left).toMatchFileSnapshot(notBuiltYetFile);
});

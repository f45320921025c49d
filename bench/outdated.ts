// What changes while a window is open has to show in it as in one that is opened anew. Prints where it does not, for
// somebody to judge: a few are right, such as a ranking that stays as it was when it opened. `ONLY=Shop` as on the tour.
import { join } from 'node:path';
import { ItemContainerTypeEnum } from '#proto/item';
import { closeBrowser } from '../e2e/harness/browser';
import { bundleClient } from '../e2e/harness/bundle';
import { type Guest, inviteAll, nameOf, takeCrowd } from '../e2e/harness/crowds';
import { Ruffian } from '../e2e/harness/Ruffian';
import { upheavals } from '../e2e/harness/upheavals';
import { veteran } from '../e2e/harness/veteran';
import type { Look } from '../gallery/rough/look';
import { inventoryOf } from '../realm/server/items/Inventory';
import { startRealm } from '../realm/server/main';
import type { Player } from '../realm/server/Player';
import { command } from '../realm/server/rules/commands';
import { contentFolder, serveFiles } from '../tools/serveFiles';
import type { Figures } from './run';

interface Change {
  /** Before the windows open. */
  prepare?: (player: Player) => unknown;
  befall: (victim: Ruffian) => unknown;
}

interface Difference {
  guest: Guest;
  /** What the open window shows, and the new one. */
  lines: string[];
}

export const isLong = true;

/** Milliseconds: what runs in a window by itself shows in two looks with this time between them. */
const PAUSE = 4000;
const { BACKPACK } = ItemContainerTypeEnum;
const MONEY = ['gold', 'bindMoney', 'money'] as const;

const obey = (player: Player, text: string) => player.game.turn.run(() => command(player, text));

/** Takes his money, and of each stack all but one: some windows are about an item. Answers how he gets them back. */
function rob(player: Player) {
  const inventory = inventoryOf(player);
  const purse = MONEY.map((of) => [of, player.state[of] ?? 0] as const).filter(([, count]) => count > 0);
  const stacks = inventory.cells(BACKPACK).filter(([, { count }]) => count > 1);
  const loot = stacks.map(([cell, { id, bind, count }]) => ({ cell, id, bind, count: count - 1 }));
  player.game.turn.run(() =>
    inventory.transaction(() => loot.every(({ cell, count }) => inventory.take(BACKPACK, cell, count))),
  );
  for (const [of, count] of purse) obey(player, `@money ${of} ${-count}`);
  return () => {
    player.game.turn.run(() => inventory.transaction(() => loot.every((gift) => inventory.add(gift))));
    for (const [of, count] of purse) obey(player, `@money ${of} ${count}`);
  };
}

let giveBack = () => {};

const changes: Record<string, Change> = {
  'he is robbed': { befall: ({ inRealm }) => (giveBack = rob(inRealm)) },
  'he gets it all back': {
    prepare(player) {
      giveBack();
      giveBack = rob(player);
    },
    befall: () => giveBack(),
  },
  'a higher level': {
    prepare: (player) => obey(player, `@level ${veteran.lv! - 5}`),
    befall: ({ inRealm }) => obey(inRealm, `@level ${veteran.lv}`),
  },
  'a higher VIP level': {
    prepare: (player) => obey(player, '@vip 0'),
    befall: ({ inRealm }) => obey(inRealm, `@vip ${veteran.vipLv}`),
  },
  'a new connection': { befall: upheavals['a lost connection'] },
  midnight: { befall: upheavals.midnight },
};

const differing = (a: Look, b: Look) =>
  [...new Set([...Object.keys(a), ...Object.keys(b)])].filter((path) => a[path] !== b[path]);

async function openAll(ruffian: Ruffian, crowd: Guest[]) {
  await ruffian.does('clear');
  await ruffian.does('allowCrowds');
  for (const { stop, place } of crowd) await ruffian.open(stop, place.page);
  await ruffian.does('wait', PAUSE);
}

async function outdated(
  ruffian: Ruffian,
  crowd: Guest[],
  { prepare, befall }: Change,
): Promise<Difference[]> {
  const places = crowd.map(({ place }) => place);
  const look = () => ruffian.does('lookAtAll', places);
  const wait = () => ruffian.does('wait', PAUSE);

  prepare?.(ruffian.inRealm);
  await openAll(ruffian, crowd);
  const first = await look();
  await wait();
  const later = await look();
  await befall(ruffian);
  await wait();
  const open = await look();
  await openAll(ruffian, crowd);
  const anew = await look();

  return crowd.flatMap((guest, at): Difference[] => {
    const [a, b, c, d] = [first[at], later[at], open[at], anew[at]];
    // Some close by themselves, or with the connection.
    if (!a || !b || !c || !d) return [];
    const running = differing(a, b);
    const paths = differing(c, d).filter((path) => !running.includes(path));
    return paths.length ? [{ guest, lines: paths.map((path) => `${path}: ${c[path]} → ${d[path]}`) }] : [];
  });
}

export async function run(): Promise<Figures> {
  const folder = join(import.meta.dirname, '../build/bench-outdated');
  await bundleClient(folder);
  const realm = await startRealm({ client: serveFiles({ '/web/': contentFolder, '/': folder }) });
  try {
    const ruffian = await Ruffian.enter(realm, veteran);
    const guests = (await inviteAll(ruffian)).filter(({ stop }) => !stop.clicks.length);
    const waiting = [...guests];
    const found = new Set<Guest>();
    while (waiting.length) {
      const crowd = takeCrowd(waiting);
      for (const [what, change] of Object.entries(changes)) {
        // In a crowd windows disturb each other: what differs has to do so alone, too.
        for (const suspect of await outdated(ruffian, crowd, change)) {
          for (const { guest, lines } of await outdated(ruffian, [suspect.guest], change)) {
            console.log([`  ${nameOf(guest)}, ${what}:`, ...lines].join('\n    '));
            found.add(guest);
          }
        }
      }
    }
    return { 'pages compared': guests.length, 'that differ somewhere': found.size };
  } finally {
    await closeBrowser();
    await realm.stop();
  }
}

// Opens every window and each of its tabs; where a red dot leads, something has to be marked. `ONLY=Shop,Bag` limits it, `SHOTS=1` writes pictures: see the README.
import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import type * as line from '../gallery/rough/line';
import type * as guide from '../gallery/tourGuide';
import { champion, ends } from './harness/champion';
import type { Playing, Role } from './harness/playAs';
import { writeSheets } from './harness/sheets';
import { openRealm, playAs, veteran } from './playAs';
import { type Player, shotsFolder } from './Player';

type Stop = (typeof guide.stops)[number];

const GUIDE = '/gallery/tourGuide.ts';
const LINE = '/gallery/rough/line.ts';
const [FRAME_TABS, PAGE_TABS] = ['> box_tabs', '> Tab'];
const { ONLY = '', AS = '', SCREEN, SHOTS } = process.env;
/** Several walk side by side and share the stops, once there are enough to pay for their way in. */
const STOPS_PER_VISITOR = 15;
const MOST_VISITORS = 4;

const roles: Record<string, Role> = {
  newcomer: {},
  // Before a merge, its windows are empty.
  veteran: { ...veteran, commands: [...veteran.commands!, '@merge'] },
  champion,
};

const [width, height] = SCREEN?.split('x').map(Number) ?? [];
// At one pixel per point, small letters smear as on no phone.
const seat = SCREEN ? { hasTouch: true, deviceScaleFactor: 2, viewport: { width, height } } : undefined;

const realm = await openRealm();

const isWanted = (name: string) => new RegExp(ONLY.replaceAll(',', '|'), 'i').test(name);

/** A page of his who has everything at its top: `champion/Shengwu-2`. */
const isEnd = (page: string) => Object.keys(ends).some((end) => page.startsWith(`champion/${end}`));
/** "35/370" */
const wantsMore = (text: string) =>
  [...text.matchAll(/(\d+)\/(\d+)/g)].some(([, count, goal]) => Number(count) < Number(goal));

/** Presses every tab of the first bar that shows, and in each those of the next bars. Answers its pictures. */
async function visitTabs(
  player: Player,
  path: string,
  [bar, ...inner]: string[],
  name: string,
): Promise<string[]> {
  await player.settle();
  // Here the page stands as it has opened.
  if (bar?.endsWith(PAGE_TABS) && (await player.use(GUIDE, ({ isLitInVain }: typeof guide) => isLitInVain())))
    player.errors.push(`${name} has a red dot, and shows nothing that would tell why`);
  if (!bar) {
    if (isEnd(name))
      player.errors.push(
        ...(await player.read(path)).filter(wantsMore).map((text) => `${name} still wants ${text}`),
      );
    return SHOTS ? [await player.savePicture(name)] : [];
  }
  const count = async () => (await player.find(bar))?.length ?? 0;
  if (!(await count())) return visitTabs(player, path, inner, name);
  const pictures: string[] = [];
  for (let tab = 0; tab < (await count()); tab++) {
    const page = `${name}-${tab + 1}`;
    if (name.startsWith('champion') && !isEnd(page)) continue;
    await player.click(`${bar}[${tab}]`);
    // The frame refuses a tab whose system is closed.
    if (bar.endsWith(FRAME_TABS) && !(await player.find(`${bar}[${tab}]`))?.selected) {
      if (name.startsWith('veteran'))
        player.errors.push(`Tab ${tab + 1} stays closed: its sample needs commands`);
      continue;
    }
    pictures.push(...(await visitTabs(player, path, inner, page)));
  }
  return pictures;
}

async function visit({ player, command }: Playing, stop: Stop, folder: string): Promise<string[]> {
  const { name, path, commands, clicks, tabs } = stop;
  try {
    for (const text of commands) command(text);
    // On a busy machine what they bring may be on its way for longer than the page needs to settle.
    if (commands.length) await player.use(LINE, ({ echo }: typeof line) => echo());
    await player.use(GUIDE, ({ open }: typeof guide, wanted: string) => void open(wanted), name);
    // What comes up by itself waits until another has gone.
    await player.seeLater(path);
    await player.click(...clicks);
    // What the clicks have opened may lie over the window's own tabs.
    const own = clicks.length ? [] : [`${path} ${FRAME_TABS}`, `${path} ${PAGE_TABS}`];
    return await visitTabs(player, path, [...own, ...tabs], `${folder}/${name}`);
  } catch (error) {
    player.errors.push(String(error));
    return [await player.savePicture(`failed/${folder}-${name}`)];
  } finally {
    await player.use(GUIDE, ({ close }: typeof guide) => close());
  }
}

test.for(Object.keys(roles).filter((role) => role.includes(AS)))(
  'every window opens to a %s, and nothing in it is missing',
  async (role) => {
    if (SHOTS && !ONLY) rmSync(join(shotsFolder, role), { recursive: true, force: true });
    const arrive = () => playAs(realm, { ...roles[role], seat });
    const first = await arrive();
    const { stops, allNames } = await first.player.use(GUIDE, (all: typeof guide) => ({
      stops: all.stops,
      allNames: all.allNames,
    }));
    expect(allNames.filter(isWanted), `windows that fit "${ONLY}"`).not.toEqual([]);
    const waiting = stops.filter(
      ({ name, veteranOnly }) =>
        isWanted(name) &&
        (role === 'champion'
          ? Object.keys(ends).some((end) => end.split('-')[0] === name)
          : !veteranOnly || role === 'veteran'),
    );
    const pictures: string[] = [];
    const errors: string[] = [];

    const walk = async (visitor: Playing) => {
      const note = (where: string) =>
        errors.push(...visitor.player.errors.splice(0).map((error) => `${where}: ${error}`));
      await visitor.player.settle();
      note('on the way in');
      for (let stop; (stop = waiting.shift()); note(stop.name))
        pictures.push(...(await visit(visitor, stop, role)));
    };
    const more = Math.min(MOST_VISITORS - 1, Math.floor(waiting.length / STOPS_PER_VISITOR));
    await Promise.all([walk(first), ...Array.from({ length: more }, () => arrive().then(walk))]);

    if (SHOTS)
      console.log([...pictures.sort(), ...(await writeSheets(pictures, join(shotsFolder, role)))].join('\n'));
    expect(errors).toEqual([]);
  },
);

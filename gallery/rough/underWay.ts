// Begins what a page is for, and tells afterwards whether the page has kept up with the realm.
import { EventEnum } from '../../src/core/EventEnum';
import { groupBy } from '../../src/core/helpers/groupBy';
import { MessageManager } from '../../src/core/MessageManager';
import { Button } from '../../src/kit/display/Button';
import type { Node } from '../../src/kit/display/Node';
import { UIEnum } from '../../src/ui/UIEnum';
import { UIManager } from '../../src/ui/UIManager';
import { seededRandom } from '../../src/world/nav/testing';
import type { Place } from './desk';
import { pathOf } from './finger';
import { overhear, pause } from './line';
import { type Look, lookAt } from './look';
import { isOfWindow } from './lostRequests';
import { buttonsOf, findYes, isLikeButton, isLocked, MAIN_SKIN, tapOn, wanting } from './presses';
import { trail } from './randomTaps';
import { pass, quiet, wait } from './time';

/** What a press has begun. */
export interface Begun {
  /** Of the button. */
  path: string;
  /** The item that it has offered to buy instead. */
  lacks?: string;
  hasAsked: boolean;
}

/** Of so many presses, one goes to any button. */
const ONE_ASTRAY = 3;
/** Milliseconds: the client's clock runs in such steps while the realm answers. */
const STEP = 50;
/** Milliseconds between two looks: what runs by itself shows in them. */
const BETWEEN_LOOKS = 3000;

/** By their paths, numbered as they stand where several share one. */
function namedButtons(place: Place): Map<string, Node> {
  const named = new Map<string, Node>();
  const spots = new Map(buttonsOf(place, isLikeButton).map((button) => [button, button.localToGlobal(0, 0)]));
  const inOrder = [...spots.keys()].sort((a, b) => {
    const [one, other] = [spots.get(a)!, spots.get(b)!];
    return one.y - other.y || one.x - other.x;
  });
  for (const [path, buttons] of groupBy(inOrder, pathOf))
    buttons.forEach((button, i) => named.set(i ? `${path}[${i}]` : path, button));
  return named;
}

function choose(place: Place, seed: number) {
  const random = seededRandom(seed);
  const all = [...namedButtons(place)];
  const main =
    random() * ONE_ASTRAY > 1 ? all.filter(([, one]) => one instanceof Button && one.skin === MAIN_SKIN) : [];
  const list = main.length ? main : all;
  return list[Math.floor(random() * list.length)]?.[0];
}

/** Presses a main button of the page, by a seed, or the one of that path. Nothing when there is none. */
export async function begin(place: Place, choice: number | string): Promise<Begun | undefined> {
  const path = typeof choice === 'number' ? choose(place, choice) : choice;
  const button = namedButtons(place).get(path ?? '');
  if (!path || !button) return undefined;
  trail.push(`press ${path}`);
  wanting.itemId = undefined;
  let hasAsked = false;
  const stop = overhear((id) => (hasAsked ||= isOfWindow({ id })));
  tapOn(button);
  while (UIManager.isLoading(UIEnum.ALERT)) await pause();
  tapOn(findYes());
  stop();
  return { path, lacks: wanting.itemId, hasAsked };
}

/** Lets time go by while answers come, maps load and all else is under way. */
export async function goOn(time: number) {
  for (let left = time; left > 0; left -= STEP) {
    pass(Math.min(left, STEP));
    await pause();
  }
}

/** All that is said at a place, whatever the order of a list. Clocks may be a second apart. */
function gist(look: Look): Map<string, string> {
  const said = new Map<string, string[]>();
  for (const [path, text] of Object.entries(look)) {
    const place = path.replaceAll(/\[\d+\]/g, '');
    said.set(place, [...(said.get(place) ?? []), text.replaceAll(/\d*:\d\d/g, '')]);
  }
  return new Map([...said].map(([place, texts]) => [place, texts.sort().join(' | ')]));
}

/** What the page would not show if it were opened now, by place; and its button, if only that has become dead. */
export async function findStale(place: Place, path: string): Promise<Record<string, string>> {
  const early = lookAt(place);
  await wait(BETWEEN_LOOKS);
  const late = lookAt(place);
  if (!early || !late) return {};
  const button = namedButtons(place).get(path);
  const isDead = !!button && (await isLocked(button));
  // The frame opens its page anew, with what the player has chosen there; other windows ask again.
  MessageManager.event(EventEnum.RESUMED);
  await wait(BETWEEN_LOOKS);
  const anew = lookAt(place);
  if (!anew) return {};
  const [before, old, now] = [early, late, anew].map(gist);
  const stale: Record<string, string> = {};
  for (const at of new Set([...old.keys(), ...now.keys()]))
    if (old.get(at) !== now.get(at) && old.get(at) === before.get(at))
      stale[at] = `${old.get(at)} → ${now.get(at)}`;
  await quiet();
  const fresh = namedButtons(place).get(path);
  if (isDead && fresh && !(await isLocked(fresh))) stale[path] = 'is dead to the touch';
  return stale;
}

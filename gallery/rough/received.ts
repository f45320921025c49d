// What a page marks as received. Of a button that claims all, or of a wheel, that tells afterwards what it has given.
import { FontClip } from '../../src/kit/display/FontClip';
import { Image } from '../../src/kit/display/Image';
import type { Node } from '../../src/kit/display/Node';
import { PropsView } from '../../src/ui/cells/PropsView';
import { RewardRow } from '../../src/ui/widgets/RewardRow';
import { type Counts, inCells, itemsOf, nearest, sum } from './beside';
import { nodesIn } from './finger';
import type { Offer } from './offers';

const STAMP = /(HasReceived|labelReceived|duigou)\.png$/;
/** Behind a number: what a wheel makes of the stake. */
const TIMES = /\/times\.png$/;

/** All that a window lists. */
export function rewardsIn(node: Node): Counts {
  if (!node.visible) return new Map();
  if (node instanceof RewardRow) return itemsOf(node);
  if (node instanceof PropsView) return inCells(node);
  return sum(node.children.flatMap((child) => [...rewardsIn(child)]));
}

/** What has come to a list. */
export const more = (before: Counts, after: Counts): Counts =>
  new Map(
    Array.from(after, ([id, count]) => [id, count - (before.get(id) ?? 0)] as const).filter(
      ([, count]) => count > 0,
    ),
  );

/** A tick lies in its cell, a stamp over the nearest row or cell of its box. */
function goodsUnder(stamp: Node): Counts {
  for (let place = stamp.parent; place; place = place.parent) {
    if (place instanceof PropsView) return inCells(place);
    const all = nodesIn(place);
    const nearestOf = (type: typeof RewardRow | typeof PropsView) =>
      nearest(
        stamp,
        all.filter((one) => one instanceof type),
      );
    const goods = nearestOf(RewardRow) ?? nearestOf(PropsView);
    if (goods) return rewardsIn(goods);
  }
  return new Map();
}

const receivedIn = (view: Node): Counts =>
  sum(
    nodesIn(view)
      .filter((node) => node instanceof Image && STAMP.test(node.skin))
      .flatMap((stamp) => [...goodsUnder(stamp)]),
  );

/** What each sector of a wheel gives that multiplies what is staked on it. */
const multiplied = (view: Node, stake: Counts): Counts[] =>
  nodesIn(view)
    .filter((node) => node instanceof Image && TIMES.test(node.skin))
    .flatMap(({ parent }) => parent!.children.filter((one) => one instanceof FontClip))
    .map(({ value }) => new Map([...stake].map(([id, count]) => [id, Math.round(count * Number(value))])));

/** Looks at a page before a press. Answers what that has given by the page's word then, or since: one of these. */
export function watchGains({ costs, gains, tellsLater }: Offer, view: Node) {
  const ticks = receivedIn(view);
  const sectors = multiplied(view, costs);
  return (told?: Counts): readonly (Counts | undefined)[] => {
    if (sectors.length) return sectors;
    if (!tellsLater) return [gains];
    const ticked = more(ticks, receivedIn(view));
    return [ticked.size ? ticked : told?.size ? told : gains];
  };
}

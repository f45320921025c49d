// A press of somebody who says yes to what it asks, and what two of them strike.
import { CS2802_JinShenUpLevelSchema } from '#proto/jinshen';
import type { Dialog } from '../../src/kit/display/Dialog';
import { dialogs } from '../../src/kit/display/DialogManager';
import type { Node, Point } from '../../src/kit/display/Node';
import { messageId } from '../../src/net/messageId';
import { kindOf, tap } from './finger';
import { deliver, holdBack, type Request } from './line';
import { isOfWindow } from './lostRequests';
import { isGift, type Offer, offersIn } from './offers';
import { findYes, tapOn, wanting } from './presses';
import { more, rewardsIn } from './received';
import { quiet, wait } from './time';

/** Of a frame, what the clock says is in front. */
const HEAD = 13;
/** Milliseconds. Some buttons play theirs before they ask: a die rolls. */
const LONGEST_EFFECT = 3500;
const bytes = new TextDecoder('latin1');
/** Its request tells the step as well as the thing. */
const NAMES_STEP = messageId(CS2802_JinShenUpLevelSchema);

/** The button of a window that a press has brought up: the only one that names a price, or gives what it has brought. */
function nextStep(before: Dialog | undefined, isWanted: (offer: Offer) => boolean): Node | undefined {
  const { topmost } = dialogs;
  if (!topmost || topmost === before || wanting.itemId) return undefined;
  const offers = offersIn(topmost).filter((one) => isWanted(one) && !one.button.disabled);
  return offers.length === 1 ? offers[0].button : undefined;
}

/** As a player who says yes. The realm answers. */
export async function pressAt(point: Point) {
  const { topmost } = dialogs;
  const listed = topmost ? rewardsIn(topmost) : new Map<string, number>();
  const atOnce = await holdBack(() => tap(point));
  await quiet();
  const requests = [...atOnce];
  const goOn = async (node?: Node) => requests.push(...(await holdBack(() => tapOn(node))));
  const next =
    atOnce.some(isOfWindow) || findYes() ? undefined : nextStep(topmost, ({ costs }) => costs.size > 0);
  const through = next ? [kindOf(dialogs.topmost!)] : [];
  await goOn(next);
  if (next) await quiet();
  const question = findYes();
  await goOn(question);
  const isMute =
    !requests.length && (question || !wanting.tip) && !wanting.itemId && dialogs.topmost === topmost;
  if (isMute) requests.push(...(await holdBack(() => wait(LONGEST_EFFECT))));
  deliver(requests);
  await quiet();
  const told = dialogs.topmost ? more(listed, rewardsIn(dialogs.topmost)) : undefined;
  const gift = nextStep(topmost, isGift);
  if (gift) through.push(kindOf(dialogs.topmost!));
  tapOn(gift);
  await quiet();
  return {
    atOnce: atOnce.filter(isOfWindow),
    requests: requests.filter(isOfWindow),
    /** A window has named it before it was paid. */
    isNamed: !!next,
    /** The windows in which he has pressed on. */
    through,
    /** What a window lists that has not been listed before. */
    told,
  };
}

/** Tells of two presses at one place that strike different things. `spent` are the pieces that they have used up. */
export function strikesAnother(
  first: readonly Request[],
  [second]: readonly Request[],
  spent: readonly string[],
) {
  // What is paid by the page leaves no request.
  if (!first.length || !second || second.id === NAMES_STEP) return [];
  /** Another spare piece takes the place of one that was used up. */
  const thingOf = ({ frame }: Request) =>
    spent.reduce((text, piece) => text.replaceAll(piece, '*'), bytes.decode(frame.subarray(HEAD)));
  const next = thingOf(second);
  const isStruck = first.some((one) => {
    const thing = thingOf(one);
    // Another button may have taken the place of the first: what he has just got can be put on there.
    return one.id === second.id ? thing === next : thing.startsWith(next) || next.startsWith(thing);
  });
  const tell = (one: Request) => `${one.id} ${JSON.stringify(thingOf(one))}`;
  return isStruck ? [] : [`the second press asks for another thing: ${tell(first[0])}, then ${tell(second)}`];
}

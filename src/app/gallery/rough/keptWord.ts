// What a page says before a press, and what there is after it.
import { CS2802_JinShenUpLevelSchema } from '#proto/jinshen';
import { Global } from '../../../core/Global';
import { type Money, moneyTypes, standIns } from '../../../core/helpers/goods';
import { Dialog } from '../../../kit/display/Dialog';
import type { Node, Point } from '../../../kit/display/Node';
import { messageId } from '../../../net/messageId';
import { stops } from '../tourGuide';
import { brokenLeft, type Counts, isPushed, sum } from './beside';
import { aimAgain, chooseOthers } from './choices';
import { type Place, windowOf } from './desk';
import { pathOf, spotOf, tap } from './finger';
import type { Sheet } from './growth';
import { deliver, holdBack, type Request } from './line';
import { isOfWindow } from './lostRequests';
import { type Offer, offersIn, sheetBeside } from './offers';
import { buttonsOf, findYes, tapOn, wanting } from './presses';
import { trail } from './randomTaps';
import { quiet } from './time';

/** Of a frame, what the clock says is in front. */
const HEAD = 13;
/** Its request tells the step as well as the thing. */
const NAMES_STEP = messageId(CS2802_JinShenUpLevelSchema);

function holdings(): Counts {
  const { props, user } = Global.model;
  const money = Object.values(moneyTypes).map(
    (of) => [standIns[of as Money], user.userData![of as Money]] as const,
  );
  // What he puts on is still his.
  const worn = Object.values(props.allEquips).flatMap((pieces) => Object.values(pieces));
  const held = [...props.allBags.values, ...worn].flatMap((one) =>
    one ? [[one.id, one.count] as const] : [],
  );
  return sum([...held, ...money]);
}

/** As a player who says yes. The realm answers. */
async function pressAt(point: Point): Promise<{ atOnce: Request[]; requests: Request[] }> {
  const atOnce = await holdBack(() => tap(point));
  await quiet();
  const requests = [...atOnce, ...(await holdBack(() => tapOn(findYes())))];
  deliver(requests);
  await quiet();
  return { atOnce: atOnce.filter(isOfWindow), requests: requests.filter(isOfWindow) };
}

const say = (counts: Counts) =>
  Array.from(counts, ([id, count]) => `${count} ${Global.model.props.getPropVoByID(id)?.name ?? id}`).join(
    ', ',
  );

/** Where holdings differ otherwise than promised. */
function brokenWord({ costs, gains, isPriceOnly }: Offer, before: Counts, after: Counts): string[] {
  const others = isPriceOnly ? [] : [...before.keys(), ...after.keys()];
  const ids = new Set([...others, ...costs.keys(), ...(gains?.keys() ?? [])]);
  const changes = new Map([...ids].map((id) => [id, (after.get(id) ?? 0) - (before.get(id) ?? 0)]));
  const isWrong = [...changes].some(([id, change]) => {
    const due = (gains?.get(id) ?? 0) - (costs.get(id) ?? 0);
    // More may come: points for what was spent, a task that this has done.
    return change < due || (change > due && due < 0 && !gains);
  });
  return isWrong
    ? [
        `promises ${say(gains ?? new Map())} for ${say(costs)}; it was ${say(new Map([...changes].filter(([, change]) => change)))}`,
      ]
    : [];
}

const madeUp = new Set(stops.filter(({ isMadeUp }) => isMadeUp).map(({ name }) => name));
const tried = new Set<string>();
/** Pages on which a row leads away instead of being chosen. */
const leading = new Set<string>();
/** By page, a press that has led away from it: what is left then is read when it opens again. */
const away = new Map<string, (view: Node) => Kept>();

/** What became of a press. */
export interface Kept {
  path: string;
  /** The item that it has offered to buy instead. */
  lacks?: string;
  faults: string[];
  /** The page has kept its word, or broken it. */
  hasAsked: boolean;
  /** It was asked for what the page offers, and nothing came of it: what he was told. */
  refusal?: string;
  /** What the page has said of his attributes: before, after the first press and after the second. */
  sheets?: Sheet[];
}

/**
 * Chooses something, and presses the next button that tells what it takes or gives, twice at the same place. Nothing when there is
 * none left.
 */
export async function keepWord(place: Place): Promise<Kept | undefined> {
  const view = windowOf(place)?.getView();
  const page = `${place.name} ${place.page}`;
  const keyOf = ({ button }: Offer) => `${page} ${pathOf(button)}`;
  const isNew = (one: Offer) => !one.button.disabled && !!spotOf(one.button) && !tried.has(keyOf(one));
  const isGift = ({ costs, gains }: Offer) => !!gains && !costs.size;
  const comeBack = away.get(page);
  // What is due to him shows as the page opens.
  let offer = view && !comeBack && offersIn(view).find((one) => isGift(one) && isNew(one));
  if (view && !offer && !leading.has(page)) {
    await chooseOthers(view);
    // It opens again, and is left as it is.
    if (!view.onStage && leading.add(page)) return { path: 'a row', faults: [], hasAsked: false };
  }
  away.delete(page);
  if (view && comeBack) return comeBack(view);
  offer ||= view && offersIn(view).find(isNew);
  if (!offer) return undefined;
  const path = pathOf(offer.button);
  const spot = spotOf(offer.button)!;
  const key = keyOf(offer);
  trail.push(`press ${path}`);
  wanting.itemId = wanting.tip = undefined;
  const before = holdings();
  const read = sheetBeside(offer.button, view!);
  const sheets = [read()];
  const { atOnce, requests: first } = await pressAt(spot);
  const { itemId: lacks, tip = 'told nothing' } = wanting;
  tried.add(lacks && !tried.has(`${key} ${lacks}`) ? `${key} ${lacks}` : key);
  const after = holdings();
  const isRefused = say(before) === say(after);
  const isPriced = offer.costs.size > 0 || !!offer.gains;
  // Some pages ask all the same, and offer what is missing; others tell why they don't ask.
  if (!first.length || (isRefused && lacks))
    return { path, lacks, faults: [], hasAsked: false, refusal: isPriced && !lacks ? tip : undefined };
  sheets.push(read());
  // What is due to him may not be refused.
  const isFair = isRefused && (!isGift(offer) || madeUp.has(place.name));
  const broken = isFair ? [] : brokenWord(offer, before, after);
  const refusal = isFair && isPriced ? tip : undefined;
  const miscount = (look: Node) => (offer.left ? brokenLeft(offer.left, look, isRefused) : []);
  if (view?.onStage) broken.push(...miscount(view));
  else if (offer.left) away.set(page, (look) => ({ path, faults: miscount(look), hasAsked: false }));
  // What costs nothing and raises nothing has no second step to be held against the first.
  const isLadder = offer.costs.size > 0 || Object.keys(sheets[0]).length > 0;
  if (isLadder) await aimAgain(offer.button);
  const second = isRefused || !isLadder ? [] : (await pressAt(spot)).requests;
  const isUnasked =
    atOnce.length > 0 &&
    !isRefused &&
    offer.costs.has(standIns.gold) &&
    !offer.isShop &&
    !(view instanceof Dialog);
  const asText = ({ id, frame }: Request) => `${id} ${frame.subarray(HEAD).join()}`;
  // A reward that is claimed makes way for the next.
  const isPaid = offer.costs.size > 0 && second.length > 0 && second[0].id !== NAMES_STEP;
  const strikesAnother = isPaid && !first.map(asText).includes(asText(second[0]));
  return {
    path,
    faults: [
      ...broken,
      ...(isUnasked ? ['takes gold at the first tap'] : []),
      ...(strikesAnother
        ? [`the second press asks for another thing: ${asText(first[0])}, then ${asText(second[0])}`]
        : []),
    ],
    hasAsked: refusal === undefined,
    refusal,
    sheets: [...sheets, read()],
  };
}

/** Why nothing of a page was held to its word. */
export function silenceOf(place: Place): string {
  if (!windowOf(place)) return 'closes at once';
  const buttons = new Set(buttonsOf(place, isPushed).map(({ name }) => name));
  return buttons.size ? `says nothing of ${[...buttons].join(', ')}` : 'only shows';
}

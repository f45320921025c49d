// What a page says before a press, and what there is after it.
import { standIns } from '../../../core/helpers/goods';
import { Button } from '../../../kit/display/Button';
import { Dialog } from '../../../kit/display/Dialog';
import { dialogs } from '../../../kit/display/DialogManager';
import type { Node } from '../../../kit/display/Node';
import { TextInput } from '../../../kit/display/TextInput';
import { stops } from '../tourGuide';
import { brokenLeft, isPushed } from './beside';
import { aimAgain, chooseOthers } from './choices';
import { openWindows, type Place, windowOf } from './desk';
import { nodesIn, pathOf, spotOf } from './finger';
import type { Sheet } from './growth';
import { brokenWord, holdings, piecesHeld, say } from './holdings';
import { isGift, type Offer, offersIn, sheetBeside } from './offers';
import { wanting } from './presses';
import { pressAt, strikesAnother } from './pressThrough';
import { trail } from './randomTaps';

const madeUp = new Set(stops.filter(({ isMadeUp }) => isMadeUp).map(({ name }) => name));
const clicked = new Set(stops.filter(({ clicks }) => clicks.length).map(({ name }) => name));
/** What the sample's clicks have brought up is what it is about. */
const viewOf = (place: Place): Node | undefined =>
  (clicked.has(place.name) && dialogs.topmost) || windowOf(place)?.getView();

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

const captionOf = (button: Node) => (button instanceof Button ? button.label.replace(/\d+/g, '') : '');

/**
 * Chooses something, and presses the next button that tells what it takes or gives, twice at the same place. Nothing when there is
 * none left.
 */
export async function keepWord(place: Place): Promise<Kept | undefined> {
  const view = viewOf(place);
  const page = `${place.name} ${place.page}`;
  // Rows of a list share a path, but not always a caption.
  const keyOf = ({ button }: Offer) => `${page} ${pathOf(button)} ${captionOf(button)}`;
  const isNew = (one: Offer) => !one.button.disabled && !!spotOf(one.button) && !tried.has(keyOf(one));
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
  for (const field of nodesIn(view!))
    if (field instanceof TextInput && !field.text) field.text = `试剑${tried.size}`;
  const open = openWindows();
  const bagBefore = piecesHeld();
  const before = holdings();
  const read = sheetBeside(offer.button, view!);
  const sheets = [read()];
  const { atOnce, requests: first, isNamed } = await pressAt(spot);
  const { itemId: lacks } = wanting;
  const tip = madeUp.has(place.name) ? 'the sample is made up' : (wanting.tip ?? 'told nothing');
  tried.add(lacks && !tried.has(`${key} ${lacks}`) ? `${key} ${lacks}` : key);
  const after = holdings();
  sheets.push(read());
  const isRefused = say(before) === say(after) && JSON.stringify(sheets[0]) === JSON.stringify(sheets[1]);
  const isPriced = offer.costs.size > 0 || !!offer.gains;
  // Of a page that tells attributes, a button may only change his looks.
  const promises = isPriced || (Object.keys(sheets[0]).length > 0 && !!wanting.tip);
  const leads = !wanting.tip && (!view?.onStage || openWindows().some((one) => !open.includes(one)));
  // Some pages ask all the same, and offer what is missing; others tell why they don't ask, or lead to another.
  if (isRefused && (!first.length || lacks || (leads && !isGift(offer) && !offer.left)))
    return {
      path,
      lacks,
      faults: [],
      hasAsked: false,
      refusal: promises && !lacks && !leads ? tip : undefined,
    };
  // What is due to him may not be refused.
  const isFair = isRefused && (!isGift(offer) || madeUp.has(place.name));
  const words = (offer.choices ?? [offer.costs]).map((costs) =>
    brokenWord({ ...offer, costs }, before, after),
  );
  const broken = isFair || words.some(({ length }) => !length) ? [] : words[0];
  const refusal = isFair && promises ? tip : undefined;
  const miscount = (look: Node) => (offer.left ? brokenLeft(offer.left, look, isRefused) : []);
  if (view?.onStage) broken.push(...miscount(view));
  else if (offer.left) away.set(page, (look) => ({ path, faults: miscount(look), hasAsked: false }));
  // What costs nothing and raises nothing has no second step to be held against the first.
  const isLadder = offer.costs.size > 0 || Object.keys(sheets[0]).length > 0;
  if (isLadder) await aimAgain(offer.button);
  const second = isRefused || !isLadder || !view?.onStage ? [] : (await pressAt(spot)).requests;
  const isUnasked =
    atOnce.length > 0 &&
    !isRefused &&
    offer.costs.has(standIns.gold) &&
    !offer.isShop &&
    !(view instanceof Dialog);
  const spent = [...bagBefore].filter((id) => !piecesHeld().has(id));
  // A reward that is claimed makes way for the next.
  const isPaid = offer.costs.size > 0 && !isNamed;
  return {
    path,
    faults: [
      ...broken,
      ...(isUnasked ? ['takes gold at the first tap'] : []),
      ...(isPaid ? strikesAnother(first, second, spent) : []),
    ],
    hasAsked: refusal === undefined && (!isRefused || !!offer.left),
    refusal,
    sheets: [...sheets, read()],
  };
}

/** Why nothing of a page was held to its word. */
export function silenceOf(place: Place): string {
  const view = viewOf(place);
  if (!view) return 'closes at once';
  const buttons = new Set(
    nodesIn(view)
      .filter((node) => isPushed(node) && !node.disabled && spotOf(node))
      .map(({ name }) => name),
  );
  return buttons.size ? `says nothing of ${[...buttons].join(', ')}` : 'only shows';
}

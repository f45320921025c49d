// What a page says before a press, and what there is after it.
import { Global } from '../../src/core/Global';
import { standIns } from '../../src/core/helpers/goods';
import { Dialog } from '../../src/kit/display/Dialog';
import { dialogs } from '../../src/kit/display/DialogManager';
import type { Node } from '../../src/kit/display/Node';
import { TextInput } from '../../src/kit/display/TextInput';
import { CommonModuleUI } from '../../src/ui/frame/CommonModuleUI';
import { stops } from '../tourGuide';
import { brokenLeft, isDraw, isPushed } from './beside';
import { aimAgain, turnBack, turnOver } from './choices';
import { openWindows, type Place, windowOf } from './desk';
import { kindOf, nodesIn, pathOf, spotOf } from './finger';
import type { Sheet } from './growth';
import { brokenWord, holdings, piecesHeld, say } from './holdings';
import { nextOffer, noteTried } from './nextOffer';
import { isGift, sheetBeside } from './offers';
import { wanting } from './presses';
import { pressAt, strikesAnother } from './pressThrough';
import { trail } from './randomTaps';
import { watchGains } from './received';
import { wait } from './time';

const clicked = new Set(stops.filter(({ clicks }) => clicks.length).map(({ name }) => name));
/** What the sample's clicks have brought up is what it is about. */
const viewOf = (place: Place): Node | undefined =>
  (clicked.has(place.name) && dialogs.topmost) || windowOf(place)?.getView();

/** Milliseconds until a wheel stands still. */
const LONGEST_SPIN = 5000;

let presses = 0;
/** Several windows may show one. */
const pageOf = (view: Node) => kindOf((view instanceof CommonModuleUI && view.box_ui.children[0]) || view);
const firstLooks = new Map<string, ReturnType<typeof lookAt>>();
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
  /** Which page, with the windows in which he has pressed on. */
  pages?: string[];
  /** It was asked for what the page offers, and nothing came of it: what he was told. */
  refusal?: string;
  /** What the page has said of his attributes: before, after the first press and after the second. */
  sheets?: Sheet[];
}

/** Changes with whatever raises him. */
const powerOfHis = () => Global.model.entityMgr.getMainChar()?.dataInfo?.power;

/**
 * Chooses something, and presses the next button that tells what it takes or gives, twice at the same place. Nothing when there is
 * none left.
 */
export async function keepWord(place: Place): Promise<Kept | undefined> {
  // The prompt that opens or wears by itself what he has just got would spoil the sum.
  Global.model.autoUse.appendVo = () => {};
  const view = viewOf(place);
  const name = `${place.name} ${place.page}`;
  if (!firstLooks.has(name)) firstLooks.set(name, lookAt(view));
  if (!view) return undefined;
  const page = `${name} ${await turnBack(view, name)}`;
  const comeBack = away.get(page);
  const found = await nextOffer(view, page, !!comeBack);
  if (found === 'again') return { path: 'a row', faults: [], hasAsked: false };
  away.delete(page);
  if (comeBack) return comeBack(view);
  if (!found) return turnOver(view, name) ? { path: 'a tab', faults: [], hasAsked: false } : undefined;
  const { offer, key } = found;
  const path = pathOf(offer.button);
  const spot = spotOf(offer.button)!;
  trail.push(`press ${path}`);
  wanting.itemId = wanting.tip = undefined;
  for (const field of nodesIn(view))
    if (field instanceof TextInput && !field.text) field.text = `试剑${++presses}`;
  const open = openWindows();
  const shown = pageOf(view);
  const bagBefore = piecesHeld();
  const before = holdings();
  const power = powerOfHis();
  const read = sheetBeside(offer.button, view);
  const sheets = [read()];
  const gainsSince = watchGains(offer, view);
  const { atOnce, requests: first, isNamed, through, told } = await pressAt(spot);
  if (isDraw(offer.button)) await wait(LONGEST_SPIN);
  const { itemId: lacks } = wanting;
  const tip = wanting.tip ?? 'told nothing';
  noteTried(key, lacks);
  const after = holdings();
  sheets.push(read());
  const isCounted = !!offer.left && !!view.onStage && !brokenLeft(offer.left, view, false).length;
  const isRefused =
    !isCounted &&
    power === powerOfHis() &&
    say(before) === say(after) &&
    JSON.stringify(sheets[0]) === JSON.stringify(sheets[1]);
  const isPriced = offer.costs.size > 0 || !!offer.gains;
  // Of a page that tells attributes, a button may only change his looks.
  const promises = isPriced || (Object.keys(sheets[0]).length > 0 && !!wanting.tip);
  const leads = !wanting.tip && (!view.onStage || openWindows().some((one) => !open.includes(one)));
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
  const isFair = isRefused && !isGift(offer);
  const gains = gainsSince(told);
  const words = (offer.choices ?? [offer.costs]).flatMap((costs) =>
    gains.map((given) => brokenWord({ ...offer, costs, gains: given }, before, after)),
  );
  const broken = isFair || words.some(({ length }) => !length) ? [] : words[0];
  const refusal = isFair && promises ? tip : undefined;
  const miscount = (look: Node) => (offer.left ? brokenLeft(offer.left, look, isRefused) : []);
  if (view.onStage) broken.push(...miscount(view));
  else if (offer.left) away.set(page, (look) => ({ path, faults: miscount(look), hasAsked: false }));
  // What costs nothing and raises nothing has no second step to be held against the first.
  const isLadder = offer.costs.size > 0 || Object.keys(sheets[0]).length > 0;
  if (isLadder) await aimAgain(offer.button);
  const second = isRefused || !isLadder || !view.onStage ? [] : (await pressAt(spot)).requests;
  const isUnasked =
    atOnce.length > 0 && !isRefused && offer.costs.has(standIns.gold) && !(view instanceof Dialog);
  // An offer to buy what is missing then asks the mall for its list.
  const isSecondPaid = wanting.itemId === lacks;
  const spent = [...bagBefore].filter((id) => !piecesHeld().has(id));
  // A reward that is claimed makes way for the next.
  const isPaid = offer.costs.size > 0 && !isNamed;
  const isTold = isPriced || isLadder || !!offer.left || gains.some((given) => given?.size);
  const hasAsked = refusal === undefined && (isRefused ? !!offer.left : isTold);
  return {
    path,
    faults: [
      ...broken,
      ...(isUnasked ? ['takes gold at the first tap'] : []),
      ...(isPaid && isSecondPaid ? strikesAnother(first, second, spent) : []),
    ],
    hasAsked,
    pages: [shown, ...through],
    refusal,
    sheets: [...sheets, read()],
  };
}

/** Why nothing of a page was held to its word, and which page it is: by what has shown first. */
export const silenceOf = ({ name, page }: Place) => firstLooks.get(`${name} ${page}`)!;

function lookAt(view: Node | undefined): { why: string; page?: string } {
  if (!view) return { why: 'closes at once' };
  const buttons = new Set(
    nodesIn(view)
      .filter((node) => isPushed(node) && !node.disabled && spotOf(node))
      .map(({ name }) => name),
  );
  const why = buttons.size ? `says nothing of ${[...buttons].join(', ')}` : 'only shows';
  return { why, page: pageOf(view) };
}

// What a page says before a press, and what there is after it.
import { CS2802_JinShenUpLevelSchema } from '#proto/jinshen';
import { Global } from '../../../core/Global';
import { type Goods, idOf, type Money, moneyTypes, standIns } from '../../../core/helpers/goods';
import { Button } from '../../../kit/display/Button';
import { Dialog } from '../../../kit/display/Dialog';
import { List } from '../../../kit/display/List';
import type { Node, Point } from '../../../kit/display/Node';
import { messageId } from '../../../net/messageId';
import { ClaimButton, ClaimStatus } from '../../../ui/widgets/ClaimButton';
import { CostCell } from '../../../ui/widgets/CostCell';
import { CostRow } from '../../../ui/widgets/CostRow';
import { currencyOf } from '../../../ui/widgets/currency';
import { GoodsCell, GoodsCellUI } from '../../../ui/widgets/GoodsCell';
import { Price } from '../../../ui/widgets/Price';
import { RewardRow } from '../../../ui/widgets/RewardRow';
import { aimAgain, chooseOthers } from './choices';
import { type Place, windowOf } from './desk';
import { nodesIn, pathOf, spotOf, tap } from './finger';
import { readSheet, type Sheet } from './growth';
import { deliver, holdBack, type Request } from './line';
import { isOfWindow } from './lostRequests';
import { findYes, MAIN_SKIN, tapOn, wanting } from './presses';
import { trail } from './randomTaps';
import { quiet } from './time';

/** Counts by template; amounts by the one that stands for them. */
type Counts = Map<string, number>;

/** A button, with what it takes and gives by its page's word. */
interface Offer {
  button: Node;
  costs: Counts;
  /** Nothing, when the page leaves open what it gives. */
  gains?: Counts;
  /** Of the materials beside the price it tells elsewhere. */
  isPriceOnly?: boolean;
  /** He has come to buy, and sees price and number. */
  isShop?: boolean;
}

/** Of a frame, what the clock says is in front. */
const HEAD = 13;
/** Its request tells the step as well as the thing. */
const NAMES_STEP = messageId(CS2802_JinShenUpLevelSchema);

const sum = (list: readonly (readonly [id: string, count: number])[]): Counts => {
  const counts: Counts = new Map();
  for (const [id, count] of list) counts.set(id, (counts.get(id) ?? 0) + count);
  return counts;
};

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

const countsOf = (goods: readonly Goods[]) => sum(goods.map((one) => [idOf(one), one.count] as const));
const itemsOf = (row: RewardRow) => sum(row.items.map(({ id, count }) => [id, count] as const));

/** The only rewards that stand with a claim button, and with no other. */
function rewardsBeside(claim: ClaimButton): RewardRow | undefined {
  for (let place = claim.parent; place; place = place.parent) {
    const all = nodesIn(place);
    if (all.filter((one) => one instanceof ClaimButton).length > 1) return undefined;
    const found = all.filter((one) => one instanceof RewardRow);
    if (found.length) return found.length === 1 ? found[0] : undefined;
  }
  return undefined;
}

const isPrice = (node: Node): node is Price => node instanceof Price && !!node['_amount'];
/** The parts of a cost that stand apart from their button. */
const partsIn = (node: Node) =>
  node instanceof CostRow
    ? []
    : node.children.filter((one): one is CostCell => one instanceof CostCell && one.visible);
const isCost = (node: Node) => isPrice(node) || partsIn(node).length > 0;
const isMain = (node: Node): node is Button => node instanceof Button && node.skin === MAIN_SKIN;

const middleOf = (node: Node) => node.localToGlobal(node.width / 2, node.height / 2);

function nearest<T extends Node>(node: Node, others: readonly T[]): T | undefined {
  const { x, y } = middleOf(node);
  const distanceTo = (other: Node) => Math.hypot(middleOf(other).x - x, middleOf(other).y - y);
  return others.toSorted((a, b) => distanceTo(a) - distanceTo(b))[0];
}

/** Of several in one box, each cost belongs to the button that has no other nearer. */
function buttonOf(cost: Node): Button | undefined {
  for (let place = cost.parent; place; place = place.parent) {
    const all = nodesIn(place);
    const button = nearest(cost, all.filter(isMain));
    if (button) return nearest(button, all.filter(isCost)) === cost ? button : undefined;
  }
  return undefined;
}

function pricedIn(view: Node): Offer[] {
  return nodesIn(view).flatMap((node): Offer | [] => {
    if (node instanceof CostRow)
      return { button: node.button, costs: countsOf(node['_shown'].flatMap((cell) => cell['_goods'] ?? [])) };
    if (node instanceof ClaimButton) {
      const row = node.status === ClaimStatus.CLAIMABLE && rewardsBeside(node);
      return row ? { button: node.button, costs: new Map(), gains: itemsOf(row) } : [];
    }
    if (isPrice(node) && !(node.parent instanceof GoodsCell)) {
      const button = buttonOf(node);
      const costs = sum([[node['_currency']!.id, node['_amount']!]]);
      // The card of an event's shop says price and number, too.
      const isShop = node.parent instanceof GoodsCellUI;
      return button ? { button, costs, isPriceOnly: true, isShop } : [];
    }
    const parts = partsIn(node);
    if (parts.length) {
      const button = buttonOf(node);
      return button ? { button, costs: countsOf(parts.flatMap((cell) => cell['_goods'] ?? [])) } : [];
    }
    const cost = node instanceof GoodsCell && node.dataSource?.cost;
    if (!cost || !('price' in cost)) return [];
    const costs = sum(cost.price ? [[currencyOf(cost.currency).id, cost.price]] : []);
    return { button: node.btn_buy, costs, gains: itemsOf(node.list_reward), isShop: true };
  });
}

/** What tells of attributes beside a button: its own cell of a list, or else the page. */
function sheetBeside(button: Node, view: Node): () => Sheet {
  for (let place = button; place.parent && place !== view; place = place.parent) {
    const list = place.parent.parent;
    const index = list instanceof List ? list.cells.indexOf(place) : -1;
    // The list may put another node in the place.
    if (index >= 0 && Object.keys(readSheet(place)).length)
      return () => readSheet((list as List).cells[index] ?? view);
  }
  return () => readSheet(view);
}

/** With the buttons beside which attributes stand, whatever they take. */
function offersIn(view: Node): Offer[] {
  const priced = pricedIn(view);
  const others = nodesIn(view).filter(
    (node) =>
      isMain(node) &&
      !priced.some(({ button }) => button === node) &&
      Object.keys(sheetBeside(node, view)()).length > 0,
  );
  return [...priced, ...others.map((button) => ({ button, costs: new Map(), isPriceOnly: true }))];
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
function brokenWord({ costs, gains, isPriceOnly }: Offer, before: Counts, after: Counts): string | undefined {
  const others = isPriceOnly ? [] : [...before.keys(), ...after.keys()];
  const ids = new Set([...others, ...costs.keys(), ...(gains?.keys() ?? [])]);
  const changes = new Map([...ids].map((id) => [id, (after.get(id) ?? 0) - (before.get(id) ?? 0)]));
  const isWrong = [...changes].some(([id, change]) => {
    const due = (gains?.get(id) ?? 0) - (costs.get(id) ?? 0);
    // More may come: points for what was spent, a task that this has done.
    return change < due || (change > due && due < 0 && !gains);
  });
  return isWrong
    ? `promises ${say(gains ?? new Map())} for ${say(costs)}; it was ${say(new Map([...changes].filter(([, change]) => change)))}`
    : undefined;
}

const tried = new Set<string>();

/** What became of a press. */
export interface Kept {
  path: string;
  /** The item that it has offered to buy instead. */
  lacks?: string;
  faults: string[];
  hasAsked: boolean;
  /** What the page has said of his attributes: before, after the first press and after the second. */
  sheets?: Sheet[];
}

/**
 * Chooses something, and presses the next button that tells what it takes or gives, twice at the same place. Nothing when there is
 * none left.
 */
export async function keepWord(place: Place): Promise<Kept | undefined> {
  const view = windowOf(place)?.getView();
  if (view) await chooseOthers(view);
  const keyOf = ({ button }: Offer) => `${place.name} ${place.page} ${pathOf(button)}`;
  const offers = view ? offersIn(view).filter((offer) => !offer.button.disabled && spotOf(offer.button)) : [];
  const offer = offers.find((one) => !tried.has(keyOf(one)));
  if (!offer) return undefined;
  const path = pathOf(offer.button);
  const spot = spotOf(offer.button)!;
  const key = keyOf(offer);
  trail.push(`press ${path}`);
  wanting.itemId = undefined;
  const before = holdings();
  const read = sheetBeside(offer.button, view!);
  const sheets = [read()];
  const { atOnce, requests: first } = await pressAt(spot);
  const { itemId: lacks } = wanting;
  tried.add(lacks && !tried.has(`${key} ${lacks}`) ? `${key} ${lacks}` : key);
  const after = holdings();
  const isRefused = say(before) === say(after);
  // Some pages ask all the same, and offer what is missing.
  if (!first.length || (isRefused && lacks)) return { path, lacks, faults: [], hasAsked: false };
  sheets.push(read());
  const broken = isRefused ? undefined : brokenWord(offer, before, after);
  await aimAgain(offer.button);
  const second = isRefused ? [] : (await pressAt(spot)).requests;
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
      ...(broken ? [`${path} ${broken}`] : []),
      ...(isUnasked ? [`${path} takes gold at the first tap`] : []),
      ...(strikesAnother
        ? [`${path}: the second press asks for another thing: ${asText(first[0])}, then ${asText(second[0])}`]
        : []),
    ],
    hasAsked: true,
    sheets: [...sheets, read()],
  };
}

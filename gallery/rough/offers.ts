// What a page offers: its buttons, with what they take and give by its word.
import { type Goods, idOf, TOPUP_ITEM } from '../../src/core/helpers/goods';
import { groupBy } from '../../src/core/helpers/groupBy';
import { Button } from '../../src/kit/display/Button';
import { List } from '../../src/kit/display/List';
import type { Node } from '../../src/kit/display/Node';
import { CostCell } from '../../src/ui/widgets/CostCell';
import { CostRow } from '../../src/ui/widgets/CostRow';
import { currencyOf } from '../../src/ui/widgets/currency';
import { GoodsCell } from '../../src/ui/widgets/GoodsCell';
import { Price } from '../../src/ui/widgets/Price';
import {
  buttonOf,
  claimsIn,
  countedIn,
  type Counts,
  isClaim,
  isPushed,
  itemsOf,
  type Left,
  melts,
  nearest,
  sum,
  swaps,
  tellsLater,
} from './beside';
import { nodesIn } from './finger';
import { readSheet, type Sheet } from './growth';
import { MAIN_SKIN } from './presses';
import { amountsIn, type Worded, wordedIn } from './wordedGoods';

/** A button, with what it takes and gives by its page's word. */
export interface Offer {
  button: Node;
  costs: Counts;
  /** Nothing, when the page leaves open what it gives. */
  gains?: Counts;
  /** He has chosen one of several: what each takes. */
  choices?: Counts[];
  /** Of the materials beside the price it tells elsewhere. */
  isPriceOnly?: boolean;
  /** How often he may still press it. */
  left?: Left;
  /** What it has given shows afterwards. */
  tellsLater?: boolean;
}

/** It is due to him. */
export const isGift = ({ costs, gains, isPriceOnly }: Offer) => !!gains?.size && !costs.size && !isPriceOnly;

const countsOf = (goods: readonly Goods[]) => sum(goods.map((one) => [idOf(one), one.count] as const));
const isPrice = (node: Node): node is Price => node instanceof Price && !!node['_amount'];
/** The parts of a cost that stand apart from their button. */
const partsIn = (node: Node) =>
  node instanceof CostRow
    ? []
    : node.children.filter((one): one is CostCell => one instanceof CostCell && one.visible);
const isCost = (node: Node) => isPrice(node) || partsIn(node).length > 0;
const isMain = (node: Node): node is Button => node instanceof Button && node.skin === MAIN_SKIN;

/** It leads on beside what the page is for. */
const isSide = (node: Node) => node instanceof Button && node.skin === 'Common/btn_blue.png';

const buttonOfCost = (cost: Node) => buttonOf(cost, isPushed, isCost);

function pricedIn(view: Node): Offer[] {
  return nodesIn(view).flatMap((node): Offer | [] => {
    if (node instanceof CostRow)
      return { button: node.button, costs: countsOf(node['_shown'].flatMap((cell) => cell['_goods'] ?? [])) };
    if (isPrice(node)) {
      const button = buttonOfCost(node);
      const costs = sum([[node['_currency']!.id, node['_amount']!]]);
      return button ? { button, costs, isPriceOnly: true } : [];
    }
    const parts = partsIn(node);
    if (parts.length) {
      const button = buttonOfCost(node);
      return button ? { button, costs: countsOf(parts.flatMap((cell) => cell['_goods'] ?? [])) } : [];
    }
    const cost = node instanceof GoodsCell && node.dataSource?.cost;
    if (!cost || !('price' in cost)) return [];
    const costs = sum(cost.price ? [[currencyOf(cost.currency).id, cost.price]] : []);
    return { button: node.btn_buy, costs, gains: itemsOf(node.list_reward) };
  });
}

/** What tells of attributes beside a button: its own cell of a list, or else the page. */
export function sheetBeside(button: Node, view: Node): () => Sheet {
  for (let place = button; place.parent && place !== view; place = place.parent) {
    const list = place.parent.parent;
    const index = list instanceof List ? list.cells.indexOf(place) : -1;
    // The list may put another node in the place.
    if (index >= 0 && Object.keys(readSheet(place)).length)
      return () => readSheet((list as List).cells[index] ?? view);
  }
  return () => readSheet(view);
}

/** What stands in words belongs to the nearest button of the smallest box that has any. */
const byButton = (worded: readonly Worded[]) =>
  groupBy(worded, ({ node }) => {
    let buttons: Node[] = [];
    for (let place = node.parent; place && !buttons.length; place = place.parent)
      buttons = nodesIn(place).filter((one) => isPushed(one) && !one.disabled);
    const foremost = buttons.filter((button) => !isSide(button));
    return nearest(node, foremost.length ? foremost : buttons);
  });

const totalOf = (parts: readonly Worded[]) => sum(parts.map(({ id, count }) => [id, count] as const));

const nodesOf = (parts: readonly Worded[], id: string) =>
  parts.filter((part) => part.id === id).map(({ node }) => node);

type Add = (button: Node, more: Partial<Offer>) => void;

/** What pages say in words, or show as rewards. */
function addTold(view: Node, offers: ReadonlyMap<Node, Offer>, add: Add) {
  const captions = new Map(
    nodesIn(view)
      .filter((node) => isPushed(node) && !node.disabled)
      .map((button) => [button, amountsIn(button instanceof Button ? button.label : '')]),
  );
  const tellsPrice = (button: Node) => !!captions.get(button)?.size;
  const isPaid = (button: Node) => !!offers.get(button)?.costs.size;
  const worded = wordedIn(view);
  for (const [button, costs] of captions) if (costs.size && !isPaid(button)) add(button, { costs });
  for (const [button, parts] of byButton(worded.costs)) {
    if (!button || isPaid(button)) continue;
    const isChoice = new Set(parts.map(({ id }) => id)).size < parts.length;
    const choices = isChoice ? parts.map((part) => totalOf([part])) : undefined;
    add(button, { costs: choices?.[0] ?? totalOf(parts), choices });
  }
  for (const [button, parts] of byButton(worded.gains)) if (button) add(button, { gains: totalOf(parts) });
  for (const { button, gains, isChoice } of claimsIn(view, (node) => isClaim(node) || tellsPrice(node)))
    if (!isPaid(button) || tellsPrice(button))
      add(button, { gains, isPriceOnly: isChoice || melts(button) || swaps(button) });
  for (const [button, parts] of byButton(worded.amounts)) {
    if (!button || swaps(button)) continue;
    // Of two amounts of one thing, the other tells of something else.
    const goods = totalOf(parts.filter(({ node, id }) => nearest(button, nodesOf(parts, id)) === node));
    // Beside a button that takes nothing, or tells its price, stands what it gives.
    if (isClaim(button) || tellsPrice(button))
      add(button, { gains: new Map([...goods, ...(offers.get(button)?.gains ?? [])]) });
    else if (goods.has(TOPUP_ITEM) && !isPaid(button)) add(button, { costs: goods });
  }
}

/** With the buttons beside which rewards, attributes or a number of times stand, whatever they take. */
export function offersIn(view: Node): Offer[] {
  const offers = new Map<Node, Offer>();
  for (const offer of pricedIn(view)) if (!offers.has(offer.button)) offers.set(offer.button, offer);
  const add: Add = (button, more) =>
    offers.set(button, { button, costs: new Map(), isPriceOnly: true, ...offers.get(button), ...more });
  addTold(view, offers, add);
  for (const node of nodesIn(view))
    if (isMain(node) && Object.keys(sheetBeside(node, view)()).length) add(node, {});
  for (const { button, left } of countedIn(view)) add(button, { left });
  // Of a claim with several rows, the page's marks tell which it was.
  for (const node of nodesIn(view))
    if (tellsLater(node) || (isClaim(node) && !offers.has(node))) add(node, { tellsLater: true });
  return [...offers.values()];
}

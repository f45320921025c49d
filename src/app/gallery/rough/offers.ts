// What a page offers: its buttons, with what they take and give by its word.
import { type Goods, idOf } from '../../../core/helpers/goods';
import { Button } from '../../../kit/display/Button';
import { List } from '../../../kit/display/List';
import type { Node } from '../../../kit/display/Node';
import { CostCell } from '../../../ui/widgets/CostCell';
import { CostRow } from '../../../ui/widgets/CostRow';
import { currencyOf } from '../../../ui/widgets/currency';
import { GoodsCell, GoodsCellUI } from '../../../ui/widgets/GoodsCell';
import { Price } from '../../../ui/widgets/Price';
import { buttonOf, claimsIn, countedIn, type Counts, itemsOf, type Left, sum } from './beside';
import { nodesIn } from './finger';
import { readSheet, type Sheet } from './growth';
import { MAIN_SKIN } from './presses';

/** A button, with what it takes and gives by its page's word. */
export interface Offer {
  button: Node;
  costs: Counts;
  /** Nothing, when the page leaves open what it gives. */
  gains?: Counts;
  /** Of the materials beside the price it tells elsewhere. */
  isPriceOnly?: boolean;
  /** He has come to buy, and sees price and number. */
  isShop?: boolean;
  /** How often he may still press it. */
  left?: Left;
}

const countsOf = (goods: readonly Goods[]) => sum(goods.map((one) => [idOf(one), one.count] as const));
const isPrice = (node: Node): node is Price => node instanceof Price && !!node['_amount'];
/** The parts of a cost that stand apart from their button. */
const partsIn = (node: Node) =>
  node instanceof CostRow
    ? []
    : node.children.filter((one): one is CostCell => one instanceof CostCell && one.visible);
const isCost = (node: Node) => isPrice(node) || partsIn(node).length > 0;
const isMain = (node: Node): node is Button => node instanceof Button && node.skin === MAIN_SKIN;

const buttonOfCost = (cost: Node) => buttonOf(cost, isMain, isCost);

function pricedIn(view: Node): Offer[] {
  return nodesIn(view).flatMap((node): Offer | [] => {
    if (node instanceof CostRow)
      return { button: node.button, costs: countsOf(node['_shown'].flatMap((cell) => cell['_goods'] ?? [])) };
    if (isPrice(node) && !(node.parent instanceof GoodsCell)) {
      const button = buttonOfCost(node);
      const costs = sum([[node['_currency']!.id, node['_amount']!]]);
      // The card of an event's shop says price and number, too.
      const isShop = node.parent instanceof GoodsCellUI;
      return button ? { button, costs, isPriceOnly: true, isShop } : [];
    }
    const parts = partsIn(node);
    if (parts.length) {
      const button = buttonOfCost(node);
      return button ? { button, costs: countsOf(parts.flatMap((cell) => cell['_goods'] ?? [])) } : [];
    }
    const cost = node instanceof GoodsCell && node.dataSource?.cost;
    if (!cost || !('price' in cost)) return [];
    const costs = sum(cost.price ? [[currencyOf(cost.currency).id, cost.price]] : []);
    return { button: node.btn_buy, costs, gains: itemsOf(node.list_reward), isShop: true };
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

/** With the buttons beside which rewards, attributes or a number of times stand, whatever they take. */
export function offersIn(view: Node): Offer[] {
  const offers = new Map<Node, Offer>();
  for (const offer of pricedIn(view)) if (!offers.has(offer.button)) offers.set(offer.button, offer);
  const add = (button: Node, more: Partial<Offer>) =>
    offers.set(button, { button, costs: new Map(), isPriceOnly: true, ...offers.get(button), ...more });
  for (const { button, gains } of claimsIn(view))
    if (!offers.has(button)) add(button, { gains, isPriceOnly: false });
  for (const node of nodesIn(view))
    if (isMain(node) && Object.keys(sheetBeside(node, view)()).length) add(node, {});
  for (const { button, left } of countedIn(view)) add(button, { left });
  return [...offers.values()];
}

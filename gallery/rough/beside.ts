// What stands beside a button without being its price: what it gives, and how often it may still be pressed.
import { Button } from '../../src/kit/display/Button';
import { Label } from '../../src/kit/display/Label';
import { List } from '../../src/kit/display/List';
import type { Node, Point } from '../../src/kit/display/Node';
import { RichText } from '../../src/kit/display/RichText';
import { TextInput } from '../../src/kit/display/TextInput';
import { PropsView } from '../../src/ui/cells/PropsView';
import { ClaimButton, ClaimStatus } from '../../src/ui/widgets/ClaimButton';
import { RewardRow } from '../../src/ui/widgets/RewardRow';
import { isToChoose } from './choices';
import { ancestry, isTab, nodesIn } from './finger';

/** Counts by template; amounts by the one that stands for them. */
export type Counts = Map<string, number>;

/** On a button, but for the bosses' tabs; the names of pictures of such words, too. */
const CLAIM = /(?<!首)领|lingqu|btnFont_lq|膜拜/;
/** What that brings stands in its own row; elsewhere it stands for one floor, or for what it has brought. */
const SWEEP = /扫 ?荡/;
/** They give for what he has chosen, or for points that are no money: that needn't stand there as a price. */
const MELT = /回 ?收|分 ?解|DiamondResoure/;
const SWAP = /兑 ?换/;
/** More than stands beside it. */
const CLAIM_ALL = /其余|一键|全部/;
/** The ways out, and those that lead to where it is done. */
const LEAVING = /^(取 ?消|否|前 ?往)$/;
/** A wheel's hub, and a card that hides a prize. */
const DRAW = /\/(hub|card02)\.png$/;
const PUSHED = /^(Common|ButtonTitle)\/btn_(red|blue|yellow|huangse)/;
const LEFT = /剩|次数|还可|免费刷新/;
const LEFT_NAMES = /^lb_(limit|left|remaind_num)/;
/** A time, or what a task brings. */
const NO_COUNT = /天|:\d|\+/;
/** Pixels by which a text may move as its number changes. */
const SLANT = 6;

export const sum = (list: readonly (readonly [id: string, count: number])[]): Counts => {
  const counts: Counts = new Map();
  for (const [id, count] of list) counts.set(id, (counts.get(id) ?? 0) + count);
  return counts;
};

export const itemsOf = (row: RewardRow) => sum(row.items.map(({ id, count }) => [id, count] as const));

function textOf(node: Node): string {
  if (node instanceof RichText) return node.html.replace(/<[^>]*>/g, '');
  return node instanceof Label ? node.text : '';
}
const wordsOn = (node: Node) =>
  nodesIn(node)
    .map((one) => textOf(one) + ('skin' in one ? String(one.skin) : ''))
    .join('');

export const middleOf = (node: Node) => node.localToGlobal(node.width / 2, node.height / 2);

export function nearest<T extends Node>(node: Node, others: readonly T[]): T | undefined {
  const { x, y } = middleOf(node);
  const distanceTo = (other: Node) => Math.hypot(middleOf(other).x - x, middleOf(other).y - y);
  return others.toSorted((a, b) => distanceTo(a) - distanceTo(b))[0];
}

/** Of several in one box, each such node belongs to the button that has no other nearer. */
export function buttonOf(
  node: Node,
  isButton: (node: Node) => boolean,
  isSuch: (node: Node) => boolean,
  isBorder?: (node: Node) => boolean,
): Node | undefined {
  for (let place = node.parent; place && !isBorder?.(place); place = place.parent) {
    const all = nodesIn(place);
    const button = nearest(node, all.filter(isButton));
    if (button) return nearest(button, all.filter(isSuch)) === node ? button : undefined;
  }
  return undefined;
}

const isInRow = (node: Node) => ancestry(node).some(({ parent }) => parent?.parent instanceof List);

/** What it has given is told afterwards. */
export function tellsLater(node: Node): boolean {
  if (!isPushed(node) || node.disabled) return false;
  const words = wordsOn(node);
  return (
    isDraw(node) || (CLAIM.test(words) && CLAIM_ALL.test(words)) || (SWEEP.test(words) && !isInRow(node))
  );
}

/** It gives what he has earned. */
export function isClaim(node: Node): boolean {
  if (!(node instanceof Button) || node.disabled || isTab(node)) return false;
  const words = wordsOn(node);
  if (!CLAIM.test(words) && !melts(node) && !swaps(node) && !(SWEEP.test(words) && isInRow(node)))
    return false;
  if (CLAIM_ALL.test(words)) return false;
  return !(node.parent instanceof ClaimButton) || node.parent.status === ClaimStatus.CLAIMABLE;
}

export const melts = (button: Node) => isPushed(button) && MELT.test(wordsOn(button));
export const swaps = (button: Node) => isPushed(button) && SWAP.test(wordsOn(button));

interface Claimed {
  gains: Counts;
  /** He has picked one of several, which may use up what he has opened. */
  isChoice?: boolean;
}

/** What he holds already is none. */
const isPreview = (node: Node) =>
  node instanceof PropsView &&
  !!node.template &&
  !(node.dataSource && 'realId' in node.dataSource && node.dataSource.realId);
export const inCells = (node: Node) => {
  const cells = nodesIn(node).filter(isPreview) as PropsView[];
  return sum(cells.map((cell) => [cell.template!.id, cell.num || 1] as const));
};

/** What is bought only makes them due. */
const DUE = /可领/;

/** The only rewards that stand with such a button, and with no other. */
function rewardsBeside(claim: Node, isSuch: (node: Node) => boolean): Claimed | undefined {
  // What a row of a list gives stands in that row.
  for (let place = claim.parent; place && !(place.parent instanceof List); place = place.parent) {
    const all = nodesIn(place);
    if (all.filter(isSuch).length > 1) return undefined;
    // Of a whole bag it tells nothing.
    if (melts(claim) && all.filter(isPushed).length > 1) return undefined;
    const rows = all.filter((one) => one instanceof RewardRow);
    // Beside what is for sale, a row deeper down is another's, such as the daily gift of a card.
    const isOwn = rows.length === 1 && (isClaim(claim) || rows[0].parent === place);
    const isDue = !isClaim(claim) && DUE.test(wordsOn(place));
    if (rows.length) return isOwn && !isDue ? { gains: itemsOf(rows[0]) } : undefined;
    const choice = all.find((one): one is List => one instanceof List && isToChoose(one));
    const chosen = choice?.getCell(choice.selectedIndex);
    if (choice) return chosen && { gains: inCells(chosen), isChoice: true };
    const gains = inCells(place);
    if (gains.size) return { gains };
  }
  return undefined;
}

/** The buttons that give something, with what they say they give. */
export const claimsIn = (view: Node, isSuch: (node: Node) => boolean) =>
  nodesIn(view)
    .filter(isSuch)
    .flatMap((button) => {
      const claimed = rewardsBeside(button, isSuch);
      return claimed?.gains.size ? [{ button, ...claimed }] : [];
    });

/** It tells how many are left, or how often a thing may still be done. */
function isLeft(node: Node): boolean {
  const text = textOf(node);
  return /\d/.test(text) && !NO_COUNT.test(text) && (LEFT.test(text) || LEFT_NAMES.test(node.name));
}

/** Luck decides what it gives. */
export const isDraw = (node: Node) => 'skin' in node && DRAW.test(String(node.skin));

export const isPushed = (node: Node) =>
  (node instanceof Button && PUSHED.test(node.skin) && !LEAVING.test(node.label)) || isDraw(node);

/** How often a button may still be pressed, or how many are left. */
export interface Left {
  count: number;
  /** Where it stands: the page may put another node there. */
  at: Point;
  /** For how many a press counts: by its own words, or by the number that is to be bought. */
  times: number;
  /** What its row shows, which a press may sort to another place. */
  record?: { list: List; value: unknown };
}

function recordOf(node: Node): Left['record'] {
  const row = ancestry(node).find(({ parent }) => parent?.parent instanceof List);
  const value = row && 'dataSource' in row ? row.dataSource : undefined;
  return value === undefined ? undefined : { list: row!.parent!.parent as List, value };
}

const readCount = (node: Node) => Number(/\d+/.exec(textOf(node))![0]);

function timesOf(button: Node, view: Node): number {
  const asked = nodesIn(view).filter((node) => node instanceof TextInput && node.name === 'lb_value');
  const told = asked.length === 1 ? (asked[0] as TextInput).text : /(\d+)次/.exec(wordsOn(button))?.[1];
  return Number(told ?? 1);
}

export const countedIn = (view: Node) => {
  const draw = nodesIn(view).find(isDraw);
  return nodesIn(view)
    .filter(isLeft)
    .flatMap((node) => {
      const button = draw ?? buttonOf(node, isPushed, isLeft, (place) => place instanceof List);
      if (!button) return [];
      const count = readCount(node);
      // One sweep takes all that are left.
      const times = SWEEP.test(wordsOn(button)) ? count : timesOf(button, view);
      return [{ button, left: { count, at: middleOf(node), times, record: recordOf(node) } }];
    });
};

/** What is wrong with the number after a press; nothing when it has gone. What leads to a fight may count only what he wins. */
export function brokenLeft({ count, at, times, record }: Left, view: Node, mayStay: boolean): string[] {
  const isThere = (node: Node) => {
    const { x, y } = middleOf(node);
    return Math.abs(x - at.x) < SLANT && Math.abs(y - at.y) < SLANT;
  };
  const isListed = !!record?.list.array.includes(record.value);
  const isIt = (node: Node) => (isListed ? recordOf(node)?.value === record!.value : isThere(node));
  const found = nodesIn(view).find((node) => isLeft(node) && isIt(node));
  const now = found && readCount(found);
  if (now === undefined || now === count - times || (mayStay && now === count)) return [];
  return [`counts for ${times} of ${count}, but leaves ${now}`];
}

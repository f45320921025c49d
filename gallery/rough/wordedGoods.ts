// Goods that a page tells in words, not by a widget: "魔纹钥匙0/1", "30充值券 购买", "每次消耗2000铜钱".
import { Global } from '../../src/core/Global';
import { type Money, moneyTypes, standIns, TOPUP_ITEM } from '../../src/core/helpers/goods';
import { groupBy } from '../../src/core/helpers/groupBy';
import { Button } from '../../src/kit/display/Button';
import { Image } from '../../src/kit/display/Image';
import type { Node } from '../../src/kit/display/Node';
import { PropsView } from '../../src/ui/cells/PropsView';
import { currencyOf } from '../../src/ui/widgets/currency';
import { Price } from '../../src/ui/widgets/Price';
import { type Counts, sum } from './beside';
import { nodesIn } from './finger';
import { type Text, textsOf } from './growth';

/** Behind a name or a picture: what he holds, and what it takes. Both may be texts of their own. */
const HELD_AND_NEEDED = /^(\D*?)(?:[\d.]+[万亿]?)?\/(\d+)$/;
const AMOUNTS = /(\d+)[个颗枚张块]?([^\s\d，。！？：、（）]+)/g;
const ONE_AMOUNT = /^(\d+)([^\s\d]*)$/;
/** In a sentence. What follows is another way to pay. */
const SPENT = /(?<!每)(?:花费|消耗|需要)(\d+\D+)/;
const GIVEN = /可兑(\d+\D+)/;
/** Before a name, or alone before a picture. */
const FEE = /^(?:改名)?(?:花费|消耗|需要|投资)/;
/** Pixels by which parts of one line may stand higher or lower. */
const SLANT = 12;

/** Bound or not: pages call both the same. */
export const COINS = 'coins';

const marks = new Map<string, string[]>();

/** By name and by picture, the templates that have it. Several may share one. */
function templates() {
  if (marks.size) return marks;
  const { itemVos, equipVos } = Global.model.props;
  const add = (mark: string, id: string) => marks.set(mark, [...(marks.get(mark) ?? []), id]);
  for (const of of Object.values(moneyTypes) as Money[])
    if (of !== 'money' && of !== 'bindMoney') add(currencyOf(standIns[of]).icon, standIns[of]);
  const [unbound, bound] = [currencyOf(standIns.money), currencyOf(standIns.bindMoney)];
  for (const mark of [unbound.icon, bound.icon, unbound.name]) add(mark, COINS);
  for (const { id, name, icon } of [...Object.values(itemVos), ...Object.values(equipVos)]) {
    add(name, id);
    add(Global.iconPath + icon, id);
  }
  return marks;
}

/** Of several, one that he has. */
function idOf(mark = ''): string | undefined {
  const { props } = Global.model;
  const name = mark.replace(FEE, '');
  const ids = templates().get(name);
  if (ids || name.length < 2) return ids?.find((id) => props.getPropCount(id)) ?? ids?.[0];
  // "骰子" is the one that he has.
  return props.bagItems.find(({ id }) => props.getItemNameById(id).endsWith(name))?.id;
}

/** All that a text puts a number before: "花费10元宝". Further words may follow the name. */
export const amountsIn = (text: string): Counts =>
  sum(
    [...text.matchAll(AMOUNTS)].flatMap(([, count, words]) => {
      const ids = Array.from(words, (_, i) => idOf(words.slice(0, words.length - i)));
      const id = ids.find((one) => !!one);
      return id ? [[id, Number(count)] as const] : [];
    }),
  );

/** Those are read by themselves. */
const isPartOfWidget = ({ parent }: Node) =>
  [Price, PropsView, Button].some((widget) => parent instanceof widget);

/** A line whole, whatever colours it has. */
const linesOf = (node: Node): Text[] =>
  [...groupBy(textsOf(node), ({ y }) => Math.round(y))].map(([, pieces]) => ({
    ...pieces[0],
    text: pieces.map(({ text }) => text).join(''),
  }));

/** It is just what he has. */
function isPurse(id: string, count: number): boolean {
  const purses = id === COINS ? [standIns.money, standIns.bindMoney] : [id];
  return purses.some((purse) => currencyOf(purse).held === count);
}

export interface Worded {
  node: Node;
  id: string;
  count: number;
}

/** What a page says it takes and gives, and what else it puts a number to. */
export function wordedIn(view: Node): Record<'costs' | 'gains' | 'amounts', Worded[]> {
  const nodes = nodesIn(view).filter((node) => !isPartOfWidget(node));
  const texts = nodes.flatMap((node) => linesOf(node).map((text) => ({ ...text, node })));
  const icons = nodes
    .filter((node) => node instanceof Image && templates().has(node.skin))
    .map((node) => ({ ...node.localToGlobal(0, node.height / 2), text: (node as Image).skin }));
  /** Of the same line, the nearest first. */
  const before = ({ x, y }: Text) =>
    [...texts, ...icons]
      .filter((one) => one.x < x && Math.abs(one.y - y) < SLANT)
      .toSorted((a, b) => b.x - a.x)
      .map(({ text }) => text);
  const inSentences = (verb: RegExp) =>
    nodes.flatMap((node) => {
      const words = textsOf(node).map(({ text }) => text);
      return Array.from(amountsIn(verb.exec(words.join(''))?.[1] ?? ''), ([id, count]) => ({
        node,
        id,
        count,
      }));
    });
  const costs: Worded[] = inSentences(SPENT);
  const amounts: Worded[] = [];
  for (const text of texts) {
    const { node } = text;
    const [, name, needed] = HELD_AND_NEEDED.exec(text.text) ?? [];
    const [, count, unit] = ONE_AMOUNT.exec(text.text) ?? [];
    if (!needed && !count) continue;
    const [mark, caption = ''] = before(text).filter((one) => !/^\d+$/.test(one));
    const id = idOf(name || unit || mark);
    if (id && !needed && isPurse(id, Number(count))) continue;
    const isPaid = needed || FEE.test(caption);
    // "累计消费100元宝" is no price, and "累计充值18充值券" no gift.
    if (!id || mark?.startsWith('累计') || (unit && mark && id !== TOPUP_ITEM)) continue;
    (isPaid ? costs : amounts).push({ node, id, count: Number(needed || count) });
  }
  return { costs, gains: inSentences(GIVEN), amounts };
}

// What a page says of attributes and power, and how both have grown.
import { type Attribute, AttributeModel } from '../../src/core/attributes/AttributeModel';
import { FontClip } from '../../src/kit/display/FontClip';
import type { Node, Point } from '../../src/kit/display/Node';
import { RichText } from '../../src/kit/display/RichText';
import { attributeLines } from '../../src/ui/widgets/attributeLines';
import { nodesIn } from './finger';

/** By the name of an attribute, what stands behind it: the value now, and then that of the next level or "+12". */
export type Sheet = Record<string, string[]>;

const POWER = '战力';
const POWER_DIGITS = 'fc_1';
const VALUE = /^\+?[\d.]+%?(-[\d.]+%?)?$/;
/** Pixels by which texts of one line may stand higher or lower. */
const SLANT = 6;

export interface Text extends Point {
  text: string;
}

/** Each with the middle of its left edge on the stage. */
export function textsOf(node: Node): Text[] {
  const texts: Text[] = [];
  const add = (text: string, x: number, y: number) =>
    texts.push({ text: text.replace(/[\s：:]/g, ''), ...node.localToGlobal(x, y) });
  // It is laid out when somebody asks for its size.
  if (node instanceof RichText && node.textWidth)
    node['eachPiece'](({ text }, x, y, { height }) => add(text, x, y + height / 2));
  else if ('text' in node) add(String(node.text), 0, node.height / 2);
  return texts.filter(({ text }) => text);
}

export function readSheet(view: Node): Sheet {
  const nodes = nodesIn(view);
  const names = new Set(Object.values(AttributeModel.instance.attInfo).map(({ attName }) => attName));
  const texts = nodes.flatMap(textsOf).sort((a, b) => a.x - b.x);
  const lines: Record<string, { values: string[]; y: number }[]> = {};
  for (const { text: name, x, y } of texts.filter(({ text }) => names.has(text))) {
    const behind = texts.filter((one) => one.x > x && Math.abs(one.y - y) < SLANT).map(({ text }) => text);
    const end = behind.findIndex((text) => names.has(text));
    const values = behind.slice(0, end < 0 ? undefined : end).filter((text) => VALUE.test(text));
    if (values.length) (lines[name] ??= []).push({ values, y });
  }
  const sheet: Sheet = {};
  for (const [name, [line, next, another]] of Object.entries(lines)) {
    // Several lines are of several things, but for two side by side: what he has, and the same at the next level.
    const isPair = next && !another && Math.abs(next.y - line.y) < SLANT;
    if (!next || isPair) sheet[name] = [...line.values, ...(next?.values ?? [])];
  }
  const powers = nodes.filter((node) => node instanceof FontClip && node.name === POWER_DIGITS) as FontClip[];
  if (powers.length === 1) sheet[POWER] = [powers[0].value];
  return sheet;
}

const numbersOf = (text = '') => (text.match(/[\d.]+/g) ?? []).map(Number);
/** Of the last digit that is written: each value may be rounded. */
const unitOf = (text: string) => 10 ** -(/\.(\d+)/.exec(text)?.[1].length ?? 0);

/**
 * Where he has grown otherwise than his page says: before, after the first press and after the second. More may come of what the
 * press has brought about elsewhere; but then attributes grow that the page doesn't name.
 */
export function brokenGrowth([before, then, after]: Sheet[], gains: Attribute[], power: number): string[] {
  const real = new Map(attributeLines(gains).map(({ name, now }) => [name, numbersOf(now)]));
  const isAlone = [...real.keys()].every((name) => name in before);
  if (POWER in before) real.set(POWER, [power]);
  return Object.entries(before).flatMap(([name, [now, next]]) => {
    if (before[name].length > 2) return [];
    const unit = 2 * unitOf(now);
    const differ = (a: number[], b: number[]) => a.some((value, i) => Math.abs(value - (b[i] ?? 0)) > unit);
    const [start, thereafter, end] = [now, then[name]?.[0], after[name]?.[0]].map(numbersOf);
    if (!end.length) return [];
    const step = numbersOf(next);
    const promised = next?.startsWith('+') ? start.map((value, i) => value + step[i]) : step;
    const isBroken = !!next && differ(thereafter, start) && differ(thereafter, promised);
    const grown = real.get(name) ?? start.map(() => 0);
    // What is only listed is what he gets by the press, or once he owns it. It may stand there before he does.
    const stays = !next && !differ(start, thereafter);
    const isGiven = (!next && !differ(start, grown)) || (stays && !differ(end, grown));
    const isListed = stays && name !== POWER && !differ(start, end);
    const isSpared = isListed && !differ(grown, [0, 0]);
    const rise = end.map((value, i) => value - start[i]);
    const shown = isGiven || isSpared ? grown : isListed ? end : rise;
    const isWrong = shown.some((value, i) => grown[i] < value - unit || (isAlone && grown[i] > value + unit));
    return [
      ...(isBroken ? [`${name} ${now} was to become ${next}, and is ${then[name]?.[0]}`] : []),
      ...(isWrong
        ? [`${name} grows by ${shown.join('-')} on the page, and by ${grown.join('-')} in truth`]
        : []),
    ];
  });
}

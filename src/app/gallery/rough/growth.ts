// What a page says of attributes and power, and how both have grown.
import { type Attribute, AttributeModel } from '../../../core/attributes/AttributeModel';
import { FontClip } from '../../../kit/display/FontClip';
import type { Node } from '../../../kit/display/Node';
import { attributeLines } from '../../../ui/widgets/attributeLines';

/** By the name of an attribute, what stands behind it: the value now, and then that of the next level or "+12". */
export type Sheet = Record<string, string[]>;

const POWER = '战斗力';
const POWER_DIGITS = 'fc_1';
const VALUE = /^\+?[\d.]+%?(-[\d.]+%?)?$/;
/** Pixels by which texts of one line may stand higher or lower. */
const SLANT = 6;

const shownIn = (node: Node): Node[] => (node.visible ? [node, ...node.children.flatMap(shownIn)] : []);

export function readSheet(view: Node): Sheet {
  const nodes = shownIn(view);
  const names = new Set(Object.values(AttributeModel.instance.attInfo).map(({ attName }) => attName));
  const texts = nodes
    .flatMap((node) => {
      const text = 'text' in node ? String(node.text).replace(/[\s：:]/g, '') : '';
      return text ? [{ text, ...node.localToGlobal(0, node.height / 2) }] : [];
    })
    .sort((a, b) => a.x - b.x);
  const lines: Record<string, string[][]> = {};
  for (const { text: name, x, y } of texts.filter(({ text }) => names.has(text))) {
    const behind = texts.filter((one) => one.x > x && Math.abs(one.y - y) < SLANT).map(({ text }) => text);
    const end = behind.findIndex((text) => names.has(text));
    const values = behind.slice(0, end < 0 ? undefined : end).filter((text) => VALUE.test(text));
    if (values.length) (lines[name] ??= []).push(values);
  }
  // Several lines are of several things.
  const sheet = Object.fromEntries(
    Object.entries(lines).flatMap(([name, [line, another]]) => (another ? [] : [[name, line]])),
  );
  const powers = nodes.filter((node) => node instanceof FontClip && node.name === POWER_DIGITS) as FontClip[];
  if (powers.length === 1) sheet[POWER] = [powers[0].value];
  return sheet;
}

export const hasPreview = (sheet: Sheet) => Object.values(sheet).some(({ length }) => length === 2);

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
    // What is only listed is what he gets once he owns it.
    const isListed = !next && !differ(start, end) && name !== POWER;
    const shown = isListed
      ? differ(grown, [0, 0])
        ? start
        : grown
      : end.map((value, i) => value - start[i]);
    const isWrong = shown.some((value, i) => grown[i] < value - unit || (isAlone && grown[i] > value + unit));
    return [
      ...(isBroken ? [`${name} ${now} was to become ${next}, and is ${then[name]?.[0]}`] : []),
      ...(isWrong
        ? [`${name} grows by ${shown.join('-')} on the page, and by ${grown.join('-')} in truth`]
        : []),
    ];
  });
}

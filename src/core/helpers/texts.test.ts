/*
 * Pins down what the text and number helpers, the rich text they write and the language table give
 * for chosen inputs. The texts and models set up first serve all tests; the gold test later
 * replaces the charge ratio. Markup is judged by what `parseMarkup` reads from it, not by its
 * exact characters, except in the `formatHtml` rows.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { parseMarkup } from '../../kit/text/parseMarkup';
import { AttInfoVo, AttributeModel } from '../attributes/AttributeModel';
import { PropertyType } from '../attributes/PropertyType';
import { Lang } from '../Lang';
import { formatPropertysHtml } from '../spare/attributeTexts';
import { NumberUtils } from '../spare/NumberUtils';
import { StringUtils } from '../spare/StringUtils';
import { StringUtils2 } from '../spare/StringUtils2';
import { giveModels, tableOf } from '../testModels';

beforeAll(() => {
  // The digits stand at their own index, and the units at their power of ten, which is why that
  // list begins with an empty entry.
  Lang.all = {
    3331: '万',
    3527: '亿',
    3421: '元',
    3108: '零,一,二,三,四,五,六,七,八,九',
    3571: ',十,百,千,万',
    1055: '铜钱',
    9: '{name}获得{item}，花费{money}',
  };
  // The two names differ, to show which one is taken: `getItemInfo` gives the plain name,
  // `Lang.get` the coloured one.
  giveModels({ user: { chargeRatio: 10 }, props: { itemVos: { I1: { name: '剑', colorName: '<剑>' } } } });
});

// The rows sit on the borders. `formatWanStr` still leaves 10000 as it is and shortens from 10001,
// while `formatLongNum` shortens 10000 already and changes to 亿 only at 1e9. Digits are cut, not
// rounded: 19999 with one decimal is 1.9万. `fillStr` keeps the last digits that fit, so 123 in two
// places is 23. For `formatHtml` a missing size means 16, but an empty one leaves the size out.
test.each([
  ['formatWanStr', [10000], '10000'],
  ['formatWanStr', [10001], '1万'],
  ['formatWanStr', [15000, 1], '1.5万'],
  ['formatWanStr1', [20000, 1], '2万'],
  ['formatWanStr1', [19999, 1], '1.9万'],
  ['formatWanStr1', [15000, 1], '1.5万'],
  ['formatLongNum', [9999], '9999'],
  ['formatLongNum', [10_000], '1万'],
  ['formatLongNum', [1e9 - 1], '99999万'],
  ['formatLongNum', [1e9], '10亿'],
  ['formatLongNum', [1e12 - 1], '9999亿'],
  ['formatLongNum', [1e12], '1万亿'],
  ['formatLongNum', [1234567890, 2], '12.00亿'],
  ['convertNumToCHN', [0], '零'],
  ['convertNumToCHN', [1005], '一千零五'],
  ['convertNumToCHN', [20], '二十'],
  ['convertNumToCHN', [115], '一百十五'],
  ['convertNumToCHN', [99_999], '九万九千九百九十九'],
  ['convertNumToCHN', [100_000], undefined],
  ['fillStr', ['7', '00'], '07'],
  ['fillStr', [123, '00'], '23'],
  ['fillStrBylen', [7, 3], '007'],
  ['formatHtml', ['a', '#fff', 12], "<span style='color:#fff; font-size:12;'>a</span>"],
  ['formatHtml', ['a'], "<span style=' font-size:16;'>a</span>"],
  ['formatHtml', ['a', '#fff', ''], "<span style='color:#fff;'>a</span>"],
  ['replace', ['{1}{0}{2}', 'a', 'b'], 'ba{2}'],
  ['replace', ['{1}{0}', ['a', 'b']], 'ba'],
  ['getItemInfo', [['I1', 3]], '剑*3'],
] as [keyof typeof StringUtils, unknown[], string | undefined][])('%s of %j is %s', (name, args, result) => {
  expect((StringUtils[name] as (...args: unknown[]) => unknown)(...args)).toBe(result);
});

test('empty texts, widths and random digits', () => {
  expect([StringUtils2.strToArr(''), StringUtils.stringToArray('')]).toEqual([null, ['']]);
  expect(StringUtils2.splitBySemic('a,b;c', true)).toEqual([['a', 'b'], ['c']]);
  // A Chinese character counts as two: 3 × 2 + 2 = 8.
  expect(StringUtils2.getSBCSLength('三个字ab')).toBe(8);
  // The length is drawn at random, from 6 to 8 digits without a leading zero, hence the many
  // rounds.
  for (let i = 0; i < 50; i++) expect(StringUtils.randomStr([6, 8])).toMatch(/^[1-9]\d{5,7}$/);
});

test('short forms of numbers, and texts that are cut and filled', () => {
  expect([9999, 19_999].map(StringUtils2.getNumString)).toEqual(['9999', '1w']);
  expect([9, 10].map(StringUtils2.numToZero)).toEqual(['09', '10']);
  expect([1, 10].map((count) => StringUtils2.getNumStr(count))).toEqual(['一', '十']);
  // An inserted text is not searched for placeholders again, and one without an argument stays.
  expect(StringUtils2.substitute('{1}{0}{2}', ['a', '{0}'])).toBe('{0}a{2}');
  expect(StringUtils2.substitute(null, 'a')).toBe('');
  // Both texts are taken literally: the dot is no pattern, and `$&` doesn't stand for the match.
  expect(StringUtils2.replaceAll('1.5.', '.', '$&')).toBe('1$&5$&');
  expect(StringUtils.cutString('a,b;c', ';', ',')).toEqual([['a', 'b'], ['c']]);
  expect([StringUtils.replaceSpace(' a \n b'), StringUtils.getSuffix('a.b.png')]).toEqual(['ab', 'png']);
  // The number 0 is a value here, not an empty text.
  expect(['', null, 0].map((text) => StringUtils2.isNotEmpty(text))).toEqual([false, false, true]);
  expect([null, 'x', '5', 0].map(NumberUtils.isNan)).toEqual([true, true, false, false]);
  expect([4, 5].map((value) => StringUtils2.getCompare8Color(value, 5))).toEqual(['FFFF0000', 'FF85F500']);
  expect(StringUtils2.linkToFlyObj('fly$M1$3$4$N5$1')).toEqual({
    sceneId: 'M1',
    mx: '3',
    my: '4',
    targetId: 'N5',
    isOnhook: '1',
  });
  expect(StringUtils2.linkToFlyObj('open$1')).toBeNull();
});

/**
 * The look outside any tag. Each row below names only what its tag changes.
 */
const plain = {
  font: '',
  fontSize: 12,
  color: '#fff',
  bold: false,
  italic: false,
  underline: false,
  letterSpacing: 0,
  leading: 0,
};

test.each([
  [StringUtils.font(20, '字'), { look: { fontSize: 20 } }],
  [StringUtils.bold('字'), { look: { bold: true } }],
  [StringUtils.leading('字', 8), { look: { leading: 8 } }],
  [StringUtils.letterspacing('字', 3), { look: { letterSpacing: 3 } }],
  [StringUtils.center('字'), { align: 'center' }],
  [StringUtils.align('字', 'right'), { align: 'right' }],
  [StringUtils.href('字', 'go', true), { href: 'event:go', look: { underline: true } }],
  [StringUtils2.htmlStr('字', '00ff00', 14), { look: { color: '#00ff00', fontSize: 14 } }],
])('a rich text understands %s', (html, part) => {
  // `toMatchObject` also compares the length of the list, so the markup must give exactly one run.
  expect(parseMarkup(html, plain)).toMatchObject([{ text: '字', ...part }]);
});

test('attributes as lines of rich text', () => {
  // There is no row for `MAX_ATK`: its value joins the line of `MIN_ATK` as "5-9". The ratio is
  // divided by its rate: 150 / 10000 = 1.5%.
  const rows = [
    { id: PropertyType.MIN_ATK, attName: '攻击', showType: 1 },
    { id: PropertyType.HURT_RATIO, attName: '增伤', showType: 2, convertRate: 10_000 },
  ];
  vi.spyOn(AttributeModel.instance, 'attInfo', 'get').mockReturnValue(tableOf(AttInfoVo, 'id', rows));
  const list = [
    { key: PropertyType.MIN_ATK, value: 5 },
    { key: PropertyType.MAX_ATK, value: 9 },
    { key: PropertyType.HURT_RATIO, value: 150 },
  ];
  // Rest arguments let `shown()` leave the last parameter out altogether, which tests its default:
  // a break at the end.
  const shown = (...endsWithBreak: boolean[]) =>
    parseMarkup(formatPropertysHtml(list, '#a', '#b', 14, ...endsWithBreak), plain)
      .map(({ text, look }) => (text === '\n' ? text : look.color + text.trim()))
      .join('');
  expect(shown(false)).toBe('#a攻击#b5-9\n#a增伤#b1.5%');
  expect(shown()).toBe(`${shown(false)}\n`);
});

test('gold is turned into money without rounding up', () => {
  expect([NumberUtils.getRmbByGold(105), NumberUtils.getRmbByGold(1, false)]).toEqual(['10.5元', '0.1']);
  giveModels({ user: { chargeRatio: 3 } });
  expect(NumberUtils.getRmbByGold(1)).toBe('0.33元');
  expect([
    NumberUtils.keepDecimal('2.25'),
    NumberUtils.keepDecimal('x'),
    NumberUtils.parseInt('12px'),
  ]).toEqual([2.3, 0, 12]);
  // Products such as 0.29 * 100 fall just below the whole number (28.999999999999996) and must
  // still give 29, while a true 28.999 must give 28.
  const shares = [0.07, 0.29, 0.57, 0.291, 0.28999];
  expect(shares.map((share) => NumberUtils.cut(share * 100))).toEqual([7, 29, 57, 29, 28]);
  expect([NumberUtils.cut(0.0525 * 100, 2), NumberUtils.cut(0.07, 4)]).toEqual([5.25, 0.07]);
});

test('placeholders are filled in order, and a wrong number of arguments is reported', () => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  // An argument that looks like a placeholder is text like any other.
  expect(Lang.get(9, '{item}', 'I1', 0)).toBe('{item}获得<剑>，花费铜钱');
  // An array serves as the list of arguments. Money of kind 2 gives an empty text here, and that
  // is not reported.
  expect(Lang.get(9, ['$&', 'I1', 2])).toBe('$&获得<剑>，花费');
  expect(report).not.toHaveBeenCalled();
  // With too few arguments the remaining placeholders stay visible, and the console gets one
  // error.
  expect(Lang.get(9, 'A')).toBe('A获得{item}，花费{money}');
  expect(report).toHaveBeenCalledOnce();
  expect([Lang.get(8), Lang.get(8, 'A'), Lang.getByIndex(3108, ',', 2)]).toEqual(['', '', '二']);
});

/*
 * Defines the secret books and how they are sold. Four kinds times two grades make eight books,
 * and each grade has a box that gives one of its four. Only the boxes go on the mall's shelf. The
 * same kinds and grades feed the item rows, the attribute rows and the descriptions, so the words
 * and the values cannot drift apart.
 */
import { PropertyType as A } from '../../../../src/core/attributes/PropertyType';
import { PropTypeEnum } from '../../../../src/core/PropTypeEnum';
import { propsTables } from '../../../../src/modules/bag/tables';
import { skillTables } from '../../../../src/modules/skill/tables';
import { BookGrade } from '../../../../src/modules/skill/terms';
import { rows, tips } from '../rows';
import { mallLink, shelve } from '../shelves';
import { links } from '../systems';
import { usableItem } from '../usableItem';
import { WORN_BOOKS_FROM } from './skills';

/** Of one kind only one book is worn. The values are those of a middle book: a third of what its readers have at least. */
const kinds = [
  { type: 1, name: '破军诀', about: '攻击', gives: { [A.MIN_ATK]: 36, [A.MAX_ATK]: 60 } },
  { type: 2, name: '金钟诀', about: '防御', gives: { [A.MIN_DEF]: 30, [A.MAX_DEF]: 48 } },
  { type: 3, name: '长生诀', about: '生命', gives: { [A.HP]: 900 } },
  { type: 4, name: '贪狼诀', about: '暴击伤害', gives: { [A.CRIT_DAM]: 72 } },
];
/** Sold from a level on: earlier, one book would end all danger. Who has a box opens it. */
const grades = [
  {
    grade: BookGrade.middle,
    name: '中级',
    times: 1,
    from: WORN_BOOKS_FROM,
    quality: 3,
    price: 120,
    setting: 'middleItem',
    link: 2505,
  },
  {
    grade: BookGrade.senior,
    name: '高级',
    times: 4,
    from: 90,
    quality: 5,
    price: 480,
    setting: 'seniorItem',
    link: 2506,
  },
].map((one) => ({ ...one, box: `I0420${one.grade}00` }));
/** A place opens at its level, or at its VIP level. */
const places = [
  [1, 1],
  [30, 2],
  [60, 4],
  [90, 6],
];

/**
 * Only places above the first level are listed, for the sentence names that level itself. If books
 * were worn from 30, this would hold 60 and 90.
 */
const laterPlaces = places.flatMap(([level]) => (level > WORN_BOOKS_FROM ? [level] : []));
const opensPlaces = `秘籍位从${WORN_BOOKS_FROM}级起开放，${laterPlaces.join('、')}级各添一个`;

type Kind = (typeof kinds)[number];
type Grade = (typeof grades)[number];
/**
 * Values keep the order of `gives`, as do the keys written to attributeMagic, so names and numbers
 * match by position. A senior attack book gives 36 × 4 = 144 and 60 × 4 = 240.
 */
const valuesOf = ({ gives }: Kind, { times }: Grade) => Object.values(gives).map((value) => value * times);
/** "攻击+36-60" */
const gainOf = (kind: Kind, grade: Grade) => `${kind.about}+${valuesOf(kind, grade).join('-')}`;

/**
 * Every book keeps the grade object itself, not a copy, because the box later finds its books by
 * comparing these objects; with copies its list would be empty.
 */
const books = grades.flatMap((grade) =>
  kinds.map((kind) => ({ id: `I0420${grade.grade}0${kind.type}`, type: kind.type, kind, grade })),
);

/**
 * The common part of books and boxes. It is spread first, so that the fields written after it win.
 */
const item = (icon: string, { quality }: Grade) => usableItem({ icon, quality, mainType: 5, maxNum: 99 });

/**
 * A box holds its books as "id,1" joined by semicolons. For the places, conditions and numbers
 * match by position: the second place has "30;2", level 30 or VIP level 2. The shared LinkID
 * setting takes the link of the first grade, so the order of the grades matters.
 */
export default [
  rows(propsTables.itemVos, [
    ...books.map(({ id, kind, grade }) => ({
      ...item(`secretBook${grade.grade}`, grade),
      id,
      name: grade.name + kind.name,
      des: `使用后佩戴，${gainOf(kind, grade)}。同类秘籍只能佩戴一本。`,
      subType: PropTypeEnum.SKILL_SECRET,
      useMagicProId: 'M_WearSecret',
      way: [String(grade.link)],
    })),
    ...grades.map((grade) => ({
      ...item(`secretBox${grade.grade}`, grade),
      id: grade.box,
      name: `${grade.name}秘籍匣`,
      des:
        `${grade.from}级起出售。打开后获得一本${grade.name}秘籍，先给你还没有的。四类秘籍分别为：${kinds.map((kind) => gainOf(kind, grade)).join('、')}。` +
        `${opensPlaces}。`,
      useMagicProId: 'M_RandomItem',
      useMagicPropar: books.flatMap((book) => (book.grade === grade ? `${book.id},1` : [])).join(';'),
    })),
  ]),
  ...grades.map(({ box, price, from }) =>
    shelve('mall', box, price, { most: 1, when: { checkLevel: from } }),
  ),
  rows(
    skillTables.tbSecretItemData,
    books.map(({ id, type, kind, grade }) => ({
      id,
      type,
      grade: grade.grade,
      attributeMagic: Object.keys(kind.gives).join(';'),
      attributeParam: valuesOf(kind, grade).join(';'),
    })),
  ),
  rows(
    skillTables.tbSecretPosData,
    places.map((terms, i) => ({ id: i + 1, needGod: 'checkLevel;checkVipLevel', addExp: terms.join(';') })),
  ),
  rows(skillTables.tbSecretConfigData, [
    ...grades.map(({ setting, box }) => ({ id: setting, value: `${box}#1` })),
    { id: 'LinkID', value: String(grades[0].link) },
  ]),
  links(Object.fromEntries(grades.map(({ link, name, box }) => [link, mallLink(`${name}秘籍匣`, [box])]))),
  tips({
    13006: `没有空余的秘籍位（${opensPlaces}），可在技能的“秘籍”页替换`,
    13007: '已佩戴同类的秘籍',
    13008: '秘籍已佩戴',
  }),
];

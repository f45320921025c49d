/*
 * Supplies the ladder of noble titles and the grounds that the titles open. The titles become rows
 * with their attributes and the price of the next raise; the grounds become gates, transfer points
 * and drops. Both sides meet in MERIT, which raises consume and which the grounds drop. The page
 * of the grounds is fed by strings joined with semicolons, built from the constants ahead of the
 * export.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { MINUTE } from '../../../../src/core/timeUnits';
import { propsTables } from '../../../../src/modules/bag/tables';
import { equipmentSystems, EquipmentPage, equipmentTables } from '../../../../src/modules/equipment/tables';
import { fenghaoTables, TIP_TITLE_TOO_LOW } from '../../../../src/modules/fenghao/tables';
import { FenghaoEnter } from '../../../../src/modules/fenghao/terms';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { sceneTables } from '../../../../src/world/scene/tables';
import { IRON, LUCK_STONE, MERIT, STAR_STONE } from '../../items';
import { maps } from '../../maps';
import { LONE_RETURN } from '../../maps/layout/soonBack';
import { GATE_LINK, grounds, LORD_LEAD, townKeeper } from '../../maps/places/fenghao';
import { titleNames, titlePicture } from '../../pictures/titleNames';
import { commonLoot, drops } from '../drops';
import { levelWords } from '../rebirths';
import { rows, texts, tips } from '../rows';
import { sell } from '../shelves';
import { links } from '../systems';
import { leadsTo } from '../usableItem';
import { equipId, tierAt } from './equipment';
import { tile } from './maps';

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF, EFFECT_DROP_RATE } = PropertyType;
const TITLES_LINK = 15105;
/** The level that the raise from each title needs. */
const raiseLevels = [32, 40, 50, 60, 80, 100, 130, 170, 220, 280];

/**
 * One row per name, the index being the title's rank. A row holds the cost of leaving its title,
 * not of reaching it: rank 3 needs level 60, 100 * 4 ** 2 = 1600 coins and 1 + 3 * 2 = 7 MERIT.
 * Ranks beyond raiseLevels get no cost fields, which marks the top of the ladder.
 */
const titles = titleNames.map((name, lv) => {
  // Zero for the first title, which therefore adds nothing. At rank 3 it is 3 * 6 = 18, so the
  // smallest attack is 4 * 18 = 72, while the drop rate grows evenly to 3 * 2 / 100 = 0.06.
  const worth = lv * (lv + 3);
  return {
    lv,
    name,
    titleStr: [1, 2, 3].map(() => titlePicture(lv)),
    attributeNames: [MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF, HP, EFFECT_DROP_RATE].join(';'),
    attributeValues: [...[4, 6, 2, 3, 60].map((rate) => rate * worth), (lv * 2) / 100].join(';'),
    ...(lv < raiseLevels.length && {
      _conditions: 'checkLevel',
      _conditionPars: String(raiseLevels[lv]),
      _consumes: 'consumHeavenlyCoin;consumItem',
      _consumePars: `${100 * (lv + 1) ** 2};${MERIT},${1 + lv * 2}`,
    }),
  };
});

/**
 * Used for the drops shown on the page as well as for the lords' real drops, so the two agree.
 */
const materials = [IRON, LUCK_STONE, STAR_STONE];
/** What a lord leaves of equipment: of his ground's level. */
const gearOf = (level: number) => [4, 8].map((place) => equipId(0, place, tierAt(level)));
/** The page has room for a piece of the first ground, and one of the last. */
const shownGear = [gearOf(grounds[0].level)[0], gearOf(grounds.at(-1)!.level)[1]];

/**
 * The export splits this list into three strings of names, transfers and conditions that match by
 * position. The empty condition of an open gate must stay, as it holds its place, and a name must
 * not contain a semicolon.
 */
const gates = [
  ...grounds.map(({ id, name, title, level }) => ({
    // With the level of its guards.
    name: `${name} ${levelWords(level)}`,
    transfer: id,
    condition: title ? `checkFengHao,${title}` : '',
  })),
  { name: '返回镇上', transfer: String(townKeeper.id), condition: '' },
];

/**
 * The lowest and highest are searched for, so the facts do not depend on the order of the grounds;
 * shownGear does, since it takes the first and the last.
 */
const lords = grounds.map(({ level }) => level + LORD_LEAD);
const facts = [
  `禁地首领：${levelWords(Math.min(...lords))}至${levelWords(Math.max(...lords))}`,
  '进入条件：对应爵位等级',
  `刷新时间：${LONE_RETURN / MINUTE}分钟`,
];

/**
 * Every ground must have its map in maps, or reading the spawn throws at load. Each ground has two
 * drop tables, its id followed by 1 and by 2. In the second, the two pieces of gear and three
 * materials share one figure that rises with the title: 0.3 + 2 * 0.1 = 0.5 at title 2, reaching 1
 * at title 7.
 */
export default [
  rows(equipmentTables.fenghaoLvs, titles),
  rows(propsTables.itemVos, [
    {
      id: MERIT,
      name: '功勋令',
      des: '朝廷颁给有功之人的令牌，晋升爵位所需。',
      quality: 3,
      mainType: 3,
      maxNum: 999,
      icon: 'merit.png',
      dropicon: 'merit.png',
      way: [String(GATE_LINK)],
      ...leadsTo(TITLES_LINK),
    },
  ]),
  ...sell(MERIT, 15, { when: { checkLevel: raiseLevels[0] } }),
  links({
    [TITLES_LINK]: {
      name: '晋升爵位',
      icon: 'noble',
      system: equipmentSystems.titles,
      opens: [UIEnum.EQUIPMENT, EquipmentPage.TITLES + 1],
    },
  }),
  texts({ 3056: '{name}：', 3572: '{lv}阶爵位', 3729: '当前：{lv}阶' }),
  tips({
    137: [
      '1. 达到所需等级后，消耗天币与功勋令即可晋升爵位。',
      '2. 爵位越高，属性与掉宝率越高，并显示在角色头顶。',
      '3. 爵位越高，可进入的爵位禁地越深。',
      '4. 按住“晋升”可连续晋升。',
    ].join('\\n'),
  }),
  rows(fenghaoTables.enterRows, [
    { id: 'buttonNames', value: gates.map(({ name }) => name).join(';') },
    { id: 'mapTranfers', value: gates.map(({ transfer }) => transfer).join(';') },
    { id: 'mapTranferCondition', value: gates.map(({ condition }) => condition).join(';') },
    { id: 'mapDrops', value: [MERIT, ...shownGear, ...materials].join(';') },
    { id: 'mapFacts', value: facts.join(';') },
  ]),
  rows(
    sceneTables.transferData,
    grounds.map(({ id }) => ({
      id,
      mapID: id,
      places: tile(maps.find((map) => map.id === id)!.spawn).join(),
    })),
  ),
  ...grounds.flatMap(({ id, level, title }) => [
    drops(`${id}1`, [...commonLoot(level), [MERIT, 0.05]]),
    drops(
      `${id}2`,
      [...gearOf(level), ...materials].map((item) => [item, 0.3 + title * 0.1]),
    ),
  ]),
  links({ [GATE_LINK]: { name: '爵位禁地', opens: [FenghaoEnter] } }),
  tips({ [TIP_TITLE_TOO_LOW]: '爵位不足，无法进入「{name}」' }),
];

/*
 * Builds the settings table from three sorts of rows: switches, sliders that use an item at low
 * life, and one row for each thing that may be picked up. The helpers only return row objects, and
 * the default export joins them into a single list. Every default goes through the same helper,
 * which writes it to two columns. The names of the automatic skills are looked up in jobSkills
 * while the module loads, so each skill in autoSkillSettings has to exist there.
 */
import { HOME_SCROLL, POTION, RANDOM_SCROLL } from '../../../../src/core/commonItems';
import { PropTypeEnum } from '../../../../src/core/PropTypeEnum';
import { SetType } from '../../../../src/core/SetType';
import type { Row } from '../../../../src/core/tables/record';
import type { SetVo } from '../../../../src/modules/settings/SetVo';
import { settingsTables } from '../../../../src/modules/settings/tables';
import { autoSkillSettings } from '../../../../src/modules/skill/terms';
import { FORBID_TRANSACTION } from '../../../../src/modules/trade/terms';
import {
  GREAT_MANA,
  GREAT_POTION,
  HERB,
  IRON,
  LUCK_STONE,
  MANA_POWDER,
  STAR_STONE,
  STONE,
} from '../../items';
import { rows, texts } from '../rows';
import { jobSkills } from '../skills/jobSkills';

type Setting = Row<typeof SetVo>;

/**
 * Renamed for the rows below: a row's mainType names its page and its subType a group on that
 * page.
 */
const { keys, mainType: page, subType: group, FIRST_PICKUP_KEY } = SetType;
const { on, off } = SetType.state;

/** Is picked up; shows its name. */
const PICK_AND_SHOW = '1;1';

/**
 * Searches the skills of all jobs for a numeric id. The exclamation mark only satisfies the type
 * checker: for an id that no job has, find gives undefined and reading the name throws at load.
 */
const nameOf = (skillId: number) => [...jobSkills.values()].flat().find(({ id }) => id === skillId)!.name;

/**
 * Writes one value to both default columns, so that they cannot differ in a row built here.
 */
const usually = (value: string) => ({ defValue: value, default: value });

/**
 * The order of the spreads decides which value wins: an entry's own extras beat the common
 * columns, and both beat the id, text and default. The fashion switches use this to add
 * forbidRecover to single entries of a list whose common part is empty.
 */
const switches = (common: Setting, list: [id: number, text: string, value: string, more?: Setting][]) =>
  list.map(([id, funDescribe, value, more]) => ({ id, funDescribe, ...usually(value), ...common, ...more }));

/** Uses an item while the player's life is below a share. */
const slider = (id: number, itemId: string, title: string, share: number, state: string): Setting => ({
  id,
  mainType: page.battle,
  subType: group.fightProtect,
  itemId,
  funDescribe: `${title};生命低于;{num}%;时自动使用;`,
  minValue: '0.05',
  maxValue: '0.95',
  ...usually(`${share};${state};${itemId}`),
});

/**
 * The position is the quality and also the pickup number, from 0 for 白色 to 6 for 红色. Reordering
 * the names would attach players' kept choices to other colours, and an eighth name would take
 * number 7.
 */
const qualities = ['白色', '绿色', '蓝色', '紫色', '橙色', '粉色', '红色'];
/**
 * The numbers are written out, not taken from the position, so entries can be moved or removed
 * without changing the ids of the others. A new item needs a number above 20, which is the one for
 * coins.
 */
const items: [no: number, kind: string, itemId: string, name: string][] = [
  [8, '药品', POTION, '金创药'],
  [9, '药品', MANA_POWDER, '回气散'],
  [10, '药品', GREAT_POTION, '大还丹'],
  [11, '药品', GREAT_MANA, '凝神丹'],
  [12, '材料', STONE, '强化石'],
  [13, '材料', IRON, '玄铁'],
  [14, '材料', LUCK_STONE, '幸运石'],
  [15, '材料', STAR_STONE, '星辰石'],
  [16, '杂物', 'I0200005', '野猪獠牙'],
  [17, '杂物', 'I0200006', '狼皮'],
  [18, '杂物', HERB, '止血草'],
];

/** What may be picked up. The server keeps the player's choice by the number, for good: 7 and 19 were others'. */
const pickups: (Setting & { no: number })[] = [
  ...qualities.map((name, quality) => ({
    no: quality,
    subType: group.equipQuality,
    itemsSection: `${quality};1;10`,
    typeDescribe: '装备',
    funDescribe: `${name}装备`,
  })),
  ...items.map(([no, typeDescribe, itemId, funDescribe]) => ({
    no,
    subType: group.item,
    itemId,
    typeDescribe,
    funDescribe,
  })),
  {
    no: 20,
    subType: group.itemSubType,
    itemsSection: `${PropTypeEnum.GOLD}`,
    typeDescribe: '道具',
    funDescribe: '钱币',
  },
];

/**
 * Object.entries gives the skill ids as text, which suits itemId, but the name lookup compares
 * numbers and so needs the conversion. A slider packs its default into one text of share, state
 * and item, as in 0.6, on and POTION for the medicine. In the pickup rows the number is taken out
 * before the spread, so it ends up in the id and not as a column: blue gear, quality 2, gets
 * FIRST_PICKUP_KEY + 2 and the section 2;1;10.
 */
export default [
  texts({ 3096: '切换账号', 3097: '恢复默认', 3102: '{first}-{last} 阶装备', 3675: '自动拾取{kind}' }),
  rows(settingsTables.SetVo, [
    ...switches({ mainType: page.main, subType: group.sound }, [
      [keys.SOUND, '音效', on],
      [keys.MUSIC, '音乐', on],
    ]),
    ...switches({ mainType: page.main, subType: group.interact }, [
      [keys.FORBID_INVITED_TO_TEAM, '拒绝组队邀请', off],
      [keys.FORBID_INVITED_TO_SOCIETY, '拒绝宗门邀请', off],
      [FORBID_TRANSACTION, '拒绝交易', off],
    ]),
    ...switches({ mainType: page.main, subType: group.autoFight }, [[keys.AUTO_PICK_UP, '自动拾取', on]]),

    slider(keys.USE_MEDICINE, POTION, '自动服药', 0.6, on),
    slider(keys.USE_BACK_ITEM, HOME_SCROLL, '自动回城', 0.1, off),
    ...switches({ mainType: page.battle, subType: group.autoBuy }, [
      [keys.AUTO_BUY_MEDICINE, '自动购买药品', on],
    ]),
    ...switches(
      { mainType: page.battle, subType: group.autoUstSkill },
      Object.entries(autoSkillSettings).map(([skill, id]) => [
        id,
        `自动施放${nameOf(Number(skill))}`,
        on,
        { itemId: skill },
      ]),
    ),

    ...switches({ mainType: page.display }, [
      [keys.BLOCK_TITLE, '隐藏称号', off],
      [keys.BLOCK_OTHER_PLAYER, '隐藏其他玩家', off],
      [keys.BLOCK_SAME_FAMILY, '隐藏同宗成员', off],
      [keys.BLOCK_SAME_TEAM, '隐藏队友', off],
      [keys.BLOCK_OTHER_WING, '隐藏他人羽翼', off],
      [keys.BLOCK_OTHER_PET, '隐藏他人灵宠', off],
      [keys.BLOCK_OTHER_ELVE, '隐藏他人精灵', off],
      [keys.BLOCK_SKILL_EFFECT, '隐藏技能特效', off],
    ]),
    // On no page: the frame rate or another window sets these, or they have no effect yet.
    ...switches({}, [
      // 1 refuses, 2 asks, 3 accepts.
      [keys.TEAM_ACCEPT, '自动接受组队', '2'],
      [keys.DYING_TIP, '垂危提示', on],
      [keys.USE_RANDOM_ITEM, '危急时使用随机传送符', off, { itemId: RANDOM_SCROLL }],
      [keys.BLOCK_SHAKE, '关闭震屏', off],
      [keys.SIMPLE_PLAYER, '简化他人外观', off],
      [keys.FASHION_WEAPON_VISIBLE, '显示时装武器', on, { forbidRecover: 1 }],
      [keys.FASHION_CLOTH_VISIBLE, '显示时装衣服', on, { forbidRecover: 1 }],
      [keys.FASHION_WING_VISIBLE, '显示羽翼', on, { forbidRecover: 1 }],
    ]),

    ...pickups.map(({ no, ...row }) => ({
      id: FIRST_PICKUP_KEY + no,
      mainType: page.pickup,
      ...usually(PICK_AND_SHOW),
      ...row,
    })),
  ]),
];

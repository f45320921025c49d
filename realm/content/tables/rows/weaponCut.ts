/*
 * Builds two upgrade ladders, cutting and bone, plus three passive skills, the two upgrade
 * materials, and the menu and links that open them. Both ladders take their steps from ladderSteps
 * and share the same growth and material count, differing in attributes, material and pictures.
 * The number of levels follows the lists of look names, so a new name there adds a level here.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { GameEnum } from '../../../../src/core/GameEnum';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import { PET_LIMIT } from '../../../../src/modules/petLimit/terms';
import { userTables } from '../../../../src/modules/user/tables';
import {
  LINK_WEAPON_GIFT,
  weaponCutSystems,
  weaponCutTables,
} from '../../../../src/modules/weaponCut/tables';
import { WEAPONCUT } from '../../../../src/modules/weaponCut/terms';
import { boneNames, cuttingNames } from '../bladeLooks';
import { itemCost, type LadderStep, ladderSteps, material, worth } from '../ladders';
import { rows } from '../rows';
import { links, system } from '../systems';

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF, APPEND_DAM, ATTACK_ZL_P, CUT_BONUS, CUT_CHANCE } =
  PropertyType;
/**
 * `window` is the menu system, while `cutting` and `bone` are its tabs. The latter two also serve
 * as link keys and as the place where each material is used.
 */
const { window, cutting, bone } = weaponCutSystems;

const WHETSTONE = 'I1515001';
const MARROW = 'I1515002';
const OPENS_AT = 38;
/**
 * The skills take consecutive ids from here, 151501 to 151503. The skill table stores them as
 * numbers and weaponCutSkill as strings, both from the same index.
 */
const FIRST_SKILL = 151_501;
const GIFT_PAGE = 4;

/**
 * Material needed for one step: two more for each level, and one more for every five stars. Level
 * 3 asks for 5 at star 0 and 6 from star 5; level 4 starts at 7.
 */
const countAt = ({ lv, star }: LadderStep) => 2 * lv - 1 + Math.floor(star / 5);
/**
 * Grows faster than the step itself: step 30 gives 45, and step 60 gives 120. Step 0 gives 0, so
 * the ladder's starting point would add nothing.
 */
const growth = ({ step }: LadderStep) => step * (1 + step / 60);

/**
 * Position decides the ids, so inserting a skill in the middle renumbers those after it. `value`
 * feeds both the attribute and the percentage in the description; rounding there keeps float
 * residue out of the text, as 0.07 * 100 is not exactly 7.
 */
const skills = [
  { name: '破军', icon: 'pojun', key: CUT_BONUS, value: 0.3, words: '切割造成的伤害提高' },
  { name: '七杀', icon: 'qisha', key: CUT_CHANCE, value: 0.05, words: '触发切割的几率提高' },
  { name: '贪狼', icon: 'tanlang', key: ATTACK_ZL_P, value: 0.03, words: '角色的攻击永久提高' },
];

export default [
  rows(
    weaponCutTables.weaponcutvos,
    ladderSteps({ levels: cuttingNames.length }).map((at) => {
      // The whole step stays at hand as `at`, because growth and countAt each read other fields of
      // it.
      const { id, lv, star, step } = at;
      // Rates are keyed by property and scaled by growth; the result comes back as matching name
      // and value columns.
      const [propertyNames, propertyValues] = worth(
        { [MIN_ATK]: 4, [MAX_ATK]: 6, [APPEND_DAM]: 2 },
        growth(at),
      );
      // This table wants lists, so the kind is wrapped in an array and the comma-separated cost is
      // split; the bone table stores both as they come.
      const [kind, cost] = itemCost(WHETSTONE, countAt(at));
      // The star is stored under `start`, the column's own spelling. In sk_qiegenum the fourth
      // number rises by a thousandth per step, so step 10 at level 1 gives '0,0,0,0.06,2', while
      // step 0 gives a bare '0'.
      return {
        id,
        lv,
        start: star,
        propertyNames,
        propertyValues,
        costmagic: [kind],
        costitem: cost.split(','),
        image: `qiege${lv}`,
        sk_qiegenum: step ? [0, 0, 0, (50 + step) / 1000, lv + 1].join() : '0',
      };
    }),
  ),
  rows(
    weaponCutTables.bonevos,
    ladderSteps({ levels: boneNames.length }).map((at) => {
      // Same growth curve as cutting, but on health and defence.
      const [attributeNames, attributeValues] = worth({ [HP]: 60, [MIN_DEF]: 2, [MAX_DEF]: 4 }, growth(at));
      const [magiccost, costvalue] = itemCost(MARROW, countAt(at));
      const { id, lv, star } = at;
      // The picture depends on the level alone, so all stars of one level share it.
      return {
        id,
        lv,
        start: star,
        attributeNames,
        attributeValues,
        magiccost,
        costvalue,
        image: `tigu${lv}`,
      };
    }),
  ),
  rows(
    weaponCutTables.weaponCutSkill,
    skills.map(({ key, value }, i) => ({
      id: i + 1,
      skillid: String(FIRST_SKILL + i),
      propertyNames: [key],
      propertyValues: [String(value)],
    })),
  ),
  rows(
    sharedTables.tbSkillData,
    skills.map(({ name, icon, value, words }, i) => ({
      id: FIRST_SKILL + i,
      name,
      icon,
      desc1: `被动：${words}${Math.round(value * 100)}%。`,
    })),
  ),
  rows(userTables.gameSet, [{ id: 'ShenbingGiftBagGuide', value: '2,5' }]),

  ...material({
    id: WHETSTONE,
    name: '砺锋石',
    icon: 'whetstone',
    quality: 3,
    des: '磨砺神兵的奇石，提升切割的材料。切割：攻击时有几率造成数倍伤害。',
    price: 12,
    usedAt: cutting,
    system: cutting,
  }),
  ...material({
    id: MARROW,
    name: '龙髓',
    icon: 'dragonMarrow',
    quality: 3,
    des: '古龙遗骨中凝成的玉髓，剔骨的材料。',
    price: 12,
    usedAt: bone,
    system: bone,
  }),

  ...system({
    id: window,
    name: '神兵',
    level: OPENS_AT,
    icon: 'weaponCut',
    window: WEAPONCUT,
    menu: { place: 'top' },
    tabs: [
      { id: cutting, name: '切割' },
      { id: bone, name: '剔骨', level: 54 },
    ],
  }),
  links({
    [cutting]: { name: '神兵切割', icon: 'weaponCut', system: cutting, opens: [WEAPONCUT, 1] },
    [bone]: { name: '剔骨', icon: 'weaponCut', system: bone, opens: [WEAPONCUT, 2] },
    [LINK_WEAPON_GIFT]: {
      name: '破军礼包',
      icon: 'weaponCut',
      system: GameEnum.ID_ShenbingGiftBag,
      opens: [PET_LIMIT, GIFT_PAGE],
    },
  }),
];

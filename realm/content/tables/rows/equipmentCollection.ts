/*
 * Turns the list of stages into the rows of the equipment collection and adds what the feature
 * needs around them: its system, red dot, link and rules text. A stage's tier picks the pieces it
 * asks for, while its level sets how much its attributes are worth. What describes the showpiece
 * travels untouched from the stage to the end of its row. All of it is worked out once, when the
 * module loads.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { EquipPosEnum } from '../../../../src/core/EquipPosEnum';
import { equipmentDots, equipmentSystems, equipmentTables } from '../../../../src/modules/equipment/tables';
import { EQUIPMENT_COLLECTION } from '../../../../src/modules/equipment/terms';
import { LUCK_STONE, MERIT, STAR_STONE, STONE } from '../../items';
import { GATE_LINK } from '../../maps/places/fenghao';
import { chestLinks } from '../chestLinks';
import { rows, tips } from '../rows';
import { links, redDots, system } from '../systems';
import { huntingGround } from '../tasks/branch';
import { equipId, tierOf } from './equipment';

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF } = PropertyType;
const { WUQI, YIFU, baseEquipPos } = EquipPosEnum;

const hunt = (name: string) => huntingGround(name).link;
/**
 * Gives just the two showpiece columns, to be spread into a stage. The path follows the tier, so
 * picture(4) needs an image named stage4 under ui/collection.
 */
const picture = (tier: number) => ({ resType: '0', res: `ui/collection/stage${tier}` });
const model = (res: string) => ({ resType: '2', res });

/**
 * One for each tier of equipment: from which level, where it is found, its reward and its showpiece. Players keep what they have
 * activated by its id, which is the group's number with its own in there.
 */
const stages = [
  { id: 1, tier: 0, lv: 1, link: hunt('野猪'), reward: `${STONE},5`, ...picture(0) },
  { id: 2, tier: 1, lv: 10, link: hunt('黑风山贼'), reward: `${STONE},10`, ...model('ds_nan_1') },
  { id: 3, tier: 2, lv: 20, link: hunt('晶背蛛'), reward: `${MERIT},3`, ...picture(2) },
  { id: 101, tier: 3, lv: 28, link: hunt('镇洞石王'), reward: `${LUCK_STONE},3`, ...model('fss_nv_1;0;160') },
  { id: 102, tier: 4, lv: 40, link: chestLinks.沧海宝匣, reward: 'I1510011,2', ...picture(4) },
  {
    id: 103,
    tier: 5,
    lv: 50,
    link: chestLinks.紫霄宝匣,
    reward: `${STAR_STONE},5`,
    resType: '4',
    res: 'effect_ui/Bagua',
  },
  { id: 201, tier: 6, lv: 60, link: GATE_LINK, reward: 'I1510014,1', resType: '1', res: '500011' },
  {
    id: 202,
    tier: 7,
    lv: 100,
    link: chestLinks.九霄宝匣,
    reward: `${MERIT},20`,
    ...model('zs_taozhuang02_nan'),
  },
  { id: 203, tier: 8, lv: 145, link: chestLinks.太虚宝匣, reward: 'I1510013,1', ...picture(8) },
];

/**
 * Makes one pair of columns for a step. Names and values are read from the same object, so the two
 * joined lists keep the same order. At level 1 worth is 11, and step 0 gives HP 44, MIN_DEF 2
 * (from 2.2) and MAX_DEF 3 (from 3.3).
 */
function tierColumns(step: number, gives: Record<string, number>, worth: number) {
  return {
    [`attributeName${step}`]: Object.keys(gives).join(';'),
    [`attributeValue${step}`]: Object.values(gives)
      .map((rate) => Math.round(rate * worth))
      .join(';'),
  };
}

export default [
  rows(
    equipmentTables.equipmentCollectVos,
    stages.map(({ id, tier, lv, link, reward, ...showpiece }) => {
      // Grows by one for each level: 11 at level 1, 155 at level 145, where the last step gives
      // 1550 HP.
      const worth = 10 + lv;
      // Monsters leave the weapons and armours of all jobs: the stages take turns.
      const jobAt = (slot: number) => (slot === WUQI || slot === YIFU ? 1 + (tier % 3) : 0);
      // requiredItems and links both run over baseEquipPos, so the same index means the same slot
      // in each. Tier 4 asks for the weapon and armour of job 2 (1 + 4 % 3) and for job 0 in the
      // other slots. The counts of 4, 8 and 10 pieces stand in the tip alone: the row carries
      // none.
      return {
        id,
        jieName: `${tierOf(tier).name}套装`,
        lv,
        requiredItems: baseEquipPos.map((slot) => equipId(jobAt(slot), slot, tier)),
        links: baseEquipPos.map(() => String(link)),
        ...tierColumns(0, { [HP]: 4, [MIN_DEF]: 0.2, [MAX_DEF]: 0.3 }, worth),
        ...tierColumns(1, { [HP]: 6, [MIN_ATK]: 0.3, [MAX_ATK]: 0.5 }, worth),
        ...tierColumns(
          2,
          { [HP]: 10, [MIN_ATK]: 0.5, [MAX_ATK]: 0.8, [MIN_DEF]: 0.3, [MAX_DEF]: 0.5 },
          worth,
        ),
        rewardType: 'e_AddItem',
        rewardPar: reward,
        adurl: `stage${tier}`,
        ...showpiece,
      };
    }),
  ),
  ...system({
    id: equipmentSystems.collection,
    name: '装备收集',
    level: 23,
    icon: 'gearCollection',
    window: EQUIPMENT_COLLECTION,
    menu: { place: 'top' },
    dots: [equipmentDots.collection],
  }),
  redDots([{ id: equipmentDots.collection }]),
  links({
    [equipmentSystems.collection]: {
      name: '装备收集',
      icon: 'gearCollection',
      system: equipmentSystems.collection,
      opens: [EQUIPMENT_COLLECTION],
    },
  }),
  tips({
    784: [
      '1. 获得过的装备即计入收集，之后回收或出售也不影响。',
      '2. 每套收集到4件、8件、10件时，可激活一档永久属性。',
      '3. 激活最后一档时，还可获得集齐奖励。',
      '4. 点击装备下方的文字，可前往获取。',
    ].join('\\n'),
  }),
];

/*
 * Defines the elf that follows a player: its growth steps, its three skills, and the items that
 * grant or extend them. One function computes each growth row from a step number, and the skill
 * list feeds both the elf's skill table and the passive skills. The scroll and the charm refer to
 * skills by their number in that list, so list and items have to be kept in line. Mall offers,
 * links, the freezing buff and the texts complete it.
 */
import { PropertyType as P } from '../../../../src/core/attributes/PropertyType';
import { POTION } from '../../../../src/core/commonItems';
import { GameEnum } from '../../../../src/core/GameEnum';
import { standIns } from '../../../../src/core/helpers/goods';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import { propsTables } from '../../../../src/modules/bag/tables';
import { petTables } from '../../../../src/modules/pet/tables';
import { petLinks, SKILLID_ELVES_DROP, PET_INVALID, TIP_NO_ELVES } from '../../../../src/modules/pet/terms';
import { userTables } from '../../../../src/modules/user/tables';
import { GREAT_MANA, GREAT_POTION, MANA_POWDER } from '../../items';
import { buffRows } from '../buffRows';
import { rows, texts, tips } from '../rows';
import { mallLink, shelve } from '../shelves';
import { passiveSkills } from '../skills/passiveSkills';
import { links } from '../systems';
import { usableItem } from '../usableItem';

const PACT = 'I2310004';
/**
 * Named as the cost of skill 2, and its own use parameter is that same 2.
 */
const BATCH_SCROLL = 'I2310005';
/**
 * Its use parameter `3,7` names skill 3 and the seven days that its texts promise.
 */
const LUCK_CHARM = 'I2310006';
/** What a sweep takes: all money and medicine that monsters leave. */
const COINS = [standIns.bindMoney, standIns.money];
/**
 * Written after the money into the third part of `pickItem`, as one comma-separated list.
 */
const POTIONS = [POTION, MANA_POWDER, GREAT_POTION, GREAT_MANA];
const STARS = 10;
/**
 * Feeds the `petGrade` condition as well as the two texts that tell players the level, so they
 * can't drift apart.
 */
const LEVELLING_FROM = 45;
/**
 * Spread into the offer of the pact, so its condition rests on the elf system being open rather
 * than on owning an elf.
 */
const onceOpen = { when: { checkSystemOpen: GameEnum.ID_ELVES } };
/** Nobody else can read it. */
const forOwners = { when: { checkElves: 1 } };

/**
 * Position is the grade: steps 1 to 10 use the first look, 11 to 20 the second, 21 to 30 the
 * third. A new entry lengthens the ladder by ten steps.
 */
const grades = [
  { name: '碧玉龙灵', act: 'qinglong' },
  { name: '赤金龙灵', act: 'jinlong' },
  { name: '紫霄龙灵', act: 'zilong' },
];

/**
 * Expects a step from 0 to `grades.length * STARS`. Beyond that there is no grade to spread, and
 * the row would silently lack its name and look.
 */
function stepRow(step: number) {
  // Rounding up keeps a full ten stars in the old grade: step 10 is grade 1, step 11 grade 2. The
  // minimum of 1 is for step 0, which would otherwise give grade 0.
  const grade = Math.max(Math.ceil(step / STARS), 1);
  const [hp, damage] = [200 + step * 40, 10 + step * 3];
  // Ids start at 1, one ahead of the step. Step 10 has 10 stars and step 11 has 1, so 0 stars
  // occur only at the very start. At step 10 the cost is 5000 + 100 × 500 = 55000, health 600,
  // damage 40 and the chance to freeze 30 / 1000 = 0.03. The names and values of the elf's magic
  // are parallel lists, so their order must match.
  return {
    id: step + 1,
    grade,
    star: step - (grade - 1) * STARS,
    ...grades[grade - 1],
    costType: 'consumBindMoney',
    costValue: String(5000 + step * step * 500),
    magicName1: P.HP,
    magicPar1: String(hp),
    otherPower: hp / 5,
    // Damage, and the chance to freeze by the name that the protocol has for it.
    elvesMagicName1: `${P.APPEND_DAM};bingDong`,
    elvesMagicPar1: `${damage};${(10 + step * 2) / 1000}`,
    power: String(damage * 3),
    scaling: 62,
    scay: 70,
  };
}

/**
 * One piece of the item is the whole cost. The first skill doesn't use this and so has no cost
 * columns.
 */
const byItem = (itemId: string) => ({ costType: 'consumItem', costValue: `${itemId},1` });
/** The id is for good: players keep by it what their elf has learned. */
const skills = [
  { id: 1, skill: { id: 400002, name: '衔珠献宝', icon: 'elfFetch', desc: '精灵飞去为你拾取掉落的物品。' } },
  {
    id: 2,
    skill: { id: 400003, name: '风卷残云', icon: 'elfBatch', desc: '成堆的铜钱和药品一次尽收囊中。' },
    ...byItem(BATCH_SCROLL),
  },
  {
    id: 3,
    skill: {
      id: SKILLID_ELVES_DROP,
      name: '招财进宝',
      icon: 'elfLuck',
      desc: '掉宝率提高20%，每符生效7天。',
    },
    ...byItem(LUCK_CHARM),
    effect: '0.2',
  },
];

/**
 * The extra row in the ladder is step 0, which makes 31 rows for three grades. `skill` is taken
 * out of the skill rows and replaced by its id as a string, while the remaining fields become
 * columns as they are. The drop skill's `effect` of 0.2 has to agree with the 20% in its
 * description.
 */
export default [
  rows(
    sharedTables.tbElvesBaseData,
    Array.from({ length: grades.length * STARS + 1 }, (_, step) => stepRow(step)),
  ),
  rows(
    petTables.tbElvesSkillData,
    skills.map(({ skill, ...columns }) => ({ skillID: String(skill.id), ...columns })),
  ),
  ...passiveSkills(skills.map(({ skill }) => skill)),
  rows(sharedTables.tbElvesConfigData, [
    // Map pixels from the player within which the elf rests.
    { id: 'MobileDistance', content: '150' },
    // Jobs; the drops that must lie for a batch; the items that go into one.
    { id: 'pickItem', content: `1,2,3;3;${[...COINS, ...POTIONS].join()}` },
    { id: 'petGrade', content: `checkLevel,${LEVELLING_FROM}` },
  ]),
  // Minutes of the trial.
  rows(userTables.gameSet, [{ id: 'ElvesExperience', value: '30' }]),
  buffRows([
    {
      id: 'frozen',
      name: '冰冻',
      icon: 'frozen',
      des: '被寒气冻住，动弹不得',
      lasts: 1500,
      res: { bufferEffect: 'ef/buff/frozen', canMove: false, canSkill: false },
      ofAFight: true,
    },
  ]),

  rows(propsTables.itemVos, [
    usableItem({
      id: PACT,
      name: '龙灵契约',
      icon: 'elfPact',
      quality: 5,
      des: '使用后永久拥有精灵。',
      // Whoever has bought it wants the elf, not the paper.
      autoUseTip: 1,
      useMagicProId: 'M_Elves',
    }),
    usableItem({
      id: BATCH_SCROLL,
      name: '风卷残云秘卷',
      icon: 'elfScroll',
      quality: 4,
      des: '使用后精灵永久学会风卷残云。',
      useMagicProId: 'M_ElvesSkill',
      useMagicPropar: '2',
    }),
    usableItem({
      id: LUCK_CHARM,
      name: '招财灵符',
      icon: 'elfCharm',
      quality: 4,
      des: '使用后精灵的招财进宝生效7天，可以累加。',
      useMagicProId: 'M_ElvesSkill',
      useMagicPropar: '3,7',
    }),
  ]),
  shelve('mall', PACT, 188, { limit: { ever: 1 }, ...onceOpen }),
  // Learned for good: a second one could not be read.
  shelve('mall', BATCH_SCROLL, 128, { limit: { ever: 1 }, ...forOwners }),
  shelve('mall', LUCK_CHARM, 60, forOwners),

  links({
    [petLinks.ownElves]: mallLink('获得精灵', [PACT]),
    [petLinks.trialOver]: { name: '精灵体验', icon: 'pet', opens: [PET_INVALID] },
  }),
  texts({ 3731: `角色达到${LEVELLING_FROM}级才能培养精灵，先去培养灵宠吧` }),
  tips({
    216: [
      '1. 精灵跟随你，并为你拾取掉落的物品。',
      `2. 角色达到${LEVELLING_FROM}级可以开启升级，按住按钮连续升级。`,
      '3. 精灵为你的每次攻击追加伤害，还有几率冰冻怪物。',
      '4. 每满十星，精灵蜕变为新的模样。',
    ].join('\\n'),
    218: '精灵进阶成功',
    753: '精灵升星成功',
    [TIP_NO_ELVES]: '请先永久拥有精灵',
    23102: '你已经拥有精灵了',
    23103: '该技能已经激活',
  }),
];

/*
 * Builds the tables of the goddess: her growth by stars and grades, two skills, sets of ornaments,
 * the bosses she summons, and the items and messages around them. Growth is counted in steps, one
 * per star, from which grade, strength, cost and summoning chances are all derived. The bosses
 * follow the same list of grades, one boss for each. Tears and caskets are sold in the shop too,
 * once her system is open.
 */
import { PropertyType as P } from '../../../../src/core/attributes/PropertyType';
import { propsTables } from '../../../../src/modules/bag/tables';
import { petTables } from '../../../../src/modules/pet/tables';
import { GoddessSkill, petLinks } from '../../../../src/modules/pet/terms';
import { sceneTables } from '../../../../src/world/scene/tables';
import { GOLD_BOX } from '../../items';
import { headOf } from '../figures';
import { BOSS_STAYS, GODDESS, GODDESS_TEAR, goddessBossOf, goddessPieces } from '../goddess';
import { material } from '../ladders';
import { rows, texts, tips } from '../rows';
import { mallLink, sell, shelve } from '../shelves';
import { passiveSkills } from '../skills/passiveSkills';
import { strengthOf } from '../skills/strength';
import { links } from '../systems';
import { usableItem } from '../usableItem';

/**
 * Opens into one random piece of the first set; the second set is not in it.
 */
const CASKET = 'I2310009';
/**
 * In each grade. With five grades there are 51 rows, the first being the state before any star.
 */
const STARS = 10;
const BOSS = 3;
/**
 * Spread into shop offers to hide them until her system opens.
 */
const onceOpen = { when: { checkSystemOpen: GODDESS } };

/** Her name at each grade, and that of her boss. */
const grades = [
  ['桃夭仙子', '贪念心魔'],
  ['凌波仙子', '嗔念心魔'],
  ['广寒仙子', '痴念心魔'],
  ['紫微元君', '妄念心魔'],
  ['九天玄女', '无相心魔'],
];

/** Before her first star she gives nothing, and summons nobody. */
function stepRow(step: number) {
  // Steps 1 to 10 are grade 1 and step 11 starts grade 2. Without the lower bound step 0 would be
  // grade 0, which has no name in `grades`.
  const grade = Math.max(Math.ceil(step / STARS), 1);
  // A new grade is worth five extra steps: step 10 has strength 10, step 11 has 16.
  const strength = step + (grade - 1) * 5;
  // Ids start at 1 while steps start at 0. The first ten rows cost coins, from 20 to 110; from
  // step 10 on the cost is tears, a quarter of the step rounded down, so 2 at step 10 and 12 at
  // step 50. `step &&` keeps the summoning values at 0 before the first star; at step 1 they are 2
  // calls, "0.31" and "0;0.021".
  return {
    id: step + 1,
    grade,
    star: step - (grade - 1) * STARS,
    name: grades[grade - 1][0],
    act: `nvshen${grade}`,
    ...(step < STARS
      ? { costType: 'consumHeavenlyCoin', costValue: String(20 + step * 10) }
      : { costType: 'consumItem', costValue: `${GODDESS_TEAR},${Math.floor(step / 4)}` }),
    magicName1: `${P.MIN_ATK};${P.MAX_ATK}`,
    magicPar1: `${strength * 4};${strength * 6}`,
    callCount: step && grade + 1,
    dropId: String(step && (30 + step) / 100),
    rate: `0;${step && (20 + step) / 1000}`,
  };
}

/**
 * `effect` is the number and `desc` the words for it, written separately, so a change to one needs
 * the other. The description serves both the skill and the item that unlocks it.
 */
const skills = [
  {
    id: GoddessSkill.SUMMON_RATE,
    itemId: 'I2310010',
    name: '引魔香',
    icon: 'goddessLure',
    effect: '0.5',
    desc: '心魔现身的几率提高一半。',
  },
  {
    id: GoddessSkill.SUMMON_COUNT,
    itemId: 'I2310011',
    name: '照妖镜',
    icon: 'goddessMirror',
    effect: '2',
    desc: '每天可以多召唤2次心魔。',
  },
];

/** The id is the phase of its pieces. Players keep by it for which they have been paid. */
const sets = [
  { id: 1, title: '神女神饰', boxes: 2 },
  { id: 2, title: '瑶池神饰', boxes: 5 },
];

/**
 * Bosses are ten levels apart, from 40 to 80, and their strength is reckoned for the same level.
 * Fields written after the spread of `strengthOf` win over its own. The long tips are joined with
 * a backslash and an n, not with a real line break.
 */
export default [
  rows(
    petTables.tbNvShenBaseData,
    Array.from({ length: grades.length * STARS + 1 }, (_, step) => stepRow(step)),
  ),
  ...skills.flatMap(({ id, itemId, name, icon, effect, desc }) => {
    // Both are derived by adding to the skill's id, so a new skill also claims a skill id and a
    // link id.
    const [skillID, linkID] = [String(400004 + id), 23100 + id];
    // One skill needs all of these together: its own row with the cost, the passive skill shown
    // for it, the item whose use names the skill by id, and the offer in the mall to which the
    // link leads.
    return [
      rows(petTables.tbNvShenSkillData, [
        { id, costType: 'consumItem', costValue: `${itemId},1`, effect, skillID, linkID },
      ]),
      ...passiveSkills([{ id: skillID, name, icon, desc }]),
      rows(propsTables.itemVos, [
        usableItem({
          id: itemId,
          name,
          icon,
          quality: 5,
          lv: 55,
          des: `使用后激活神女技能：${desc}`,
          useMagicProId: 'M_NvShenSkill',
          useMagicPropar: String(id),
        }),
      ]),
      // It works for good: a second one could not be used.
      shelve('mall', itemId, 300, { limit: { ever: 1 }, ...onceOpen }),
      links({ [linkID]: mallLink('商城', [itemId]) }),
    ];
  }),
  rows(
    petTables.tbNvShenEquipData,
    sets.map(({ id, title, boxes }) => ({
      id,
      title,
      equips: goddessPieces(id).join(','),
      showID: goddessPieces(id)[0],
      rewardParam: `${GOLD_BOX},${boxes}`,
    })),
  ),
  rows(
    sceneTables.monsterTemps,
    grades.map(([, name], i) => ({
      id: goddessBossOf(i + 1),
      name,
      res: 'xinmo',
      lv: 40 + i * 10,
      quality: BOSS,
      hpPbCount: 5,
      mainType: 1,
      ...strengthOf(40 + i * 10, 'guihuo', true),
      movespeed: 160,
      monsterScale: 1.3,
      bigBloodType: 2,
      bossHead: headOf('guihuo'),
      corpseLastTime: 2000,
    })),
  ),

  rows(propsTables.itemVos, [
    usableItem({
      id: CASKET,
      name: '神饰宝匣',
      icon: 'goddessCasket',
      quality: 5,
      des: '随机开出一件神女神饰。',
      batch: 1,
      useMagicProId: 'M_RandomItem',
      useMagicPropar: goddessPieces(1)
        .map((id) => `${id},1`)
        .join(';'),
    }),
  ]),
  ...material({
    id: GODDESS_TEAR,
    name: '神女泪',
    icon: 'goddessTear',
    quality: 4,
    price: 6,
    usedAt: petLinks.raiseGoddess,
    system: GODDESS,
    des: '用于提升神女。击败心魔可以获得。',
  }),
  ...sell(CASKET, 80, onceOpen),

  texts({
    3067: '进 阶',
    3105: '升 星',
    3238: '首次佩戴一套{title}可获得',
    3431: '确定({seconds}秒)',
    3634: '成功击败{name}',
  }),
  tips({
    235: '神女提升成功',
    257: [
      '1. 神女点亮第一颗星后，在野外击杀怪物有几率召唤出心魔。',
      `2. 召唤次数每天零点恢复，心魔停留${BOSS_STAYS}分钟。`,
      '3. 击败心魔获得神女泪，并有几率获得神饰。',
      '4. 首次佩戴齐一套神饰可以获得奖励。',
    ].join('\\n'),
    578: '已在当前页面',
    23104: '神女引出了{name}，快去击败它',
    23105: '集齐{title}，奖励已发放',
  }),
];

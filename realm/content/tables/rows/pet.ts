/*
 * Turns a short list of pet kinds into the tables behind them: a row for each step of growth, the
 * pets' active and passive skills, the items that activate and feed them, and the pet window with
 * its links. `rowsOfKind` does the work for one kind, taking step rows from `stepRow`, which asks
 * `costAt` for the price. Row and skill ids are computed from the pet's id, so the tables refer to
 * each other without a list of ids. Players' pets are stored by kind id, so a change to those
 * numbers reaches everything derived from them.
 */
import { PropertyType as P } from '../../../../src/core/attributes/PropertyType';
import { GameEnum } from '../../../../src/core/GameEnum';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import { petTables } from '../../../../src/modules/pet/tables';
import { FROST_PET, ID_PET, PET, petLinks } from '../../../../src/modules/pet/terms';
import { PANDA_CHARM, PET_FOOD, QILIN_EGG } from '../../items';
import { GODDESS } from '../goddess';
import { material } from '../ladders';
import { freezeRate, PET_ATTACK } from '../pets';
import { rows, texts, tips } from '../rows';
import { type PassiveSkill, passiveSkills } from '../skills/passiveSkills';
import { circleAtAim, skillRows } from '../skills/skillRows';
import { atAim, atCaster, blow, clip } from '../skills/timeline';
import { links, system } from '../systems';
import { OFFERED } from '../usableItem';
import { mallPrices } from '../worth';

/** The `type`s of a pet's skills: upon one enemy, and upon a group. */
const PetSkill = { single: 8, group: 14 } as const;
/**
 * Five grades of ten stars make steps 0 to 50, hence 51 rows for each pet.
 */
const STARS = 10;
/** The player's level that each grade asks for. */
const gradeLevels = [15, 30, 50, 70, 90];

interface Kind {
  /** For good: players keep their pets by it. */
  id: number;
  name: string;
  act: string;
  /**
   * Goes into the pet's rows as it is; strength comes from `worth`, not from this.
   */
  quality: number;
  /** Its attributes and its food beside those of the first kind. */
  worth: number;
  /** The item that activates it; coins without one. */
  token?: string;
  /**
   * `hurt` is in percent before `PET_ATTACK` scales it. `desc` is the start of a sentence that
   * ends with the number of enemies, so it must close with its verb.
   */
  strike: { name: string; icon: string; hurt: number; desc: string };
  /** Each with the step that brings it. */
  passives: (Omit<PassiveSkill, 'id'> & { step: number })[];
}

/**
 * The first kind is the measure, with a worth of 1. It has no token, so it is activated for
 * nothing and pays coins in its first grade.
 */
const kinds: Kind[] = [
  {
    id: 1,
    name: '赤焰灵狐',
    act: 'linghu',
    quality: 3,
    worth: 1,
    strike: { name: '狐火扑咬', icon: 'foxFire', hurt: 100, desc: '挟着狐火扑向' },
    passives: [
      { step: 1, name: '灵狐之佑', icon: 'foxWard', desc: '主人的生命提高200点。', gives: [P.HP, 200] },
      { step: 11, name: '五尾焰心', icon: 'foxFire', desc: '主人的攻击提高2%。', gives: [P.ATK_RATIO, 0.02] },
    ],
  },
  {
    id: FROST_PET.petId,
    name: '霜角麒麟',
    act: 'bingqilin',
    quality: 4,
    worth: 1.5,
    token: QILIN_EGG,
    strike: { name: '霜角冲撞', icon: 'frostHorn', hurt: 130, desc: '用寒冰双角撞向' },
    passives: [
      {
        step: 1,
        name: '玄冰之息',
        icon: 'freeze',
        desc: `冰冻等级提高${FROST_PET.level}，灵宠攻击时冻住怪物的几率提高${freezeRate(FROST_PET.level) * 100}%。`,
        gives: [P.MB_LEVEL, FROST_PET.level],
      },
    ],
  },
  {
    id: 3,
    name: '翠竹熊猫',
    act: 'xiongmao',
    quality: 5,
    worth: 2,
    token: PANDA_CHARM,
    strike: { name: '泰山压顶', icon: 'pandaPaw', hurt: 160, desc: '圆滚滚地压向' },
    passives: [
      {
        step: 1,
        name: '竹报平安',
        icon: 'bambooWard',
        desc: '主人的生命提高3%。',
        gives: [P.HP_RATIO, 0.03],
      },
    ],
  },
];

/**
 * Step 11 of pet 1 is row 111. There is room for steps up to 99, and passives name the step that
 * unlocks them by this same id.
 */
const rowId = (petId: number, step: number) => petId * 100 + step;

/**
 * The price stands on the row the player leaves: row 0 holds the price of activation, row 1 that
 * of reaching step 2.
 */
function costAt({ token, worth }: Kind, step: number) {
  const item = (id: string, count: number) => ({ costType: 'consumItem', costValue: `${id},${count}` });
  // A gift: its summoning calls it for nothing, too.
  if (!token && !step) return {};
  // Step 0 has already returned, so coins run from 1500 at step 1 to 5500 at step 9. Food follows
  // from step 10.
  if (!token && step < STARS) return { costType: 'consumBindMoney', costValue: String(1000 + step * 500) };
  // A token is asked for once, at step 0. Later steps cost food, rounded up: with a worth of 2,
  // step 1 takes 1 and step 49 takes 20.
  return token && !step ? item(token, 1) : item(PET_FOOD, Math.ceil(((step + 1) * worth) / 5));
}

/** Step 0 is not activated, and shows what activating brings. */
function stepRow(kind: Kind, petId: number, step: number) {
  const { name, act, quality, worth } = kind;
  // Lets step 0 use the numbers of step 1, the preview a player sees before activating.
  const reached = Math.max(step, 1);
  // Rounding up keeps step 10 in grade 1 as its tenth star; step 11 opens grade 2.
  const grade = Math.ceil(reached / STARS);
  // A star adds 1 and a new grade 4 more: for a worth of 1, step 10 has 14 and step 11 has 19.
  const strength = worth * (4 + reached + (grade - 1) * 4);
  // Amounts per point of strength, so 5 points give 120 HP. Names and values are joined separately
  // and match because both follow the object's key order. JavaScript puts integer keys in
  // ascending order whatever is written here, so the freeze level's place depends on its key as
  // well.
  const gives = {
    [P.HP]: 24,
    [P.MIN_ATK]: 1.6,
    [P.MAX_ATK]: 2.4,
    [P.MIN_DEF]: 0.8,
    [P.MAX_DEF]: 1.2,
    [P.MB_LEVEL]: 2,
  };
  // `lv` rounds down where `grade` rounds up: step 10 is still grade 1 with ten stars, but already
  // asks for level 30, needed to enter grade 2. `star` stays 0 at step 0.
  return {
    id: rowId(petId, step),
    petId,
    lv: gradeLevels[Math.floor(step / STARS)],
    quality,
    grade,
    star: step && step - (grade - 1) * STARS,
    ...costAt(kind, step),
    // With the closing ";" the freeze level is the last but one, where `damage` reads it.
    magicName1: `${Object.keys(gives).join(';')};`,
    magicPar1: `${Object.values(gives)
      .map((rate) => Math.round(rate * strength))
      .join(';')};`,
    name,
    act,
    scale: 0.72,
  };
}

function rowsOfKind(kind: Kind) {
  const petId = kind.id;
  // Pet ids start at 1, skill ids at an offset of 0.
  const index = petId - 1;
  const { name, icon, hurt, desc } = kind.strike;
  // For the description only; the skill rows receive the unscaled `hurt`.
  const share = Math.round(hurt * PET_ATTACK);
  // The two ranges lie 100 apart, which leaves room for 100 kinds.
  const [single, group] = [300000 + index, 300100 + index];
  // Three ids are reserved for each kind: the first has 400010 to 400012. A fourth passive would
  // take the next kind's first id.
  const passives = kind.passives.map((skill, i) => ({ ...skill, id: 400010 + index * 3 + i }));
  const strike = { name, icon, hurt, distance: 120, cd: 1500 };
  // Skill row ids are petId × 10 for the active pair, then one more for each passive: 10, 11 and
  // 12 for the first kind. The two strikes differ in radius, 40 against 160, in number of targets,
  // 1 against 4, and in their effects.
  return [
    rows(
      sharedTables.tbPetBaseData,
      Array.from({ length: gradeLevels.length * STARS + 1 }, (_, step) => stepRow(kind, petId, step)),
    ),
    rows(petTables.tbPetSkillData, [
      { id: petId * 10, petId, skillType: 1, skillID: String(single), qunSkill: String(group) },
      ...passives.map(({ id, step }, i) => ({
        id: petId * 10 + i + 1,
        petId,
        skillID: String(id),
        costType: 'checkPetLv',
        costValue: String(rowId(petId, step)),
      })),
    ]),
    ...passiveSkills(passives),
    ...skillRows([
      {
        ...strike,
        id: single,
        area: circleAtAim(40, 1),
        shows: [clip('attack_01'), atCaster(150, 'skill/bite_cast', { scale: 0.7 }), blow(400)],
        desc: `${desc}一个敌人，造成主人攻击力${share}%的伤害。`,
        row: { type: PetSkill.single },
      },
      {
        ...strike,
        id: group,
        area: circleAtAim(160, 4),
        shows: [clip('attack_01'), atAim(400, 'skill/fireball_impact'), blow(400)],
        desc: `${desc}最多4个敌人，造成主人攻击力${share}%的伤害。`,
        row: { type: PetSkill.group },
      },
    ]),
  ];
}

/**
 * The system opens at the level the first grade asks for, and the two activating items carry the
 * same level. The links open tabs by position, so `raiseGoddess` relies on the goddess being third
 * in `tabs`.
 */
export default [
  ...system({
    id: ID_PET,
    name: '灵宠',
    icon: 'pet',
    level: gradeLevels[0],
    popup: 'pet',
    window: PET,
    menu: { place: 'bottom' },
    tabs: [
      { id: 2301, name: '灵宠' },
      { id: GameEnum.ID_ELVES, name: '精灵', level: 35, terms: { checkPetLevel: 1 } },
      { id: GODDESS, name: '神女', level: 55 },
    ],
  }),
  links({
    [petLinks.raisePet]: { name: '培养灵宠', icon: 'pet', system: ID_PET, opens: [PET, 1] },
    [petLinks.raiseGoddess]: { name: '培养神女', icon: 'pet', system: GODDESS, opens: [PET, 3] },
  }),
  ...kinds.flatMap(rowsOfKind),
  ...passiveSkills([
    {
      id: 400001,
      name: '冰冻',
      icon: 'freeze',
      desc: `灵宠攻击时冻住怪物的几率，每100级为${freezeRate(100) * 100}%。`,
    },
  ]),

  ...[
    {
      id: PET_FOOD,
      name: '灵兽仙果',
      icon: 'petFood',
      quality: 3,
      price: mallPrices.petFood,
      des: '灵宠最爱吃的仙果，用于灵宠进阶。',
    },
    {
      id: QILIN_EGG,
      name: '麒麟冰卵',
      icon: 'qilinEgg',
      quality: 4,
      price: 680,
      lv: gradeLevels[0],
      isSingle: true,
      autoUseTip: OFFERED,
      des: '寒气逼人的卵，用于激活灵宠霜角麒麟，它能击碎侠名试炼首领的护盾。',
    },
    {
      id: PANDA_CHARM,
      name: '翠玉竹笋',
      icon: 'pandaShoot',
      quality: 5,
      price: 1280,
      lv: gradeLevels[0],
      isSingle: true,
      autoUseTip: OFFERED,
      des: '香气传得很远，用于激活灵宠翠竹熊猫。',
    },
  ].flatMap((item) => material({ ...item, usedAt: petLinks.raisePet, system: ID_PET })),

  texts({ 3772: '主动技能', 3773: '被动技能' }),
  tips({
    400: '激活条件不足',
    799: '进阶材料不足',
    800: '灵宠激活成功',
    895: [
      '1. 激活的灵宠都为你增加属性，无论是否出战。',
      '2. 同时只有一只灵宠出战，它会攻击你选中的怪物。',
      '3. 每次进阶点亮一颗星，十星之后升入下一阶。',
      '4. 更高的阶数需要更高的角色等级。',
    ].join('\\n'),
    918: '请先激活该灵宠',
  }),
];

/*
 * Makes everything the relics need: the ladder of stages and stars, three passive skills for each
 * relic, the fragment item with its price, links, texts and rules. One function builds the rows of
 * a single relic, and the export runs it over the whole list, then adds what the relics share: the
 * pouch, the system with its tabs and the setting that names the fragment items. It relies on the
 * lists of relics, facts, fragments and table names having the same order.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { propsTables } from '../../../../src/modules/bag/tables';
import {
  FRAGMENT_ITEMS,
  fragmentGain,
  fragments,
  FRAGMENTS_GAIN,
  FULL_STEP,
  relicTableNames,
  SHENGWU_SYSTEM,
  shengwuTables,
} from '../../../../src/modules/shengwu/tables';
import { Shengwu } from '../../../../src/modules/shengwu/terms';
import { LINK_ID_ONLINE_REWARD } from '../../../../src/modules/shenqi/terms';
import { userTables } from '../../../../src/modules/user/tables';
import { ladderSteps, type Rates, worth } from '../ladders';
import { laterLevels } from '../laterLevels';
import { levelWords } from '../rebirths';
import { rows, texts, tips } from '../rows';
import { sell } from '../shelves';
import { passiveSkills } from '../skills/passiveSkills';
import { links, system } from '../systems';
import { RELIC_POUCH, relics } from '../treasureLooks';
import { usableItem } from '../usableItem';

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF, HP_ZL_P, ATTACK_ZL_P, DEFENSE_ZL_P, HURT_RATIO } =
  PropertyType;

/** The player's level that a relic's first stage needs; each further one needs two more. */
const FIRST_STAGE_AT = 48;
/** What counts is the power in an item; and its price. */
const WORTH = 10;
const PRICE = 10;
/** The stages at which a relic gains a skill. */
const SKILL_STAGES = [5, 15, 30];

const itemOf = (type: number) => `I231600${type}`;
/**
 * Type 2 at place 1 gives 231621. The type moves the id by tens, so a relic has room for ten
 * skills before it runs into the next one.
 */
const skillOf = (type: number, place: number) => 231_600 + type * 10 + place;

/** `special` grows with the stage; each skill adds to `share`. */
const facts: { gives: Rates; special: string; share: [key: string, words: string]; skills: string[] }[] = [
  {
    gives: { [HP]: 30, [MIN_ATK]: 1, [MAX_ATK]: 1.5, [MIN_DEF]: 1, [MAX_DEF]: 1.5 },
    special: PropertyType.SK_BOSSMIANSHANG,
    share: [HP_ZL_P, '生命'],
    skills: ['百草', '回春', '长生'],
  },
  {
    gives: { [HP]: 10, [MIN_ATK]: 2, [MAX_ATK]: 3, [MIN_DEF]: 1, [MAX_DEF]: 1.5 },
    special: PropertyType.SK_BOSSBAOJI,
    share: [ATTACK_ZL_P, '攻击'],
    skills: ['悟道', '通玄', '天机'],
  },
  {
    gives: { [HP]: 12, [MIN_ATK]: 1, [MAX_ATK]: 1.5, [MIN_DEF]: 2, [MAX_DEF]: 3 },
    special: PropertyType.SK_PkMianshang,
    share: [DEFENSE_ZL_P, '防御'],
    skills: ['龙鳞', '镇岳', '不灭'],
  },
  {
    gives: { [HP]: 10, [MIN_ATK]: 2.4, [MAX_ATK]: 3.6, [MIN_DEF]: 1, [MAX_DEF]: 1.2 },
    special: PropertyType.SK_BOSSZENGSHANG,
    share: [HURT_RATIO, '造成的伤害'],
    skills: ['噬魂', '蚀日', '灭世'],
  },
];

/**
 * Computed once, since all relics climb the same steps; only what a step gives differs.
 */
const steps = ladderSteps({ levels: FULL_STEP.level });

/**
 * The index counts from 0 and picks from the lists; the type counts from 1 and goes into the ids
 * of items, skills, links and tips. Mixing them up would hand a relic the data of its neighbour.
 */
function relicRows(index: number) {
  const type = index + 1;
  const { name, title } = relics[index];
  // The three skills add 2, 3 and 4 percent to `share`, at stages 5, 15 and 30. The description
  // and the value are both made from the skill's place, so they agree.
  const { gives, special, share, skills } = facts[index];
  const item = itemOf(type);
  const icon = `relic${type}`;
  return [
    rows(
      shengwuTables[relicTableNames[index]],
      steps.map(({ lv, star, step }) => {
        // Growth is a little faster than even: step 35 counts as 35 × 1.1 = 38.5, and step 70 as
        // 70 × 1.2 = 84.
        const [names, values] = worth(gives, step * (1 + step / 350));
        // Mind the columns: `id` holds the stage and `lv` the star. Stage 5 needs level 48 + 2 × 4
        // = 56, and at star 4 it costs 50 + 8 = 58. The special effect is 0 at stage 1 and 0.012
        // at stage 5. The skills list holds all those reached so far, so stage 15 carries the
        // first two.
        return {
          id: lv,
          lv: star,
          check: 'checkLevel',
          checklv: FIRST_STAGE_AT + 2 * (lv - 1),
          costproper: fragments[index].word,
          costvalues: 10 * lv + 2 * star,
          attributeNames: names.join(';'),
          attributeValues: values.join(';'),
          showicon: icon,
          effect_param: [special, 0, ((lv - 1) * 3) / 1000].join(),
          nameimg: icon,
          skillid: SKILL_STAGES.flatMap((stage, place) => (lv >= stage ? String(skillOf(type, place)) : [])),
        };
      }),
    ),
    ...passiveSkills(
      skills.map((skill, place) => ({
        id: skillOf(type, place),
        name: skill,
        icon: `${icon}_${place}`,
        desc: `被动：${share[1]}提高${place + 2}%。${name}达到${SKILL_STAGES[place]}阶时激活。`,
        gives: [share[0], (place + 2) / 100],
      })),
    ),
    rows(propsTables.itemVos, [
      usableItem({
        id: item,
        name: `${name}碎片`,
        icon,
        quality: 4,
        mainType: 4,
        batch: 1,
        des: `使用后获得${WORTH}点${name}灵力，用于提升${title}。`,
        useMagicProId: fragmentGain(type),
        useMagicPropar: String(WORTH),
        way: [String(LINK_ID_ONLINE_REWARD)],
      }),
    ]),
    ...sell(item, PRICE, { when: { checkSystemOpen: SHENGWU_SYSTEM }, isUsed: true }),
    links({
      [SHENGWU_SYSTEM + type]: {
        name: title,
        icon: 'relic',
        system: SHENGWU_SYSTEM + type,
        opens: [Shengwu, type],
      },
    }),
    texts({ [fragments[index].text]: `${name}灵力：` }),
    tips({
      [61 + type]: [
        `1. 消耗${name}灵力提升${title}，每枚${name}碎片含${WORTH}点；长按按钮可连续升级。`,
        '2. 每十星晋升一阶，阶数越高，所需的角色等级越高。',
        `3. 达到${SKILL_STAGES.join('、')}阶时各激活一个技能。`,
      ].join('\\n'),
    }),
  ];
}

/**
 * The tab ids, system + i + 1, are the same numbers that the links of the single relics name as
 * their system, so both must change together. The setting lists the fragment items in the order of
 * their types.
 */
export default [
  ...relics.flatMap((_, index) => relicRows(index)),
  rows(userTables.gameSet, [{ id: FRAGMENT_ITEMS, value: relics.map((_, i) => itemOf(i + 1)).join(';') }]),
  rows(propsTables.itemVos, [
    usableItem({
      id: RELIC_POUCH,
      name: '圣物锦囊',
      icon: 'relicPouch',
      quality: 4,
      mainType: 4,
      batch: 1,
      des: `打开后获得四种圣物的灵力各${WORTH}点。圣物${levelWords(laterLevels.relics)}开放。`,
      useMagicProId: FRAGMENTS_GAIN,
      useMagicPropar: String(WORTH),
      way: [String(LINK_ID_ONLINE_REWARD)],
    }),
  ]),
  ...system({
    id: SHENGWU_SYSTEM,
    name: '圣物',
    level: laterLevels.relics,
    icon: 'relic',
    window: Shengwu,
    menu: { place: 'top' },
    tabs: relics.map(({ name }, i) => ({ id: SHENGWU_SYSTEM + i + 1, name })),
  }),
  texts({ 2153: '对首领暴击', 2154: '对首领减伤', 2155: '对首领增伤', 3677: '对人增伤', 3678: '对人减伤' }),
  tips({ 23_160: '圣物灵力不足' }),
];

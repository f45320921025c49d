import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { GameEnum } from '../../../../src/core/GameEnum';
import { standIns } from '../../../../src/core/helpers/goods';
import { TaskConditionType } from '../../../../src/core/tasks/TaskConditionType';
import { propsTables } from '../../../../src/modules/bag/tables';
import { userTables } from '../../../../src/modules/user/tables';
import { zhuanshengTables } from '../../../../src/modules/zhuansheng/tables';
import { rebirthText, TIP_OFFER_GOLD } from '../../../../src/modules/zhuansheng/terms';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { abyssBosses, LINK_RARE_BOSSES, personalBosses, rareBosses } from '../../bosses';
import { dropEffectOf } from '../../effects/dropEffectOf';
import { IRON, STAR_STONE, STONE } from '../../items';
import { equipmentIcon } from '../../pictures/icons';
import { rebirthNames, rebirthTitle } from '../../pictures/rebirthNames';
import { rebirthCap } from '../rebirths';
import { rows, spendings, texts } from '../rows';
import { shopLinks } from '../shelves';
import { links, onButton, redDots, system } from '../systems';
import { taskLinks } from '../tasks/aims';
import { branch, branchTaskId, rewardColumns } from '../tasks/branch';
import { errands } from '../tasks/errands';
import { nameOf } from '../tasks/nameOf';
import { rebirthTales } from '../tasks/rebirthTales';
import { rebornPhase } from './equipment';
import { castingSoulCaps, strengthenCaps } from './forging';

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF } = PropertyType;
const { HAND_IN, KILL, SPEND, PURCHASE, SUBMIT_GOLD, ZHI_XIAN_REBIRTH, ZHI_XIAN_TALK } = TaskConditionType;

const LAST = rebirthNames.length;
const STAGES = [1, 2, 3];
/** Levels from the opening of one stage to the next; the last opens at the cap. */
const STAGE_GAP = 10;
const QUALITY = 5;
/** For one round: a day offers more. */
const BOUNTIES = 2;
/** What each stage gives. */
const stones = [STONE, IRON, STAR_STONE];

const openLvOf = (rebirths: number, stage: number) =>
  rebirthCap(rebirths) - (STAGES.length - stage) * STAGE_GAP;
/** The runs, by the rebirths that the player has behind him. */
const runs = rebirthNames.map((_, i) => i);

/** What a rebirth grants, for the slots of its own page: finer than what the next bosses leave. */
const treasures = [
  { kind: 'necklace', name: '项链', slot: 4 },
  { kind: 'bracer', name: '护腕', slot: 5 },
  { kind: 'ring', name: '戒指', slot: 8 },
] as const;
const treasureId = (rebirth: number, slot: number) => `E00${slot}8${rebirth}00`;

const ABYSS_PAGE = 21_104;
/** Whom a stage may ask for, and the page where he is found. */
const lords = [
  ...rareBosses.map((boss) => ({ ...boss, page: LINK_RARE_BOSSES })),
  ...abyssBosses.map((boss) => ({ ...boss, page: ABYSS_PAGE })),
  ...personalBosses.slice(-1).map((boss) => ({ ...boss, page: errands.personalBoss.link })),
].sort((a, b) => b.level - a.level);

/** The strongest that is open by then, and that no earlier stage of the run asks for. */
function lordOf(rebirths: number, stage: number): (typeof lords)[number] {
  const earlier = STAGES.slice(0, stage - 1).map((one) => lordOf(rebirths, one));
  return lords.find((one) => one.level <= openLvOf(rebirths, stage) && !earlier.includes(one))!;
}

/**
 * A stage wants 100 points. Fighting alone brings them; money and gold only shorten the way, and stand last, for the list is in
 * the order of the ids: so the lords' stand before those of the first stage. Some are only for who has them from an earlier
 * version.
 */
function tasksOf(rebirths: number, stage: number) {
  const weight = rebirths + stage;
  const lord = lordOf(rebirths, stage);
  const formerLord = rareBosses.findLast(({ level }) => level <= openLvOf(rebirths, stage)) ?? rareBosses[0];
  const [kills, coins, gold] = [20 + 10 * weight, 5000 * weight, 20 * weight];
  const hunt = {
    type: KILL,
    par: [kills],
    addPoint: 20,
    roundCount: 5,
    words: `斩杀任意妖物${kills}只`,
    linkID: taskLinks.hunt,
  };
  const payment = {
    type: SPEND,
    par: [standIns.bindMoney, coins],
    addPoint: 15,
    roundCount: 2,
    words: `花费绑定铜钱${coins}`,
    // The mall takes gold.
    linkID: errands.forge.link,
  };
  const offering = { type: SUBMIT_GOLD, par: [gold], addPoint: 10, roundCount: 2, words: `供奉元宝${gold}` };
  const duel = { type: KILL, addPoint: 40, roundCount: 1 };
  const idOf = (no: number) => rebirths * 100 + stage * 10 + no;
  const former = [
    { id: idOf(0), ...hunt },
    { id: idOf(1), ...payment },
    {
      id: idOf(2),
      type: PURCHASE,
      par: [3],
      addPoint: 10,
      roundCount: 1,
      words: '购买任意商品3件',
      linkID: shopLinks.mall,
    },
    { id: idOf(3), ...offering, addPoint: 50 },
    { id: idOf(4), ...offering },
    {
      id: idOf(5),
      ...duel,
      par: [formerLord.id, 1],
      words: `战胜${formerLord.name}`,
      linkID: LINK_RARE_BOSSES,
    },
  ];
  const offered = [
    {
      id: rebirths * 100 + stage,
      ...duel,
      par: [lord.id, 1],
      words: `战胜${lord.name}`,
      linkID: lord.page,
    },
    { id: idOf(6), ...hunt },
    {
      id: idOf(7),
      type: HAND_IN,
      par: ['bounty', BOUNTIES],
      addPoint: 15,
      roundCount: 2,
      words: `完成悬赏任务${BOUNTIES}次`,
      linkID: taskLinks.bounty,
    },
    { id: idOf(8), ...payment, words: `捷径：${payment.words}` },
    { id: idOf(9), ...offering, words: `捷径：${offering.words}` },
  ];
  return { offered, former };
}

/** Added to the rebirth's own number for the talks of its three stages, and for that when all is done. */
const TALKS = [0, 20, 30, 40];
const FIRST_TALK_LINK = 4291;

/** Who has something to say to him on his way to a rebirth. */
const talks = rebirthTales.flatMap(({ stages, welcome }, rebirths) =>
  [...stages, welcome].map(([of, title, words], i) => ({
    rebirths,
    no: TALKS[i] + rebirths + 1,
    of: String(of),
    title,
    words,
  })),
);
const talkers = [...new Set(talks.map(({ of }) => of))];

export default [
  // Stands first in the list of tasks, from the first stage on.
  branch(
    ZHI_XIAN_REBIRTH,
    runs.map((rebirths) => ({
      no: rebirths + 1,
      title: `转生·${rebirthNames[rebirths]}`,
      text: '历经转生试炼',
      goal: [rebirths + 1],
      level: openLvOf(rebirths, 1),
      link: GameEnum.LINK_ID_REBIRTH,
      reward: { gold: 50 * (rebirths + 1), items: [[stones[2], 5 * (rebirths + 1)]] },
      more: { sort: rebirths + 1 },
    })),
  ),
  branch(
    ZHI_XIAN_TALK,
    talks.map(({ rebirths, no, of, title, words }) => ({
      no,
      title,
      text: `拜访${nameOf(of)}`,
      goal: [of, 1],
      link: FIRST_TALK_LINK + talkers.indexOf(of),
      reward: { money: 20_000 * (rebirths + 1), items: [[stones[0], 5]] },
      // A talk waits from its beginning to be handed in.
      more: { completetask: `拜访${nameOf(of)}`, talk: words },
    })),
  ),
  rows(
    userTables.zhuanshengVos,
    [...runs, LAST].map((id) => {
      const worth = id * (id + 3);
      return {
        id,
        // It stands before a slot's name in tooltips; who was never reborn reads only the slot.
        title: id ? rebirthTitle(id) : '',
        strengthenLimitLv: strengthenCaps(id).join(';'),
        castingSoulLimitLv: castingSoulCaps(id).join(';'),
        attributeNames: [HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF],
        attributeValues: [500, 25, 35, 10, 15].map((rate) => String(rate * worth)),
        desc: '九转功成，超脱轮回。天地之间，再无境界能困住你。',
        ...(id < LAST && {
          kadengji: rebirthCap(id),
          desc: `${rebirthTales[id].behind}\n历三重试炼，破等级之限，再开一页装备栏。`,
          awardEquips: treasures.map(({ slot }) => treasureId(id + 1, slot)),
          guideTaskIds: talks
            .filter(({ rebirths }) => rebirths === id)
            .map(({ no }) => branchTaskId(ZHI_XIAN_TALK, no))
            .join(';'),
        }),
      };
    }),
  ),
  rows(
    zhuanshengTables.zhuanshengStepVos,
    runs.flatMap((lv) =>
      STAGES.map((step) => {
        const [awardMagic, awardParams] = rewardColumns({ items: [[stones[step - 1], 10 * (lv + 1)]] });
        const taskIds = tasksOf(lv, step).offered.map(({ id }) => String(id));
        return { lv, step, targetPoint: 100, openLv: openLvOf(lv, step), awardMagic, awardParams, taskIds };
      }),
    ),
  ),
  rows(
    zhuanshengTables.zhuanshengTaskVos,
    runs
      .flatMap((lv) => STAGES.flatMap((stage) => Object.values(tasksOf(lv, stage)).flat()))
      .map(({ par, words, ...row }) => ({
        ...row,
        par: par.map(String),
        descAccept: words,
        descComplete: `${words}（已达成）`,
      })),
  ),
  rows(
    propsTables.equipVos,
    rebirthNames.flatMap((realm, i) =>
      treasures.map(({ kind, name, slot }) => {
        const icon = `${equipmentIcon(kind, QUALITY + 1)}.png`;
        return {
          id: treasureId(i + 1, slot),
          name: realm + name,
          quality: QUALITY,
          lv: rebirthCap(i),
          rct: i + 1,
          posStr: String(slot),
          canEquip: 1,
          attributeNames: [MIN_ATK, MAX_ATK],
          attributeValues: [1.1, 1.7].map((rate) => String(Math.round(rate * rebirthCap(i)))),
          subType: '0',
          autoUseTip: 1,
          phase: rebornPhase(i + 1),
          icon,
          dropicon: icon,
          dropEffect: dropEffectOf(QUALITY),
          way: [String(GameEnum.LINK_ID_REBIRTH)],
          des: `${rebirthTitle(i + 1)}功成之时，天地所赐。`,
        };
      }),
    ),
  ),
  ...system({
    id: GameEnum.ID_ZHUAN_SHENG,
    name: '转生',
    level: openLvOf(0, 1),
    icon: 'rebirth',
    window: UIEnum.ZhuanSheng,
  }),
  // Either button shows only while its step is what the window's dot calls for.
  redDots(
    [
      { id: 'ZhuanSheng_start', MdrName: 'ZhuanshengStartMediator', BtnInfo: 'btn_start' },
      { id: 'ZhuanSheng_end', MdrName: 'ZhuanshengTaskMediator', BtnInfo: 'btn_openZs' },
    ].map((dot) => ({ ...dot, children: [UIEnum.ZhuanSheng], ...onButton })),
  ),
  links({
    [GameEnum.LINK_ID_REBIRTH]: {
      name: '转生',
      icon: 'rebirth',
      system: GameEnum.ID_ZHUAN_SHENG,
      opens: [UIEnum.ZhuanSheng],
    },
    ...Object.fromEntries(
      talkers.map((of, i) => [
        FIRST_TALK_LINK + i,
        { name: nameOf(of), icon: 'rebirth' as const, does: [GameEnum.MOVE_NPC, of] },
      ]),
    ),
  }),
  spendings({ [TIP_OFFER_GOLD]: '供奉' }),
  texts(
    Object.fromEntries(
      rebirthTales.flatMap(({ left, hints }, rebirths) =>
        [left, ...hints].map((words, stage) => [rebirthText(rebirths, stage), words]),
      ),
    ),
  ),
  texts({
    2011: '{roleLv}开启',
    3136: '已完成',
    3932: '达到{roleLv}，开启第{stage}重试炼。悬赏与日常可得经验',
  }),
];

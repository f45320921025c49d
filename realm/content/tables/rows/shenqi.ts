/*
 * Builds the rows of the artefacts: what each gives and which VIP level activates it, the reward
 * for time spent online, and the ways to the window through menu, links, red dots and a notice
 * button. Looks come from the shared list of artefacts and the figures from the facts here, joined
 * by id.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import {
  FIRST_SHENQI,
  SHENQI_SYSTEM,
  shenqiDots,
  shenqiTables,
  shenqiTabBase,
} from '../../../../src/modules/shenqi/tables';
import {
  LINK_ID_ONLINE_REWARD,
  LINK_ID_SHEN_QI,
  NOTICE_BUTTON_10,
  SHENQI,
} from '../../../../src/modules/shenqi/terms';
import { type Rates, worth } from '../ladders';
import { noticeButtons } from '../noticeButtons';
import { questions, rows, tips } from '../rows';
import { links, redDots, system } from '../systems';
import { artefacts, RELIC_POUCH } from '../treasureLooks';

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF, HURT_RATIO, RHURT_RATIO, ATTACK_ZL_P, HP_ZL_P } =
  PropertyType;
/**
 * All three are registered as red dots, but only `reward` and `activate` belong to the system;
 * `waiting` serves the notice button.
 */
const { waiting, reward, activate } = shenqiDots;
const MINUTE = 60_000;

/**
 * Keyed by the id of the artefact. There is no fallback, so an artefact added to the shared list
 * needs an entry here, or building the rows throws.
 */
const facts: Record<number, { vip: number; gives: Rates; tale: string }> = {
  1: {
    vip: 1,
    gives: { [HP]: 800, [MIN_ATK]: 30, [MAX_ATK]: 45, [MIN_DEF]: 20, [MAX_DEF]: 30 },
    tale: '塔中自有乾坤。激活后每在线十分钟可领取一份奖励，每日三次。',
  },
  2: {
    vip: 3,
    gives: { [MIN_ATK]: 70, [MAX_ATK]: 105, [HP]: 1200, [HURT_RATIO]: 0.03 },
    tale: '西王母梳妆之镜，能照见过去未来。持镜之人，一眼便知敌手破绽。',
  },
  3: {
    vip: 5,
    gives: { [HP]: 3000, [MIN_DEF]: 80, [MAX_DEF]: 120, [RHURT_RATIO]: 0.05 },
    tale: '天界之门所化的古钟。钟声一响，万法不侵，诸邪退避。',
  },
  4: {
    vip: 7,
    gives: { [MIN_ATK]: 180, [MAX_ATK]: 270, [HP]: 3000, [ATTACK_ZL_P]: 0.05 },
    tale: '伏羲以玉石为身、天丝为弦。琴音可安人心，亦可破千军。',
  },
  5: {
    vip: 9,
    gives: { [MIN_ATK]: 260, [MAX_ATK]: 390, [HP]: 8000, [HP_ZL_P]: 0.08 },
    tale: '女娲所炼，壶中另有天地。收尽世间妖邪，化作生生不息的元气。',
  },
};

/**
 * In the online reward, kinds and parameters are matched by position between the semicolons: 20000
 * goes with the money, 50 with the heavenly coins and the pouch with the item. Its three times and
 * ten minutes are also told in the tale of artefact 1, so change both.
 */
export default [
  rows(
    shenqiTables.shenqiDic,
    artefacts.map(({ id, res, isModel }) => {
      // The factor is 1 because an artefact has no stages: the amounts in the facts stand for the
      // whole gain.
      const [names, values] = worth(facts[id].gives, 1);
      return {
        id,
        activate: 'checkVipLevel',
        activate_param: String(facts[id].vip),
        attributeNames: names.join(';'),
        attributeValues: values.join(';'),
        res_url: res,
        shuoming: facts[id].tale,
        pos: '474,276',
        type: Number(isModel),
      };
    }),
  ),
  rows(shenqiTabBase.tbShenQiOnlineList, [
    {
      count: 3,
      time: 10 * MINUTE,
      reward: ['e_AddMoney', 'e_AddHeavenlyCoin', 'e_AddItem'].join(';'),
      reward_param: `20000;50;${RELIC_POUCH},1`,
    },
  ]),

  ...system({
    id: SHENQI_SYSTEM,
    name: '神器',
    level: 44,
    icon: 'artefact',
    window: SHENQI,
    menu: { place: 'top' },
    dots: [reward, activate],
  }),
  redDots([{ id: waiting }, { id: reward }, { id: activate }]),
  noticeButtons({
    [NOTICE_BUTTON_10]: {
      icon: 'artefact',
      mark: 'dot',
      noticeID: `${waiting},${waiting}`,
      linkID: LINK_ID_ONLINE_REWARD,
    },
  }),
  links({
    [LINK_ID_SHEN_QI]: {
      name: '神器',
      icon: 'artefact',
      system: SHENQI_SYSTEM,
      opens: [SHENQI, 1],
    },
    [LINK_ID_ONLINE_REWARD]: {
      name: artefacts[0].name,
      icon: 'artefact',
      system: SHENQI_SYSTEM,
      opens: [SHENQI, 1],
      extras: [FIRST_SHENQI],
    },
  }),
  questions({ 584: '有新的神器可以激活，是否前往？' }),
  tips({ 23_150: '暂无可领取的在线奖励' }),
];

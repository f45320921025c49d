/*
 * Declares the opening activity system with its window, and the timed events shown there, in the
 * special offer and carnival panels and in the ranking window. Small helpers fill in what events
 * of one sort share: `inWindow` places an event in the opening window, `pack` prices a paid bundle
 * and `siege` makes a siege event. Each result is an array of rows, spread into the one exported
 * list. The texts, tips and questions at the end belong to the same pages.
 */
import {
  CARNIVAL_GIFTS_PANEL,
  CARNIVAL_TARGET,
  CarnivalTab,
} from '../../../../src/modules/carnivalTarget/terms';
import { NewTehui, OPEN_NEW_TEHUI, OPEN_NEW_TEHUI_0 } from '../../../../src/modules/newTehui/terms';
import { OPEN_ACTIVITY } from '../../../../src/modules/openActivity/terms';
import { SIEGE_LIST_TYPE } from '../../../../src/modules/openActivity/terms';
import { DAILY_SPECIAL } from '../../../../src/modules/openActivity/terms';
import { MainId } from '../../../../src/ui/activity/terms';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { activity, fromDay, type Gift, lasting, type Reward, type TimedEvent, weekly } from '../activities';
import {
  coins,
  healing,
  heavenlyCoins,
  iron,
  loginWeek,
  luckStones,
  petFood,
  starStones,
  stones,
  tiers,
} from '../eventGifts';
import type { giftPackNames } from '../giftPacks';
import { questions, texts, tips } from '../rows';
import { system } from '../systems';
import { worthOf } from '../worth';
import { siegeRewards } from './shobak';

/**
 * The tabs take the ids right after this one, 28111 to 28114, so those numbers must stay free of
 * other systems.
 */
const SYSTEM = 28_110;
/** The panel of the activity ranking window. */
const RANKINGS = 11;

/**
 * Tabs count from 1 but their red dots from 0: tab 3 has the dot ending in `_2`. The tab must
 * match the place of its entry in the system's `tabs`.
 */
const inWindow = (tab: number) => ({
  panel: OPEN_ACTIVITY,
  tab,
  dot: `${UIEnum.OPEN_ACTIVITY}_${tab - 1}`,
});

/** Its old price is what the same costs in the mall. */
const pack = (look: keyof typeof giftPackNames, price: number, ...gives: Gift[]): Reward => ({
  needs: { consumGold: price },
  otherparam: worthOf(gives),
  titleIcon: [look, look, look].join(';'),
  isBest: Number(price * 3 <= worthOf(gives)),
  gives,
});

/**
 * The reward is display only: the condition `never` keeps it from being claimed here, and the
 * lord's gifts go to the client as one string joined by ";". `place` orders the sieges among the
 * events of the ranking panel.
 */
const siege = (id: string, runs: TimedEvent['runs'], place: number) =>
  activity({
    id,
    title: '攻城战',
    about: '率领宗门攻占王城，城主可得以下奖励，门人与参战者另有赏赐。',
    panel: RANKINGS,
    tab: 1,
    runs,
    subs: [{ needs: { never: 0 }, clientParam: siegeRewards.lord.join(';') }],
    more: { listType: SIEGE_LIST_TYPE, sort: place },
  });

/**
 * The events use tabs 1, 3 and 4 of the window, in the order of `tabs` above them; moving a tab
 * means changing its `inWindow` number too. A `pack` is marked best when its contents are worth at
 * least three times its price, so one at 68 needs a worth of 204. The first siege closes after 7 ×
 * 24 = 168 hours, and the second takes over from day 7.
 */
export default [
  ...system({
    id: SYSTEM,
    name: '开服活动',
    level: 17,
    icon: 'openServer',
    window: UIEnum.OPEN_ACTIVITY,
    menu: { place: 'top', lines: 2, sort: 920 },
    popup: 'none',
    tabs: [
      { id: SYSTEM + 1, name: '七日登录' },
      { id: SYSTEM + 2, name: '灵宠租借' },
      { id: SYSTEM + 3, name: '累计消费' },
      { id: SYSTEM + 4, name: '累计充值' },
    ],
  }),
  ...activity({
    id: MainId.LOGIN,
    title: '七日登录',
    about: '累计登录七天，每天都有一份厚礼',
    ...inWindow(1),
    subs: loginWeek(0),
  }),
  ...activity({
    id: MainId.CONSUME,
    title: '累计消费',
    about: '累计消费元宝达到指定数额，即可领取奖励',
    ...inWindow(3),
    subs: tiers('totalConsume', [100, 500, 1500, 4000, 10_000], 2),
  }),
  ...activity({
    id: MainId.CHARGE,
    title: '累计充值',
    about: '累计充值达到指定数额，即可领取奖励',
    ...inWindow(4),
    subs: tiers('totalRecharge', [60, 300, 980, 3280, 6480], 2),
  }),

  ...activity({
    id: 'xqth02',
    title: '特惠礼包',
    panel: OPEN_NEW_TEHUI,
    tab: OPEN_NEW_TEHUI_0,
    dot: `${NewTehui}_0`,
    runs: weekly(),
    subs: [
      pack('forge', 68, stones(20), iron(20)),
      pack('pet', 98, petFood(30), coins(50_000)),
      pack('luck', 128, luckStones(10), stones(10)),
      pack('star', 288, starStones(12), luckStones(4), iron(20)),
      pack('wealth', 188, coins(1_000_000), heavenlyCoins(200)),
    ],
  }),
  ...activity({
    id: 'khqd015',
    title: '狂欢礼包',
    panel: CARNIVAL_GIFTS_PANEL,
    tab: CarnivalTab.RECHARGE,
    dot: `${CARNIVAL_TARGET}_3`,
    subs: [
      pack('wealth', 18, coins(300_000), healing(10)),
      pack('forge', 88, stones(30), iron(30)),
      pack('pet', 128, petFood(60), heavenlyCoins(100)),
      pack('star', 388, starStones(15), luckStones(5)),
    ],
  }),

  ...activity({ id: MainId.DAILY_SPECIAL, title: '限时折扣', panel: RANKINGS, tab: 1, kind: DAILY_SPECIAL }),
  ...siege(MainId.FIRST_SIEGE, { ...lasting, endtime: 7 * 24, closetime: 7 * 24 }, 90),
  ...siege(MainId.SECOND_SIEGE, fromDay(7), 91),

  texts({ 3078: '购 买', 3146: '第{n}天', 3419: '周一;周二;周三;周四;周五;周六;周日', 3670: '第{n}天' }),
  tips({ 733: '请先激活一只灵宠', 28_100: '活动未开启或已结束', 28_101: '这份奖励已经领完了' }),
  questions({
    166: '是否花费{n}元宝购买？',
    488: '永久拥有精灵后才能购买，是否前往激活？',
    601: '贵宾{lv}级才能购买，是否前往充值？',
  }),
];

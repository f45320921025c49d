/*
 * Fills the three event buttons of the main menu with their timed events, and adds the token
 * items, shop rows and texts those events use. `event` ties an event to a button through the
 * button's panel number, and makes its id from the view type, padded to two digits, so that type 5
 * becomes `yyhd05`. Events run weekly unless they bring their own `runs`, because `rest` is spread
 * after the default. Gifts are pairs of item id and count, and the same pairs serve as rewards, as
 * prices and as the source of item ids. Tokens earned under the first two buttons are spent in the
 * shops of the third.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { ShowType } from '../../../../src/core/tables/TbSysOpen';
import { propsTables } from '../../../../src/modules/bag/tables';
import { FULI } from '../../../../src/modules/fuli/terms';
import {
  mouse_gold,
  mouse_silver,
  OperationActivityViewType as Kind,
} from '../../../../src/modules/operationActivity/terms';
import { shopTables } from '../../../../src/modules/shop/tables';
import { systemOpenTables } from '../../../../src/modules/systemOpen/tables';
import { menuDot } from '../../../../src/ui/main/mainPlaces';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { LINK_RARE_BOSSES } from '../../bosses';
import {
  activity,
  daily,
  every,
  fromDay,
  type Gift,
  lasting,
  type Reward,
  type TimedEvent,
  weekly,
} from '../activities';
import { gold } from '../eventGifts';
import {
  coins,
  EventPoints,
  goldTokens,
  healing,
  iron,
  loginWeek,
  luckStones,
  mergeTokens,
  petFood,
  silverTokens,
  starStones,
  stepGifts,
  stones,
  thanksCoins,
  tiers,
} from '../eventGifts';
import { questions, rows, texts, tips } from '../rows';
import { specialRow } from '../shelves';
import { redDots, system } from '../systems';
import { TREASURE_SYSTEM } from '../treasurePools';
import { worthOf } from '../worth';

/** The three buttons of the menu: their panel types, and their systems. */
const buttons = {
  rebates: { panel: 21, id: 28_131, name: '充值豪礼', icon: 'rebates', level: 27 },
  festival: { panel: 22, id: 28_132, name: '节日庆典', icon: 'festival', level: 34 },
  fair: { panel: 23, id: 28_133, name: '活动集市', icon: 'fair', level: 39 },
};

/**
 * Players read this in event and item texts, here as 活动集市（39级开启）. It is built from `buttons`, so a
 * new name or opening level reaches those texts as well.
 */
const fair = `${buttons.fair.name}（${buttons.fair.level}级开启）`;

/**
 * The first text id of the spending tiers: tier `i` has its text at 28130 + i, up to 28134 for the
 * fifth. The event and the `texts` call must count from the same base. The button systems use some
 * of the same numbers, but as system ids, not text ids.
 */
const TIER_TEXTS = 28_130;

/** An event has its kind of page as its tab and as the number of its picture. */
const event = (
  viewType: number,
  button: keyof typeof buttons,
  rest: Omit<TimedEvent, 'id' | 'panel' | 'tab'>,
  suffix = '',
) =>
  activity({
    id: `yyhd${String(viewType).padStart(2, '0')}${suffix}`,
    panel: buttons[button].panel,
    tab: viewType,
    runs: weekly(),
    ...rest,
    more: { viewType, tabSkin: String(viewType), ...rest.more },
  });

/** A reward that is only shown. */
const shown = (reward: Reward): Reward => ({ needs: { never: 0 }, ...reward });
/**
 * Joining the pair gives "id,count", where the count is the price: `paidWith(thanksCoins(3))` asks
 * for three coins for one exchange.
 */
const paidWith = (token: Gift) => ({ consumItemCondition: token.join() });

/**
 * Adds a picture and gold tokens to the ordinary recharge tiers: the four tiers bring 2, 4, 6 and
 * 8 tokens on top of their own gifts. `size` scales only what `tiers` gives, not the tokens. A
 * tier without gifts gets the tokens alone, which is why `gives` falls back to an empty list.
 */
const rebateTiers = (size: number) =>
  tiers('totalRecharge', [300, 680, 1980, 3280], size).map((tier, i) => ({
    ...tier,
    titleIcon: `tier${i + 1}`,
    gives: [...(tier.gives ?? []), goldTokens(2 * (i + 1))],
  }));

/**
 * Each pair is the share given back and the least spending of the day that earns it, so [0.08,
 * 500] means 8% from 500 on. Keep them ascending: a tier's place also picks its text. The event
 * receives the pair as "0.08,500".
 */
const backRates = [
  [0.05, 100],
  [0.08, 500],
  [0.1, 1000],
  [0.15, 3000],
  [0.2, 6000],
];

/** Its full price is the mall's. */
const bag = (gives: Gift, percent: number, times: number): Reward => ({
  needs: { consumGold: (worthOf([gives]) * percent) / 100 },
  gives: [gives],
  otherparam: worthOf([gives]),
  clientParam: percent,
  times,
});

/**
 * Only the id of the gift is used; its count is ignored, so callers pass 1 merely to form a pair.
 * Taking the id from the same helper that hands out the token keeps the item row and the rewards
 * in step. One picture serves both the bag and the drop.
 */
const token = ([id]: Gift, name: string, icon: string, quality: number, des: string) => ({
  id,
  name,
  quality,
  des,
  icon: `${icon}.png`,
  dropicon: `${icon}.png`,
  mainType: 3,
  subType: 4,
  maxNum: 9999,
});

/**
 * The name becomes part of the row's key, so it must be unique among the secret shop's goods. Mind
 * the order of the last two numbers, the price now and then the old one: `IRON` sells 10 iron for
 * 12 instead of 20.
 */
const secret = (name: string, [itemId, count]: Gift, price: number, was: number) =>
  specialRow(`SECRET_${name}`, itemId, price, { count, was });

/**
 * Each button needs three things that must agree: its system, an icon row keyed by the panel
 * number as a string, and a red dot keyed by the system id. Page dots share that dot prefix, so a
 * view type must not equal a button's system id. The recharge rebate comes twice with one view
 * type, for the first week and then every seven days; the suffix `b` keeps the ids apart. Ranking
 * gold is 300 divided by the place in the list: 300, 150, 100 and 75, and "4-10" passes 10 as its
 * last place.
 */
export default [
  ...Object.values(buttons).flatMap(({ panel, ...button }, i) => [
    ...system({
      ...button,
      show: ShowType.WHEN_TOLD,
      popup: 'none',
      menu: { place: 'top', lines: 2, sort: 922 + i, modName: UIEnum.OPERATION_ACTIVITY },
    }),
    rows(systemOpenTables.tbActivityIconData, [
      { id: String(panel), sysID: button.id, iconSkin: button.icon },
    ]),
    redDots([
      {
        id: `${UIEnum.OPERATION_ACTIVITY}_${button.id}`,
        MdrName: 'MainMenuMediator',
        BtnInfo: String(button.id),
        sysID: button.id,
        pos: [String(menuDot.x), String(menuDot.y)],
      },
    ]),
  ]),
  redDots(
    Object.values(Kind).map((page) => ({
      id: `${UIEnum.OPERATION_ACTIVITY}_${page}`,
      // The welfare window has the same page.
      ...(page === Kind.BLESS && { children: [`${FULI}_2`] }),
    })),
  ),

  ...event(Kind.DAILY_CHARGE, 'rebates', {
    title: '每日充值',
    about: '每天用满6张充值券充值，即可领取一份好礼，次日重置。',
    runs: daily,
    subs: [
      {
        needs: { totalRecharge: 60 },
        otherparam: 60,
        gives: [luckStones(1), stones(10), goldTokens(1), thanksCoins(2)],
      },
    ],
  }),
  ...event(Kind.CHARGE_REBATE_ITEM, 'rebates', {
    title: '充值返利',
    about: `每用10张充值券充值，返一枚金鼠令，多充多得，可在${fair}兑换珍品。`,
    kind: 'chargeRebate',
    subs: [{ otherparam: 100, gives: [goldTokens(1)], times: 0, linkID: GameEnum.LINK_ID_TOP_UP }],
  }),
  ...event(Kind.CUMULATIVE_CONSUMPTION, 'rebates', {
    title: '消费有礼',
    about: '本周累计消费元宝达标，即可领取奖励',
    kind: 'shownAsRecharge',
    subs: tiers('totalConsume', [200, 600, 1500, 3000, 6000]),
  }),
  ...event(Kind.RECHARGE_REBATE, 'rebates', {
    title: '充值回馈',
    about: '开服首周加倍回馈，累计充值达标即可领取',
    runs: { ...lasting, endtime: 7 * 24, closetime: 7 * 24 },
    subs: rebateTiers(2),
  }),
  ...event(
    Kind.RECHARGE_REBATE,
    'rebates',
    {
      title: '充值回馈',
      about: '累计充值达标即可领取，每七天重置',
      runs: { ...every(7), ...fromDay(7) },
      subs: rebateTiers(1),
      more: { sort: Kind.RECHARGE_REBATE + 1 },
    },
    'b',
  ),
  ...event(Kind.DIAMOND_BACK, 'rebates', {
    title: '消费返还',
    about: '按当日消费达到的最高档位返还，次日零点发放',
    runs: daily,
    kind: 'diamondBack',
    subs: backRates.map((tier, i) => shown({ otherparam: tier.join(), clientParam: TIER_TEXTS + i })),
  }),
  texts(Object.fromEntries(backRates.map(([, least], i) => [TIER_TEXTS + i, `当日消费满 ${least} 元宝`]))),
  ...event(Kind.NEW_YEAR_KOI, 'rebates', {
    title: '天降锦鲤',
    about: '当日任意充值即可参与，零点抽出一位锦鲤独得奖池',
    runs: daily,
    kind: 'newYearKoi',
  }),

  ...event(Kind.LOGIN_REWARD, 'festival', {
    title: '登录有礼',
    about: '每周登录送银鼠令，周一重置',
    subs: loginWeek(1, (day) => silverTokens(4 + day)),
  }),
  ...event(Kind.BLESS, 'festival', { title: '祈福' }),
  ...event(Kind.SEVEN_DAYS_LOGIN, 'festival', {
    title: '七日庆典',
    about: '庆典期间累计登录七天，天天都有感恩币',
    subs: loginWeek(2, (day) => thanksCoins(2 + day)).map((day) => ({ ...day, titleIcon: 'festival' })),
    runs: every(28),
  }),
  ...event(Kind.COMMON_TREASURE, 'festival', {
    title: '秘境寻宝',
    about: '宝阁大开，稀世珍品等你来取',
    kind: 'treasurePool',
    subs: [shown({ titleIcon: 'hunt;shrine', linkID: TREASURE_SYSTEM })],
  }),
  ...event(Kind.ACTIVITIES_1, 'festival', {
    title: '感恩讨伐',
    about: '每讨伐一个稀有、深渊或福利首领得一份谢礼，每日至多五份，次日邮件送达。',
    runs: daily,
    kind: 'thanksForBosses',
    subs: [shown({ otherparam: 5, gives: [thanksCoins(1), silverTokens(2)], linkID: LINK_RARE_BOSSES })],
  }),
  ...event(Kind.ACTIVITIES_2, 'festival', {
    title: '生肖降临',
    about: ' 全天|十二生肖散落人间，击败稀有首领便有机会寻得。',
    runs: lasting,
    kind: 'befallZodiac',
    subs: [
      shown({ gives: [1, 3, 5, 7, 9].map((sign): Gift => [`E910${sign}`, 1]), linkID: LINK_RARE_BOSSES }),
    ],
  }),

  ...event(Kind.INTEGRAL_RANK, 'fair', {
    title: '积分排行',
    about: `积分达到${EventPoints.toBeRanked}即可上榜，每周一零点结算，奖励通过邮件发放`,
    kind: 'scoreRank',
    subs: ['1', '2', '3', '4-10'].map((places, i) =>
      shown({
        clientParam: places,
        otherparam: places.split('-').at(-1),
        gives: [gold(Math.round(300 / (i + 1))), ...stepGifts(3 - i, 2)],
      }),
    ),
  }),
  ...event(Kind.INTEGRAL_SHOP, 'fair', {
    title: '积分兑换',
    about: '登录、杀怪和消费元宝均可获得积分，部分商品每日限兑，周一重置',
    kind: 'pointsShop',
    subs: [
      { needs: paidWith(thanksCoins(1)), otherparam: '20,2', gives: [stones(5)], times: 10 },
      { otherparam: '60', gives: [coins(20_000)], times: 0 },
      { needs: paidWith(thanksCoins(3)), otherparam: '100,2', gives: [petFood(5)], times: 6 },
      { needs: paidWith(thanksCoins(5)), otherparam: '200', gives: [luckStones(2)], times: 3 },
      {
        needs: paidWith(thanksCoins(10)),
        otherparam: '500',
        gives: [starStones(3)],
        times: 2,
        clientParam: 2,
      },
    ],
  }),
  ...event(Kind.DISCOUNT_SHOP, 'fair', {
    title: '神秘商店',
    about: '每件商品限购一次，六小时后换一批',
    kind: 'mysteryShop',
    subs: [shown({ otherparam: '1,20' })],
  }),
  rows(shopTables.scretShopVos, [
    secret('IRON', iron(10), 12, 20),
    secret('FOOD', petFood(10), 32, 40),
    secret('TOKEN', goldTokens(2), 32, 40),
    secret('THANKS', thanksCoins(5), 35, 50),
    secret('PILLS', healing(20), 12, 32),
  ]),
  ...event(Kind.FUDAI_SHOP, 'fair', {
    title: '超值福袋',
    about: '福袋每周限购，周一重置',
    subs: [
      bag(stones(20), 50, 5),
      bag(iron(50), 60, 5),
      bag(petFood(50), 70, 3),
      bag(luckStones(8), 85, 2),
      bag(starStones(5), 80, 2),
    ],
  }),
  ...event(Kind.EXCHANGE_SHOP, 'fair', {
    title: '鼠令兑换',
    about: '登录得银鼠令，充值得金鼠令',
    subs: [
      { needs: paidWith(silverTokens(5)), gives: [iron(5)], times: 5 },
      { needs: paidWith(silverTokens(10)), gives: [petFood(4)], times: 3 },
      { needs: paidWith(silverTokens(2)), gives: [coins(5000)], times: 0 },
      { needs: paidWith(goldTokens(3)), gives: [luckStones(2)], times: 5 },
      { needs: paidWith(goldTokens(6)), gives: [starStones(2)], times: 5 },
    ],
  }),

  rows(propsTables.itemVos, [
    token([mouse_gold, 1], '金鼠令', 'goldToken', 4, `充值活动所得，可在${fair}兑换珍品。`),
    token([mouse_silver, 1], '银鼠令', 'silverToken', 2, `节日庆典所得，可在${fair}兑换材料。`),
    token(
      thanksCoins(1),
      '感恩币',
      'thanksCoin',
      3,
      `充值、登录与讨伐首领所得，可在${fair}与积分一起兑换好礼。`,
    ),
    token(mergeTokens(1), '同心令', 'mergeToken', 4, '合服活动所得，可在合服商店兑换珍品。'),
  ]),

  texts({
    1097: '已兑完',
    2073: '前 往',
    3171: '已购买',
    3321: '第{places}名',
    3322: '查看排行',
    3323: '查看奖励',
    3420: '前往充值',
    3651: '距开奖还有{time}',
    3653: '恭喜 {name} 寻得 {thing}',
  }),
  tips({
    722: [
      `1. 每登录一天得${EventPoints.aDay}积分。`,
      `2. 每击败${EventPoints.killsForOne}只怪物得1积分。`,
      '3. 每消费1元宝得1积分。',
      '4. 每周一零点结算，前十名的奖励通过邮件发放。',
      '5. 兑换商品只用去可用积分，不影响排名。',
    ].join('\\n'),
  }),
  questions({ 534: '再用{sum}充值即可领取，是否前往充值？' }),
  questions({ 552: '是否花费{n}元宝换一批商品？' }, { mayBeSilenced: true }),
];

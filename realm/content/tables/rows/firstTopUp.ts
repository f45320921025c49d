/*
 * Supplies the first top-up offer: seven days of gifts, four paid tiers and the windows and texts
 * around them. The days are written out in advance for each combination of pets a player may
 * already own, so a row's period stands for both the cycle and that ownership. The tiers appear
 * twice, as top-up rows and as parts of the activity, both from the same list of prices.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { FIRST_TOP_UP_ROW, firstTopUpTables, Preview } from '../../../../src/modules/firstTopUp/tables';
import { userTables } from '../../../../src/modules/user/tables';
import { MainId } from '../../../../src/ui/activity/terms';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { PANDA_CHARM, QILIN_EGG } from '../../items';
import { activity, type Gift } from '../activities';
import { coins, gold, iron, luckStones, petFood, starStones, stepGifts, stones } from '../eventGifts';
import { cycleWithout, petDays } from '../firstTopUpCycles';
import { rows, texts, tips } from '../rows';
import { METEOR_BOOK } from '../skills/jobSkills';
import { system } from '../systems';

const DAYS = 7;
const TIERS = [6, 30, 68, 128];
/**
 * Tiers take consecutive indexes from here, so the four of them fill 29001 to 29004. The row of
 * FIRST_TOP_UP_ROW also has id 6, and only the index tells it from the first tier.
 */
const FIRST_TIER_ROW = 29_001;

const figure = (name: string, role: string) => ({ name, icon: role, kind: Preview.MODEL });
const treasure = (name: string) => ({ name, icon: `FirstTopUp/${name}`, kind: Preview.EFFECT });

const [first, last] = petDays;
/**
 * Keyed by the day on which the pet is given; other days find undefined and fall back to ordinary
 * gifts.
 */
const pets: Record<number, { gift: Gift; look: ReturnType<typeof figure> } | undefined> = {
  [first]: { gift: [QILIN_EGG, 1], look: figure('qilin', 'bingqilin') },
  [last]: { gift: [PANDA_CHARM, 1], look: figure('panda', 'xiongmao') },
};

/**
 * Builds one day's row. A pet appears only in cycle 1 and only if its day is not in owned;
 * otherwise star stones, iron and the chest picture replace the pet, its food and its model.
 */
function day(cycle: number, days: number, owned: readonly number[]) {
  const period = cycleWithout(cycle, owned);
  const pet = cycle === 1 && !owned.includes(days) ? pets[days] : undefined;
  const extra = { adver: 'extra', ...(pet?.look ?? treasure('chest')) };
  // Hides the outer first, which is a day number. On day 1 both pictures show the same prize under
  // different banners; later days show a plain gift on the first.
  const first = days === 1 ? { ...extra, adver: 'first' } : { adver: 'free', ...treasure('gift') };
  // The first day of cycle 1 gives the METEOR_BOOK in place of luck stones.
  const gifts = [
    pet?.gift ?? starStones(2),
    cycle === 1 && days === 1 ? [METEOR_BOOK, 1] : luckStones(2),
    pet ? petFood(20) : iron(20),
    stones(20),
    coins(100_000),
  ];
  // The id leaves two digits for the day: period 2, day 3 is 203. The gifts become strings, so a
  // pair such as [QILIN_EGG, 1] turns into the item and the count with a comma between.
  return {
    id: period * 100 + days,
    period,
    days,
    awardPar: stepGifts(days - 1).map(String),
    exAwardPar: gifts.map(String),
    name1: `${first.name}.png`,
    adver1: `${first.adver}.png`,
    icon1: first.icon,
    isMondel1: first.kind,
    controlAngle1: '0;210',
    name2: `${extra.name}.png`,
    adver2: `${extra.adver}.png`,
    icon2: extra.icon,
    isMondel2: extra.kind,
    controlAngle2: '0;210',
  };
}

const daysOf = (cycle: number, owned: readonly number[]) =>
  Array.from({ length: DAYS }, (_, i) => day(cycle, i + 1, owned));

/**
 * Four cases of ownership in cycle 1 (none, either pet, both) and one plain cycle 2 make 5 * 7 =
 * 35 rows. Their ids stay distinct as long as cycleWithout gives each case its own period. The
 * tier rows end in i + 1, the place of the price in TIERS, so reorder the prices only with that in
 * mind.
 */
export default [
  rows(
    firstTopUpTables.days,
    [[], [first], [last], petDays].flatMap((owned) => daysOf(1, owned)).concat(daysOf(2, [])),
  ),
  rows(userTables.topUpVo, [
    {
      index: FIRST_TOP_UP_ROW,
      id: 6,
      diamondNum: 60,
      doSomethingMagicName: 'e_FirstRecharge',
      doSomethingMagicParam: '1',
    },
    ...TIERS.map((id, i) => ({
      index: FIRST_TIER_ROW + i,
      id,
      diamondNum: id * 10,
      rate: 2,
      doSomethingMagicName: 'e_ActivityDraw',
      doSomethingMagicParam: `${MainId.FIRST_TOP_UP},${MainId.FIRST_TOP_UP}_${i + 1}`,
    })),
  ]),
  ...activity({
    id: MainId.FIRST_TOP_UP,
    title: '首充豪礼',
    panel: 0,
    tab: 0,
    subs: TIERS.map((price) => ({
      needs: { never: price },
      gives: [gold(price * 10), luckStones(2), stones(20), coins(100_000)],
    })),
  }),
  rows(userTables.gameSet, [{ id: 'firstRechargeLv', value: '20' }]),
  ...system({ id: GameEnum.ID_FIRST_CHARGE, name: '首充' }),
  ...system({
    id: GameEnum.ID_RECHARGE,
    name: '首充豪礼',
    level: 8,
    icon: 'firstCharge',
    window: UIEnum.FIRST_CHARGE,
    menu: { place: 'left', lines: 2, sort: 1 },
    popup: 'none',
  }),
  texts({ 3578: "可得<font color='#ffd24a'>{count}</font>元宝" }),
  tips({ 29_000: '该礼包已购买或已下架' }),
];

/*
 * Tries the realm's paid offers from the buyer's side: the first top-up, single-sale packs,
 * limited gifts, shops, an investment plan and the battle pass. `play` sets up a rich player and a
 * shorthand for paying; the tests then move the clock, send requests and compare what the pages
 * show with what he holds. Several of them make sure that a refused purchase costs nothing and
 * that the page knew of the refusal beforehand.
 */
import { expect, test } from 'vitest';
import {
  ActivityRewardStatusEnum,
  CS817_ReciveRewardSchema,
  CS837_InvestActiveSchema,
  CS838_InvestReceiceRewardSchema,
  CS848_DailyPreExchangeSchema,
  CS849_FirstRechargeInfoSchema,
  CS850_FirstRechargeReceiveSchema,
  SC847_DailyPreExchangeInfoSchema,
  SC849_FirstRechargeInfoSchema,
} from '#proto/activity';
import {
  CS3040_CertifyAwardPanelSchema,
  CS3041_CertifyAwardSchema,
  CS3042_CertifyOneKeyAwardSchema,
  CS3044_CertifyReceiveExpSchema,
  SC3040_CertifyAwardPanelSchema,
} from '#proto/combatcertify';
import { CS326_BuyGoodsSchema } from '#proto/item';
import { CS510_SkillGiftBagInfoSchema, SC510_SkillGiftBagInfoSchema } from '#proto/player';
import {
  CS691_SandCityInfoSchema,
  CS693_SandCityExchangeSchema,
  SC691_SandCityInfoSchema,
} from '#proto/sandcity';
import {
  CS1142_ShowShopIdListSchema,
  CS2871_TimeLimitLiBaoSchema,
  CS2872_BuyTimeLimitLiBaoSchema,
  SC1142_ShowShopIdListSchema,
  SC2870_TimeLimitLiBaoEndTimeSchema,
  SC2871_TimeLimitLiBaoSchema,
  ShopTypeEnum,
} from '#proto/shop';
import {
  CS2630_FuliPackInfoSchema,
  CS2631_BuyFuliPackSchema,
  CS3102_StopTargetGiftBagSchema,
  SC2630_FuliPackInfoSchema,
} from '#proto/welfare';
import { TIP_BAG_FULL } from '../../../src/core/commonWords';
import { TOPUP_ITEM } from '../../../src/core/helpers/goods';
import { DAY, HOUR } from '../../../src/core/timeUnits';
import { earnDiamondTables } from '../../../src/modules/earnDiamond/tables';
import { DayReward, FIRST_TOP_UP_ROW, firstTopUpTables } from '../../../src/modules/firstTopUp/tables';
import { shobakTables } from '../../../src/modules/shobak/tables';
import { worldTypes } from '../../content/bosses';
import { PET_FOOD, STAR_STONE } from '../../content/items';
import { Activity } from '../activities/Activity';
import { setAmounts } from '../amounts';
import { inventoryOf } from '../items/Inventory';
import { command } from '../rules/commands';
import { did } from '../rules/deeds';
import { needOf } from '../rules/needless';
import { mailboxOf } from '../rules/post';
import { rowsOf } from '../tables';
import { testRealm } from '../testRealm';
import { topUp } from './topUp';

/**
 * The hero has plenty of gold and top-up items, so a refusal comes from the offer's own rules and
 * not from an empty purse. `pay` tells whether the row was sold.
 */
function play(lv = 40) {
  const realm = testRealm();
  const hero = realm.play({ lv, gold: 2000, items: { [TOPUP_ITEM]: 500 } });
  return { realm, hero, pay: (row: number) => topUp(hero.player, String(row)) };
}

test('the first top-up counts its days from the payment, and a new cycle waits for the last claim', () => {
  const { realm, hero, pay } = play();
  const state = () => hero.ask(CS849_FirstRechargeInfoSchema).last(SC849_FirstRechargeInfoSchema);
  const claim = (day: number, index: number) => hero.ask(CS850_FirstRechargeReceiveSchema, { day, index });
  // A day goes by before he pays, so counting from his first login instead of the payment would
  // give other results.
  realm.pass(DAY);
  expect([pay(FIRST_TOP_UP_ROW), pay(FIRST_TOP_UP_ROW)]).toEqual([true, false]);
  // The second day's gift is asked for on the day of payment, which is too early. It still shows
  // as 1 the next day, so the request took nothing.
  claim(2, 0);
  realm.pass(DAY);
  expect(state()).toMatchObject({ state: [2, 1, 0, 0, 0, 0, 0], exState: [1, 0, 0, 0, 0, 0, 0] });
  // Who pays again is still on the second day.
  expect(pay(FIRST_TOP_UP_ROW)).toBe(true);
  // A payment on the second day opens that day's extra gift, and the count of days does not begin
  // again.
  expect(state()).toMatchObject({ state: [2, 1, 0, 0, 0, 0, 0], exState: [1, 1, 0, 0, 0, 0, 0] });
  const rows = rowsOf(firstTopUpTables.days);
  const gifts = rows[1].awardPar.map((gift) => gift.split(','));
  const held = () => gifts.map(([id]) => hero.count(id));
  // Taken before the claim, so the difference is exactly what the claim has given.
  const before = held();
  claim(2, DayReward.FREE);
  expect(held().map((count, i) => count - before[i])).toEqual(gifts.map(([, count]) => Number(count)));
  // All seven days are over now, but a new cycle waits: the free gifts are claimed here, and the
  // first two extra ones are left to hold it back.
  realm.pass(7 * DAY);
  for (let day = 2; day <= 7; day++) claim(day, 0);
  claim(2, 1);
  expect(state()).toMatchObject({ cycle: 1 });
  // Even with the last claim made the cycle stays, since the seventh day's extra gift can still be
  // bought today. Once that is bought and claimed, the next day brings cycle 2.
  claim(1, 1);
  expect(state()).toMatchObject({ cycle: 1 });
  // The last day's offer stands until midnight.
  expect(pay(FIRST_TOP_UP_ROW)).toBe(true);
  claim(7, 1);
  realm.pass(DAY);
  expect(state()).toMatchObject({ cycle: 2, state: [2, 0, 0, 0, 0, 0, 0] });
});

test('who has the pet of the first top-up gets something else for it, and is shown that', () => {
  const { hero, pay } = play();
  const [egg, star] = ['I2310002', STAR_STONE];
  // Asks the realm each time before it reads the row, because what the row shows as the extra gift
  // depends on whether he has the pet.
  const gift = () => {
    const { cycle } = hero.ask(CS849_FirstRechargeInfoSchema).last(SC849_FirstRechargeInfoSchema)!;
    return rowsOf(firstTopUpTables.days).find(({ period }) => period === cycle)!.exAwardPar[0];
  };
  expect(gift()).toBe(`${egg},1`);
  // He gets the pet from the mall, not from the offer, and the offer must notice that all the
  // same.
  hero.ask(CS326_BuyGoodsSchema, { id: `SHOP_${egg}`, count: 1 });
  expect(gift()).toBe(`${star},2`);
  pay(FIRST_TOP_UP_ROW);
  hero.ask(CS850_FirstRechargeReceiveSchema, { day: 1, index: DayReward.EXTRA });
  // The one egg is the bought one; the claim brought two stones in its place, just as the page had
  // said.
  expect([hero.count(egg), hero.count(star), gift()]).toEqual([1, 2, `${star},2`]);
});

test('what is sold once is refused the second time, and so is a bundle that holds it', () => {
  const { realm, hero, pay } = play();
  const [weaponPack, plan, allOffers, oneOffer] = [29_017, 19, 29_030, 29_031];
  for (const row of [weaponPack, plan, oneOffer]) expect([pay(row), pay(row)]).toEqual([true, false]);
  // The bundle includes something he has just bought singly, so it is refused as a whole. The next
  // day it can be had again.
  expect(pay(allOffers)).toBe(false);
  expect(hero.ask(CS510_SkillGiftBagInfoSchema).last(SC510_SkillGiftBagInfoSchema)).toMatchObject({
    list: ['7', '5'],
  });
  realm.pass(DAY);
  expect(pay(allOffers)).toBe(true);
});

test('a limited gift is sold until its count-down ends, also when it begins on a Sunday', () => {
  const { realm, hero } = play(20);
  // `getDay` is 0 on a Sunday, so the loop stops there. He is at level 20 until then, so the
  // count-down begins with the rise to 40 on that very day.
  while (new Date(realm.game.now()).getDay()) realm.pass(DAY);
  const { endTime } = hero.command('@level 40').last(SC2870_TimeLimitLiBaoEndTimeSchema)!;
  // One millisecond before the end, the gift must still be on sale.
  realm.pass(endTime - realm.game.now() - 1);
  const stones = hero.count('I0200001');
  // Five of ten each, however they are bought.
  for (const count of [3, 3, 2, 1])
    hero.ask(CS2872_BuyTimeLimitLiBaoSchema, { shopId: 1, libaoId: 2, count });
  // Of the requests for 3, 3, 2 and 1, the second would make six and is refused, 3 + 2 fill the
  // limit of five, and the last is too many. Five of ten stones each are 50.
  expect(hero.count('I0200001')).toBe(stones + 50);
});

test('no offer sells what nothing takes any more, and its page knows that before the press', () => {
  const { realm, hero } = play();
  const [EXCHANGE, GIFT, TIP_USEFUL] = [3, 4, 25_004];
  // Leaves room for just seven more pieces of food, so the offers run into the need and not into a
  // limit of their own.
  inventoryOf(hero.player).add({ id: PET_FOOD, count: needOf(hero.player, PET_FOOD) - 7 });
  inventoryOf(hero.player).add({ id: 'I2900001', count: 99 });
  const exchange = (count: number) => hero.ask(CS848_DailyPreExchangeSchema, { id: EXCHANGE, count });
  // An exchange that goes beyond the need is refused whole, not cut down to what is still of use.
  // A single one passes, and after it the page shows 0.
  expect(exchange(3).tips).toEqual([TIP_USEFUL]);
  exchange(1);
  expect(exchange(1).last(SC847_DailyPreExchangeInfoSchema)?.useful).toMatchObject([
    { key: EXCHANGE, value: 0 },
  ]);

  const shown = () => hero.ask(CS2871_TimeLimitLiBaoSchema).last(SC2871_TimeLimitLiBaoSchema)!;
  // The gifts change with the days, so time passes until the wanted one is on the page.
  while (shown().libaoId !== 2) realm.pass(DAY);
  expect(shown().useful).toMatchObject([{ key: GIFT, value: 0 }]);
  const { gold } = hero.state;
  const { tips } = hero.ask(CS2872_BuyTimeLimitLiBaoSchema, { shopId: 2, libaoId: GIFT, count: 1 });
  // The tip alone would not show that the gold was left alone, so both are compared.
  expect([tips, hero.state.gold]).toEqual([[TIP_USEFUL], gold]);
});

test('who has raised all pets is sold no more food for them, by any shop, and each page knows', () => {
  const { hero } = play(80);
  const { player } = hero;
  setAmounts(player, { sandCityScore: 500 });
  // Found by its content and not by a fixed id, so the test holds when the table's rows are
  // numbered anew.
  const food = Object.values(rowsOf(shobakTables.tbSandCityExchangeData)).find(({ getMagicAtt }) =>
    getMagicAtt.startsWith(PET_FOOD),
  )!.id;
  const eventGoods = Activity.allOf(player)
    .flatMap((event) => event.subs.map((sub) => ({ event, sub })))
    .filter(({ sub }) => sub.completeCondition === 'consumGold' && sub.awardPar.startsWith(PET_FOOD));
  // A semicolon separates several goods in one prize. A pack stays of use while one of its goods
  // is, whereas a single good does not, so the test needs one of each.
  const isPack = ({ sub }: (typeof eventGoods)[number]) => sub.awardPar.includes(';');
  const pack = eventGoods.find(isPack)!;
  const { event, sub } = eventGoods.find((good) => !isPack(good))!;
  const mall = `SHOP_${PET_FOOD}`;
  // Four pages, in order: the weekly pack, the skill gifts, the city's exchange and the event.
  // Each must say by itself that its food is of no use.
  const useless = () => [
    hero.ask(CS2630_FuliPackInfoSchema).last(SC2630_FuliPackInfoSchema)!.uselessThisWeek.includes(6),
    hero.ask(CS510_SkillGiftBagInfoSchema).last(SC510_SkillGiftBagInfoSchema)!.useless.includes('6'),
    hero.ask(CS691_SandCityInfoSchema).last(SC691_SandCityInfoSchema)!.useless.includes(food),
    event.status(sub) === ActivityRewardStatusEnum.NEEDLESS,
  ];
  const shelf = () =>
    hero
      .ask(CS1142_ShowShopIdListSchema, { shopType: ShopTypeEnum.MALLSHOP })
      .last(SC1142_ShowShopIdListSchema)!;
  // The starting point: without it, flags that are always set would pass the check further down.
  expect(useless()).toEqual([false, false, false, false]);

  inventoryOf(player).add({ id: PET_FOOD, count: needOf(player, PET_FOOD) - 4 });
  // With four pieces still needed the mall keeps the food on its shelf but says that four are the
  // most he can use.
  expect(shelf().useful.find(({ key }) => key === mall)?.value).toBe(4);
  inventoryOf(player).add({ id: PET_FOOD, count: 4 });
  // The need is now met to the last piece: the mall hides the food, and the four pages mark theirs
  // as useless.
  expect([shelf().showIdList.includes(mall), ...useless()]).toEqual([false, true, true, true, true]);
  // What else is in a pack is still of use.
  expect(pack.event.status(pack.sub)).toBe(ActivityRewardStatusEnum.NORECEIVE);
  // The three things that the following purchases would be paid with: gold, top-up items and the
  // city's score. None may change.
  const purse = () => [hero.state.gold, hero.count(TOPUP_ITEM), hero.state.sandCityScore];
  const before = purse();
  hero.ask(CS2631_BuyFuliPackSchema, { id: 6, isWeekly: true });
  hero.ask(CS693_SandCityExchangeSchema, { id: food });
  hero.ask(CS817_ReciveRewardSchema, { id: event.row.id, index: sub.id });
  expect(topUp(player, '29016')).toBe(false);
  expect(purse()).toEqual(before);
  // With the pets' skill, or with other goods, comes food, too.
  expect(['29012', '29011'].map((row) => topUp(player, row))).toEqual([true, true]);
});

test('a target pack does not age during a rest', () => {
  const { realm, hero, pay } = play(44);
  // The packs belong to a level he reaches here, so their time starts now.
  command(hero.player, '@level 65');
  hero.ask(CS3102_StopTargetGiftBagSchema, { stop: 1 });
  // Far longer than the packs last, so counting the rest would have ended them.
  realm.pass(5 * HOUR);
  hero.ask(CS3102_StopTargetGiftBagSchema, { stop: 0 });
  realm.pass(HOUR);
  // One hour has counted so far and the pack is still sold. After a second hour another pack of
  // the kind is gone.
  expect(pay(29_041)).toBe(true);
  realm.pass(HOUR);
  expect(pay(29_042)).toBe(false);
});

test('a full bag keeps back only what of the pass needs room', () => {
  const { hero, pay } = play();
  pay(29_023);
  const waiting = () =>
    hero.ask(CS3040_CertifyAwardPanelSchema).last(SC3040_CertifyAwardPanelSchema)!.certifyAwardList.length;
  const inventory = inventoryOf(hero.player);
  // Fills the bag with gear until nothing more fits.
  while (inventory.give({ id: 'E0020002' }));
  const all = waiting();
  expect(hero.ask(CS3042_CertifyOneKeyAwardSchema).tips).toEqual([TIP_BAG_FULL]);
  const left = waiting();
  // Some rewards went through and some stayed. All of them waiting would mean that one piece
  // without room had held back the rest.
  expect([left > 0, left < all]).toEqual([true, true]);
  // Twenty free cells are enough for what was kept back, so the next request clears the list.
  inventory.transaction(() => inventory.remove('E0020002', 20));
  hero.ask(CS3042_CertifyOneKeyAwardSchema);
  expect(waiting()).toBe(0);
});

test("a plan's return is paid only on its day, and once", () => {
  const { realm, hero } = play();
  hero.ask(CS837_InvestActiveSchema, { type: 0 });
  realm.pass(DAY);
  // A day after the investment he asks for the first return, twice for the second, and for the
  // third ahead of time.
  for (const id of [1, 2, 2, 3]) hero.ask(CS838_InvestReceiceRewardSchema, { id, type: 0 });
  // From 2000 go the 680 paid in, and 150 comes back: 1470. That is the whole yield of the four
  // requests.
  expect(hero.player.state.gold).toBe(2000 - 680 + 150);
});

test('the pass pays a task once, sells no levels beyond its top, and begins anew with the season, which leaves a letter', () => {
  const { realm, hero, pay } = play();
  const panel = () => hero.ask(CS3040_CertifyAwardPanelSchema).last(SC3040_CertifyAwardPanelSchema);
  const claimLogin = () => hero.ask(CS3044_CertifyReceiveExpSchema, { id: 1 });
  claimLogin();
  // The repeated claim must add nothing: the experience stays at 50.
  claimLogin();
  expect(panel()).toMatchObject({ certifyExp: 50 });
  const [five, ten] = [29_022, 29_023];
  // Ten, ten and five levels make 25. Another ten would lead to 35, beyond the top, and is refused
  // outright instead of being cut short.
  expect([ten, ten, five, ten].map(pay)).toEqual([true, true, true, false]);
  expect(panel()).toMatchObject({ certifyGrade: 25, certifyAwardList: { length: 30 } });

  const waiting = () => panel()!.certifyTaskList.filter(({ canReceivedCount }) => canReceivedCount > 0);
  const [{ id: monsterId }] = worldTypes[0].bosses;
  // Two kills complete the task once, and its experience is left unclaimed on purpose.
  for (let i = 0; i < 2; i++) did(hero.player, { kind: 'kill', monsterId, mapId: '' });
  // Two bosses of the open field are a task; at the top, more experience is of no use.
  expect(waiting()).toHaveLength(1);
  // Five more levels still fit. After them no task offers experience any longer, although the
  // kills were never claimed.
  pay(five);
  expect(waiting()).toEqual([]);
  realm.pass(28 * DAY);
  expect(panel()).toMatchObject({ season: 2, certifyGrade: 0, certifyAwardList: [] });
  const letters = mailboxOf(hero.player).mails.filter(({ title }) => title === '江湖战令奖励');
  // Comparing the whole list shows two things at once: there is exactly one such letter, and it
  // carries a reward.
  expect(letters.map(({ reward }) => !!reward?.length)).toEqual([true]);
});

test('what was claimed of the pass stays so when its level gets a new good, also for who has claimed it by its place', () => {
  const { hero, pay } = play();
  // Names each waiting good by level, type and place within the level, as in 5_1_0.
  const waiting = () =>
    hero
      .ask(CS3040_CertifyAwardPanelSchema)
      .last(SC3040_CertifyAwardPanelSchema)!
      .certifyAwardList.map(({ certifyGrade, type, index }) => `${certifyGrade}_${type}_${index}`);
  pay(29_020);
  pay(29_022);
  expect(waiting()).toHaveLength(16);
  const state = hero.player.keep('battlePass', () => ({ claimed: Array<string>() }));
  // Marks everything but one good as claimed, written by place into the state that the realm
  // itself keeps.
  state.claimed = waiting().filter((place) => place !== '5_1_0');
  expect(waiting()).toEqual(['5_1_0']);
  const row = rowsOf(earnDiamondTables.tbZhanlingDefaultRewardData)[5];
  const { normal, pay: paid } = row;
  try {
    // The new good goes in front, so the others move up by one place: the unclaimed 5_1_0 becomes
    // 5_1_1. The free good claimed as 5_0_0 now stands at 5_0_1 and must not turn up again, while
    // the two new ones do.
    Object.assign(row, { normal: `${PET_FOOD},1;${normal}`, pay: `${PET_FOOD},1;${paid}` });
    expect(waiting()).toEqual(['5_0_0', '5_1_0', '5_1_1']);
    // Takes the moved good by its present place; the new one before it has to stay unclaimed.
    hero.ask(CS3041_CertifyAwardSchema, { certifyGrade: 5, type: 1, index: 1 });
    expect(waiting()).toEqual(['5_0_0', '5_1_0']);
  } finally {
    // The rows are shared by the tests in this process, so the old texts are put back even after a
    // failed check.
    Object.assign(row, { normal, pay: paid });
  }
});

test("a pass task of growth follows his system's row, and pays once", () => {
  const { hero } = play();
  const WING_TASK = 130;
  const task = () =>
    hero
      .ask(CS3040_CertifyAwardPanelSchema)
      .last(SC3040_CertifyAwardPanelSchema)!
      .certifyTaskList.find(({ id }) => id === WING_TASK);
  expect(task()).toMatchObject({ doTaskCount: 1, canReceivedCount: 0 });
  // Raising the wings is all he does for the task; the panel must see the growth without a
  // separate deed.
  hero.command('@wing 4');
  const LOGIN_TASK = 1;
  for (const id of [LOGIN_TASK, WING_TASK, WING_TASK]) hero.ask(CS3044_CertifyReceiveExpSchema, { id });
  // The login is worth 50, and at 100 for a level the total of 150 leaves 100 for the wings. Paid
  // twice, they would have brought him to level 2.
  expect(hero.ask(CS3040_CertifyAwardPanelSchema).last(SC3040_CertifyAwardPanelSchema)).toMatchObject({
    certifyGrade: 1,
    certifyExp: 50,
  });
  expect(task()).toMatchObject({ doTaskCount: 12, canReceivedCount: 0, receivedCount: 1 });
});

test('experience of the pass that nobody has claimed is his when the tasks change', () => {
  const { realm, hero } = play();
  const panel = () => hero.ask(CS3040_CertifyAwardPanelSchema).last(SC3040_CertifyAwardPanelSchema)!;
  // Remembered so that the loop below can tell when the tasks have changed, whatever the length of
  // a cycle.
  const { currentCycle } = panel();
  const [{ id: monsterId }] = worldTypes[0].bosses;
  // Two at a time are worth 50.
  for (let i = 0; i < 6; i++) did(hero.player, { kind: 'kill', monsterId, mapId: '' });
  // Nothing is claimed before the change, so the experience can only have been credited by the
  // realm.
  while (panel().currentCycle === currentCycle) realm.pass(DAY);
  // Six kills are three pairs at 50, so 150. Levels are turned back into experience at 100 each,
  // and more than 150 is allowed since other tasks may have added to it.
  expect(panel().certifyExp + 100 * panel().certifyGrade).toBeGreaterThanOrEqual(150);
});

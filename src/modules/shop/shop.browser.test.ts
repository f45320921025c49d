/*
 * Tests the shop's popups, its page and its count panel in a browser, with the real models and
 * tables but no server. Messages to the server and tips are caught by spies, and each test reads
 * them through `sent` and `told`. A server's answer is played by changing the model first and then
 * raising the event that the windows listen for. The models are shared by all the tests: bought
 * counts and gold are reset before each one, and whatever else a test changes it has to put back
 * itself.
 */
import { create } from '@bufbuild/protobuf';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SC1142_ShowShopIdListSchema, ShopTypeEnum } from '#proto/shop';
import { TaskDataSchema } from '#proto/task';
import { standWithoutGame } from '../../../gallery/standWithoutGame';
import { IRON } from '../../../realm/content/items';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { requirement } from '../../core/helpers/requirements';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { dialogs } from '../../kit/display/DialogManager';
import { testStage } from '../../kit/testing/stage';
import { ClientSocket } from '../../net/ClientSocket';
import { CommonEffect } from '../../ui/effects/CommonEffect';
import { layers } from '../../ui/layers';
import type { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { ShopCountMediator } from '../../ui/widgets/ShopCountMediator';
import { SystemPremModel } from '../systemOpen/SystemPremModel';
import { isOfferedTo } from './conditions';
import { linkedWindows } from './feature';
import { BuyCountMediator } from './quick/BuyCountMediator';
import { BuyItemTipMediator } from './quick/BuyItemTipMediator';
import { ShopMediator } from './ShopMediator';
import { shopTabs } from './shopTabs';
import { FastShopVo, type ShopVo } from './tables';
import { isSoldAt } from './terms';

// The stage and the world without a game have to stand before `Global.model` is read below.
await testStage();
await standWithoutGame();

const { assist, shop, user, tips, props, propsProxy, noble } = Global.model;
/**
 * Nothing is sent: the spy only records the calls, of which `sent` keeps the second argument, the
 * fields of the message.
 */
const send = vi.spyOn(ClientSocket, 'send').mockReturnValue();
const showTip = vi.spyOn(tips, 'showTip').mockReturnValue();
const sent = () => send.mock.calls.map(([, fields]) => fields);
const told = () => showTip.mock.calls.map(([id]) => id);

/** An entry that the nobility grants: 10 gold for the day's first, 30 for each further one. */
const ENTRY = 'I0200005';
/**
 * The key under which quick buy and the entries look up the good of this item.
 */
const ENTRY_ID = `FASTBUY_${ENTRY}`;
// Assigned onto an instance rather than written as a plain object, so that the row keeps what its
// class provides. The index in `copyWithNoble` ties it to the nobility's allowance.
shop.fastShopVos[ENTRY_ID] = Object.assign(new FastShopVo(), {
  shopId: ENTRY_ID,
  itemId: ENTRY,
  count: 1,
  moneyType: 1,
  maxBuyCount: 99,
  isGuiZhu: noble.copyWithNoble.indexOf('arenaBuy'),
  dailycount: '1,1,10;2,99,30',
});
/**
 * Read from the model, so that the expectations below don't depend on the number that the tables
 * grant.
 */
const allowance = noble.getAllowance('arenaBuy');

let shown: UIBase | undefined;

/**
 * The overload ties the parameters and the view to the window's own class; the implementation
 * below handles any window.
 */
function open<W extends UIBase>(window: W, params: W['takes']): ReturnType<W['getView']>;
function open(window: UIBase, params: unknown) {
  (shown = window).show(params);
  return window.getView();
}

beforeEach(() => {
  // Clears the recorded calls only; the spies go on holding messages and tips back.
  vi.clearAllMocks();
  shop.limitShopCount.clear();
  user.userData!.gold = 1000;
});

// Also runs after a failed test, so that an open window doesn't reach into the next one.
afterEach(() => {
  shown?.hide();
  dialogs.closeAll();
});

test('quick buy sums rising prices, and leads to the nobility once the allowance is spent', () => {
  const popup = new BuyItemTipMediator();
  const ui = open(popup, [ENTRY, 0]);
  ui.btnMax.event('click');
  // With an allowance of 3, for example, the total is 10 + 30 × 2 = 70.
  expect([ui.lb_value.text, ui.price.text]).toEqual([`${allowance}`, `${10 + 30 * (allowance - 1)}`]);
  ui.btn_buy.event('click');
  expect(sent()).toEqual([{ id: ENTRY_ID, count: allowance }]);

  // The purchase itself only recorded a message, so the count that the server would send is set by
  // hand. The number then stays at 1, which keeps a price on show.
  shop.limitShopCount.set(ENTRY_ID, allowance);
  open(popup, [ENTRY, 0]);
  expect([ui.lb_value.text, ui.btn_buy.visible, ui.btn_go.visible]).toEqual(['1', false, true]);
});

test('quick buy stays open over a tip that coins are short, and sells nothing without a row', () => {
  user.userData!.bindMoney = 0;
  const popup = new BuyItemTipMediator();
  const ui = open(popup, ['I0100001', 0]);
  ui.btn_buy.event('click');
  // The tip is the only answer: nothing is sent, and the popup is still open.
  expect([told(), sent(), popup.isShow]).toEqual([[1], [], true]);
  open(popup, ['I0200006', 0]);
  expect([ui.box_buy.visible, ui.lb_noWay.visible]).toEqual([false, true]);
});

test('quick buy offers as many as he can use, once the mall has told', () => {
  const useful = 3;
  const ui = open(new BuyItemTipMediator(), [IRON, 0]);
  expect(sent()).toEqual([{ shopType: ShopTypeEnum.MALLSHOP }]);
  // Stands in for the mall's answer. The number has to be in the model before the event makes the
  // popup work out its bound again.
  shop.useful.set(`SHOP_${IRON}`, useful);
  MessageManager.event(EventEnum.SHOW_SHOP_ID_LIST, create(SC1142_ShowShopIdListSchema));
  ui.btnMax.event('click');
  expect(ui.lb_value.text).toBe(`${useful}`);
});

test('quick buy offers as much as is lacking, whether or not the server uses the good at once', () => {
  const good = shop.fastShopVos[`FASTBUY_${props.fast_coin_id}`];
  const { isUse } = good;
  // Both settings are tried on the shared row itself, which is why the flag is put back before the
  // expectations can fail.
  const offered = [1, 0].map((flag) => {
    good.isUse = flag;
    const ui = open(new BuyItemTipMediator(), [props.fast_coin_id, 0, 25_000]);
    shown!.hide();
    return ui.lb_value.text;
  });
  good.isUse = isUse;
  expect(offered).toEqual(['3', '3']);
  // A material that also has a use of its own is counted in pieces.
  expect(open(new BuyItemTipMediator(), ['I2412001', 0, 6]).lb_value.text).toBe('6');
});

test('quick buy sells nobody what he has yet to grow for', () => {
  const item = props.itemVos[ENTRY];
  const { lv } = item;
  item.lv = user.lv + 1;
  const popup = new BuyItemTipMediator();
  // Called directly rather than through `open`, as the popup is expected not to open at all.
  popup.show([ENTRY, 0]);
  expect([popup.isShow, showTip.mock.calls]).toEqual([false, [[13, null, item.lv]]]);
  item.lv = lv;
});

test('a newcomer is led to whatever a shop sells him by now, and hears of anything else what it waits for', () => {
  const { data } = user;
  const common = data.commonData;
  const userData = user.userData!;
  const { openedSystems, taskData } = userData;
  const { lv } = common;
  const showCommonTip = vi.spyOn(tips, 'showCommonTip').mockReturnValue();
  // Makes the player a newcomer: no system opened yet, and the first task of the table.
  userData.openedSystems = [];
  userData.taskData = create(TaskDataSchema, { id: Object.keys(user.taskVos)[0] });
  // With an empty bag, the offer to use what he already holds can't get in the way.
  const isOwned = vi.spyOn(props, 'getPropCount').mockReturnValue(0);
  const popup = new BuyItemTipMediator();
  // Tells whether the act succeeded and how many tips it gave. The calls are cleared first, so
  // that the tips counted belong to this act alone.
  const heard = (act: () => unknown) => {
    vi.clearAllMocks();
    return [!!act(), showTip.mock.calls.length + showCommonTip.mock.calls.length];
  };
  const wrong = [1, 28, 35, 60, 100, 200].flatMap((level) => {
    common.lv = level;
    giveModels({ systemPrem: new SystemPremModel() });
    // The order of the shelves matters: the index plus 1 is the page that the link names.
    const misled = [shop.mallVos, shop.familyVos, shop.pointsVos].flatMap((shelf, i) =>
      Object.values(shelf).filter(({ itemId, conditions, conditionPars }) => {
        const isSold =
          shop.checkCondition(conditions, conditionPars) && isSoldAt(level, props.getItemVoById(itemId));
        const [opens, words] = heard(() =>
          linkedWindows[UIEnum.SHOP]([UIEnum.SHOP, String(i + 1)], [itemId]),
        );
        // A good that is sold must open the shop without a tip; any other must not open it, and
        // must give exactly one.
        return opens !== isSold || words !== Number(!isSold);
      }),
    );
    // Pages that ask for something open this one.
    const lost = Object.values(shop.fastShopVos).filter(({ itemId }) => {
      const [isShown, words] = heard(() => {
        popup.show([itemId, 0]);
        return popup.isShow;
      });
      const hasWay = isShown && (popup.getView().box_buy.visible || popup.getView().list_1.length > 0);
      popup.hide();
      const isSoldHere = isSoldAt(level, props.getItemVoById(itemId));
      // An item sold at this level must open the popup. Any other needs an offer, at least one way
      // in it, or a tip.
      return isSoldHere ? !isShown : !hasWay && !words;
    });
    // Names the item and the level, so that a failure lists every wrong case at once.
    return [...misled, ...lost].map(({ itemId }) => `${itemId} at level ${level}`);
  });
  expect(wrong).toEqual([]);
  isOwned.mockRestore();
  showCommonTip.mockRestore();
  common.lv = lv;
  Object.assign(userData, { openedSystems, taskData });
  giveModels({ systemPrem: new SystemPremModel() });
});

test('who is short of coins is first asked to open the bags of them that he has', () => {
  const showUserItemTip = vi.spyOn(tips, 'showUserItemTip').mockReturnValue();
  const held = vi.spyOn(props, 'getPropCount').mockReturnValue(2);
  const popup = new BuyItemTipMediator();
  // Opens the popup with a given number in the bag, and tells whether it was shown.
  const sells = (count: number, id: string) => {
    held.mockReturnValue(count);
    popup.show([id, 0]);
    const { isShow } = popup;
    popup.hide();
    return isShow;
  };
  // Bags of coins in hand hold the sale back, and without them it goes ahead. The last item is
  // sold although two are held.
  expect([sells(2, props.fast_coin_id), sells(0, props.fast_coin_id), sells(2, 'I0200001')]).toEqual([
    false,
    true,
    true,
  ]);
  expect(showUserItemTip.mock.calls).toEqual([[props.fast_coin_id, expect.stringContaining('2')]]);
  held.mockRestore();
});

test('entries are priced from the next of the day on, and none is bought when none is left', () => {
  const popup = new BuyCountMediator();
  // One is bought already, so the next costs 30 and no longer the 10 of the day's first.
  shop.limitShopCount.set(ENTRY_ID, 1);
  const ui = open(popup, [ENTRY, 0]);
  expect(ui.price.text).toBe('30');
  ui.btn_buy.event('click');
  expect(sent()).toEqual([{ id: ENTRY_ID, count: 1 }]);

  shop.limitShopCount.set(ENTRY_ID, allowance);
  open(popup, [ENTRY, 0]).btn_buy.event('click');
  // The list of messages still has the one from before: the second click only brought the sold-out
  // tip.
  expect([ui.lb_value.text, sent().length, told()]).toEqual(['0', 1, [139]]);
  const [more, level] = noble.getGuiziAddInfoByType('arenaBuy');
  expect(ui.lb_count.text).toContain(`贵宾${level}级可再购买${more}次`);
});

test('all entries that the nobility grants can be bought at once, however few quick buy sells', () => {
  const good = shop.fastShopVos[ENTRY_ID];
  // This would hold quick buy to one at a time, but the entries leave `maxBuyCount` aside for a
  // good of the nobility.
  good.maxBuyCount = 1;
  const ui = open(new BuyCountMediator(), [ENTRY, 0]);
  expect(ui.lb_count.text).toContain(`：${allowance}`);
  good.maxBuyCount = 99;
});

test('counts that arrive late change what an open popup offers', () => {
  // The count goes in before the event, as the open popup reads it while handling that event.
  const arrive = (bought: number) => {
    shop.limitShopCount.set(ENTRY_ID, bought);
    MessageManager.event(EventEnum.LIMIT_SHOP_COUNT);
  };
  shop.limitShopCount.set(ENTRY_ID, allowance);
  const entries = open(new BuyCountMediator(), [ENTRY, 0]);
  arrive(0);
  // The number stood at 0 while none was left, and comes back to 1 at the first price.
  expect([entries.lb_value.text, entries.price.text]).toEqual(['1', '10']);
  shown!.hide();

  const item = open(new BuyItemTipMediator(), [ENTRY, 0]);
  item.btnMax.event('click');
  arrive(1);
  // One purchase is counted while the highest number is chosen: the number drops by one, and all
  // that remain cost 30 each.
  expect([item.lb_value.text, item.price.text]).toEqual([`${allowance - 1}`, `${30 * (allowance - 1)}`]);
  arrive(allowance);
  expect([item.lb_value.text, item.btn_go.visible]).toEqual(['1', true]);
});

test('the count panel opens within its cap without a word, and buys what it shows', () => {
  const panel = ShopCountMediator.create();
  user.userData!.gold = 250;
  panel.initShop('SHOP_I0200004', GameEnum.SHOP_COMMON, 10);
  // Ten were asked for, but at 60 each 250 gold pays for four, which is 240. The cap applies on
  // opening without a tip.
  expect([panel.lb_value.text, panel.price.text, told()]).toEqual(['4', '240', []]);
  // An emptied field counts as one when it comes to buying.
  panel.lb_value.text = '';
  panel.lb_value.event('input');
  panel.onBuy();
  expect(sent()).toEqual([{ id: 'SHOP_I0200004', count: 1 }]);
});

test('a purchase that is counted late leaves the next one less', () => {
  const CHEST = 'SHOP_I0300003';
  const panel = layers.layUiContainer.addChild(ShopCountMediator.create());
  panel.initShop(CHEST, GameEnum.SHOP_COMMON);
  panel.btnMax.event('click');
  shop.limitShopCount.set(CHEST, 1);
  MessageManager.event(EventEnum.LIMIT_SHOP_COUNT);
  // The highest number was 3, and the late count of one purchase lowers it to the 2 that are left
  // of 3.
  expect([panel.lb_value.text, panel.lb_limit.text, told()]).toEqual(['2', '2/3', []]);
  // The test put the panel on the layer itself, so it also has to take it off.
  panel.recovery();
});

test('who can’t pay one reads what one costs; once he has topped up he can buy at once what he came for', () => {
  const panel = layers.layUiContainer.addChild(ShopCountMediator.create());
  user.userData!.gold = 0;
  panel.initShop('SHOP_I0200004', GameEnum.SHOP_COMMON, 2);
  // The number is 0, yet the price is that of one, marked as more than he has.
  expect([panel.lb_value.text, panel.price.text, panel.price.isEnough]).toEqual(['0', '60', false]);
  user.userData!.gold = 1000;
  MessageManager.event(EventEnum.UPDATE_ROLE_ATTRI);
  panel.onBuy();
  // The 2 that were asked for at the start come back once the gold is there, without being entered
  // again.
  expect([sent(), told()]).toEqual([[{ id: 'SHOP_I0200004', count: 2 }], []]);
  panel.recovery();
});

test.for([
  ['the item that a link names', ['I0200002'], 'SHOP_I0200002'],
  ['the box of what is not sold by itself', ['I0200002', 'I0420201'], 'SHOP_I0200002'],
  ['a bag of coins for bound money', [props.coin_id], 'SHOP_I0102004'],
] as const)('the page lights %s', ([, wanted, shopId]) => {
  const ui = open(new ShopMediator(), { tab: shopTabs[0], wanted });
  const reply = create(SC1142_ShowShopIdListSchema, { shopType: ShopTypeEnum.MALLSHOP });
  // The page takes its goods from the model, so the list goes in before the event that announces
  // it.
  shop.initShowShopIdList(reply.shopType, Object.keys(shop.mallVos));
  MessageManager.event(EventEnum.SHOW_SHOP_ID_LIST, reply);
  // A cell is lit if its buy button carries an effect.
  const lit = ui.list_goods.cells.filter((cell) =>
    cell.btn_buy.children.some((child) => child instanceof CommonEffect),
  );
  expect(lit.map((cell) => cell.dataSource?.shopId)).toEqual([shopId]);
});

test('a shop is called empty only once the server has said so', () => {
  const ui = open(new ShopMediator(), { tab: shopTabs[1] });
  const answer = (shopType: ShopTypeEnum) =>
    MessageManager.event(EventEnum.SHOW_SHOP_ID_LIST, create(SC1142_ShowShopIdListSchema, { shopType }));
  // The answer is about another shop, so it must not yet call this one empty.
  answer(ShopTypeEnum.MALLSHOP);
  expect(ui.img_empty.visible).toBe(false);
  answer(ShopTypeEnum.FAMILYSHOP);
  expect(ui.img_empty.visible).toBe(true);
});

test('what he has no more use for leaves the shelf behind his purchase', () => {
  const ui = open(new ShopMediator(), { tab: shopTabs[0] });
  const reply = create(SC1142_ShowShopIdListSchema, { shopType: ShopTypeEnum.MALLSHOP });
  const answer = (ids: string[]) => {
    shop.initShowShopIdList(reply.shopType, ids);
    MessageManager.event(EventEnum.SHOW_SHOP_ID_LIST, reply);
    return ui.list_goods.array;
  };
  // The first good is bought; the next answer leaves it out, and the shelf has to show exactly the
  // others.
  const [good, ...others] = answer(Object.keys(shop.mallVos)) as ShopVo[];
  MessageManager.event(EventEnum.BUY_GOODS, good.itemId);
  expect(answer(others.map(({ shopId }) => shopId))).toEqual(others);
});

test('an empty shelf tells, too, where its money is earned', () => {
  const toLink = vi.spyOn(assist, 'toLink').mockReturnValue(true);
  const ui = open(new ShopMediator(), { tab: shopTabs[2] });
  ui.btn_earn.event('click');
  // The link of the first good on the points shelf is the one to follow, and it is followed once.
  expect(toLink).toHaveBeenCalledExactlyOnceWith(Object.values(shop.pointsVos)[0].linkId);
});

test('buying for another window tells of missing money and room, and leaves unknown goods to the server', () => {
  const STONES = 'FASTBUY_I0200001';
  // Here 201 of them are refused for lack of money, which gives the first of the tips expected
  // below.
  expect(propsProxy.buyProp(STONES, 201)).toBe(false);
  const free = vi.spyOn(props, 'emptyCellNum', 'get').mockReturnValue(0);
  // A `true` doesn't mean that anything was sent: without a free cell there is a tip and no
  // message.
  expect(propsProxy.buyProp(STONES, 1)).toBe(true);
  free.mockRestore();
  // The client has no terms to check for an unknown good, so the request goes out as it is.
  expect(propsProxy.buyProp('unknown', 2)).toBe(true);
  expect([told(), sent()]).toEqual([[153, 119], [{ id: 'unknown', count: 2 }]]);
});

test('the client knows every condition of the goods: they are not shown to who does not meet it', () => {
  const asked = new Set<string>();
  const customer = {
    openDay: 1,
    level: 1,
    rebirth: 0,
    isSystemOpen: () => true,
    hasGuard: () => false,
    // Notes each code and calls it met, since `add` returns the set, which is truthy. No condition
    // is thus turned down here.
    meets: (code: string) => !!asked.add(code),
  };
  // Each condition is asked by itself, so that the outcome of one can't keep another from being
  // noted.
  for (const good of Object.values(shop.shopVos))
    for (const condition of good?.conditions ?? []) isOfferedTo(customer, [condition], []);
  // One known code must be among them; without it, the next check would also pass if nothing had
  // been gathered.
  expect(asked).toContain('checkWingLv');
  expect([...asked].filter((code) => !requirement(code))).toEqual([]);
});

/*
 * Tests the trade model and its proxy together, with the socket, the tips and the bag replaced by
 * small fakes. Invitations enter through the proxy's receiver, the answer is given by calling the
 * callback handed to showTip, and the replies are read from the spied send. Model and proxy are
 * single instances shared by the tests, so the trade is reset before each one. The scene object is
 * not reset: isForbidden stays true once the settings test has run, so tests that need open
 * invitations must stand before it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { itemInfo } from '../../core/helpers/itemInfo';
import { cellsFor, type Load } from '../../core/helpers/room';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { ClientSocket } from '../../net/ClientSocket';
import { TradeEnum } from './TradeEnum';
import { TradeModel } from './TradeModel';
import { TradeProxy } from './TradeProxy';

vi.mock('../../ui/UIManager', () => ({ UIManager: {} }));

const trade = TradeModel.instance;
const proxy = TradeProxy.instance;
const send = vi.spyOn(ClientSocket, 'send').mockReturnValue();
const showTip = vi.fn<(id: number, answer?: ((yes: boolean) => void) | null) => void>();
const scene = { isForbidden: false, hasNotice: false };

giveModels({
  trade,
  autoUse: { giveAway: () => {} },
  tips: { showTip },
  props: {
    // One free cell is all there is, so an exchange that needs two cells fails.
    hasRoom: (cells: number) => cells <= 1,
    cellsFor: (gains: Load[], costs: Load[]) => cellsFor(gains, [], () => 1, costs),
  },
  autoPlay: {},
  settings: { isOn: () => scene.isForbidden },
  entityMgr: { getEntity: (id: string) => id === 'near' },
});
// Registered once for the whole run; hasNotice keeps the last value that was announced.
MessageManager.on(EventEnum.NOTICE_BUTTON_CHANGE, null, (isShown) => (scene.hasNotice = isShown));
beforeEach(() => {
  vi.clearAllMocks();
  trade.reset();
});

/**
 * Bracket access reaches the private receiver without a type error. The id serves as the name too.
 */
const invite = (playerId: string) => proxy['receiveTradeApply']({ playerId, playerName: playerId });
/**
 * Drops the message schema and keeps the fields of each send, in sending order.
 */
const replies = () => send.mock.calls.map(([, fields]) => fields);

function agree() {
  // The click must come first, for it opens the prompt whose callback is called next.
  proxy.tradeApplyClickHandler();
  showTip.mock.lastCall![1]!(true);
}

test('invitations wait once each, in order; who has gone out of sight is refused', () => {
  // The second 'far' adds no entry: two answers empty the queue, and only two replies go out.
  ['far', 'near', 'far'].forEach(invite);
  agree();
  expect(scene.hasNotice).toBe(true);
  agree();
  expect(scene.hasNotice).toBe(false);
  expect(replies()).toMatchObject([
    { playerId: 'far', type: 0 },
    { playerId: 'near', type: 1 },
  ]);
});

test('who is shunned waits no more', () => {
  const foes: string[] = [];
  giveModels({ friends: { isInMyBlacklist: (id: string) => foes.includes(id) } });
  proxy.init();
  ['near', 'foe'].forEach(invite);
  const shun = (id: string) => {
    // The id joins the list before the event, so a handler that asks isInMyBlacklist already gets
    // true.
    foes.push(id);
    MessageManager.event(EventEnum.FRIEND_LSIT_INIT);
    return [trade.applyInfo.map(({ playerId }) => playerId), scene.hasNotice];
  };
  expect(['foe', 'near'].map(shun)).toEqual([
    [['near'], true],
    [[], false],
  ]);
  // Shunned players are dropped silently, without a refusal being sent.
  expect(replies()).toEqual([]);
});

test('the setting refuses at once', () => {
  scene.isForbidden = true;
  invite('near');
  expect([replies(), trade.applyInfo, scene.hasNotice]).toMatchObject([[{ type: 0 }], [], false]);
});

test('room is needed for what is on offer now', () => {
  for (const slot of [0, 1]) trade.otherAddItem(slot, itemInfo('I1'));
  expect(trade.checkEnough(['myEnoughBag'])).toBe(false);
  trade.otherRemoveItem(0);
  expect(trade.checkEnough(['myEnoughBag'])).toBe(true);
});

test('what lies in the bag can be offered, and taken back until the offer is locked', () => {
  const hat = Object.assign(itemInfo('Ehat'), { realId: 'hat', position: 3 });
  // Stands in for a bag that no longer lists the hat once it is on offer.
  vi.spyOn(trade, 'getMyBagProps').mockImplementation(() => (trade.isInMyProps('hat') ? [] : [hat]));
  expect(trade.getOption('hat')).toBe(GameEnum.ITEM_TIP_TRADE_IN);
  trade.iAddItem(0, 3);
  expect(trade.getOption('hat')).toBe(GameEnum.ITEM_TIP_TRADE_OUT);
  trade.otherAddItem(0, Object.assign(itemInfo('I1'), { realId: 'his' }));
  expect(trade.getOption('his')).toBeUndefined();
  expect(trade.checkEnough(['iNotLock'])).toBe(true);
  trade.setMyStatus(TradeEnum.STATUS.LOCK);
  expect([trade.getOption('hat'), trade.checkEnough(['iNotLock'])]).toEqual([undefined, false]);
});

test.each(['receiveLockTrade', 'rspdLockTrade'] as const)('%s, as the last of both, leads on', (last) => {
  const { LOCK, BEFORE_TRADE } = TradeEnum.STATUS;
  // The opposite message goes first, so that the one under test completes the pair; both orders
  // must end in the same statuses.
  proxy[last === 'rspdLockTrade' ? 'receiveLockTrade' : 'rspdLockTrade']();
  expect([trade.myStatus, trade.otherStatus]).toContain(TradeEnum.STATUS.BEFORE_LOCK);
  proxy[last]();
  expect([trade.myStatus, trade.otherStatus]).toEqual([BEFORE_TRADE, LOCK]);
});

test('an offer has so many places, wherever they lie', () => {
  const fill = (count: number) => {
    for (let slot = 0; slot < count; slot++) trade.myProps[slot] = itemInfo('I1');
  };
  fill(trade.maxTradeNum);
  expect(trade.checkEnough(['lessThanMaxTradeNum'])).toBe(false);
  // Frees the first place, not the last, so the test fails if places are counted by the highest
  // slot used.
  trade.iRemoveItem(0);
  expect(trade.checkEnough(['lessThanMaxTradeNum'])).toBe(true);
});

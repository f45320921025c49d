/*
 * Plays whole trades between test clients by message, from the invitation to the last
 * confirmation, and compares replies, tips and item counts. `neighbours` puts two characters into
 * one realm, and `paired` builds on it with an accepted invitation and three offers on the table.
 * The failure cases share one body: both lock, Ann confirms, and a row of the table then spoils
 * Bob's half. Counts are read from the bags themselves, so a half-done swap would show.
 */
import { expect, test } from 'vitest';
import * as common from '#proto/common';
import { CS601_AddRelationSchema, RelationshipEnum } from '#proto/friend';
import { ItemContainerTypeEnum } from '#proto/item';
import type { Place } from '../../../src/core/helpers/tiles';
import { TradeEnum, TradeTip } from '../../../src/modules/trade/TradeEnum';
import { FIELD } from '../combat/testField';
import { type Gift, inventoryOf } from '../items/Inventory';
import { sceneOf } from '../scene/Scene';
import { Wanderer } from '../scene/Wanderer';
import { type TestClient, testRealm } from '../testRealm';

const { BACKPACK } = ItemContainerTypeEnum;
const { CONFIRM, CANCEL } = TradeEnum.CONFIRM_TYPE;
const { SUCCESS, FAILED } = TradeEnum.COMPLETE_STATUS;
const STONE = 'I0200004';
const HELMET = 'E0020003';
const RING = 'E0080003';

const bagOf = ({ player }: TestClient) => inventoryOf(player);
/**
 * Finds the first cell that holds this id, so a second stack of the same item is not reached
 * through it.
 */
const cellOf = (client: TestClient, id: string) =>
  bagOf(client)
    .all([BACKPACK])
    .find((cell) => cell.id === id);
/**
 * `ask` hands the client back, which lets calls nest: `confirm(confirm(ann))` confirms twice.
 */
const confirm = (client: TestClient, type: number = CONFIRM) =>
  client.ask(common.CS963_TradingCommandSchema, { type });
/**
 * The first client answers, the second is the one who had invited. Any type but 0 agrees.
 */
const accept = (client: TestClient, { player }: TestClient) =>
  client.ask(common.CS953_RespondTradeCommandSchema, { playerId: player.id, type: 1 });

/**
 * The gift is spread last, so it is unbound unless it says otherwise itself.
 */
function offer(client: TestClient, gift: Gift) {
  bagOf(client).give({ bind: false, ...gift });
  return client.ask(common.CS955_TradeAddItemSchema, { currentIndexY: cellOf(client, gift.id)!.position });
}

function neighbours(inTheWild?: Place) {
  const realm = testRealm();
  const [ann, bob] = [realm.play({ lv: 30 }), realm.play({ lv: 30 })];
  for (const hero of inTheWild ? [ann, bob] : []) {
    sceneOf(realm.game).switchMap(hero.player, '1002', inTheWild);
    hero.ask(common.CS3_InitEyeShotSchema);
  }
  // Players who don't see each other can't be paired, so time passes after the arrival and before
  // any invitation.
  realm.pass(1000);
  return { ann, bob };
}

/** Ann offers five stones and a ring, Bob a helmet with stars. */
function paired() {
  const { ann, bob } = neighbours();
  ann.ask(common.CS951_SendTradeCommandSchema, { playerId: bob.player.id });
  accept(bob, ann);
  // The order fixes the slots that later tests name: the stones lie in slot 0 of Ann's offer, the
  // ring in slot 1.
  offer(ann, { id: STONE, count: 5 });
  offer(ann, { id: RING });
  offer(bob, { id: HELMET, star: 2 });
  const lock = () => [ann, bob].forEach((one) => one.ask(common.CS959_TradeLockCommandSchema));
  return { ann, bob, lock };
}

test('what was shown is swapped once, when both have locked and confirmed', () => {
  const { ann, bob, lock } = paired();
  // Before both sides are locked a confirmation is dropped without any reply.
  expect([confirm(ann).order, confirm(bob).order]).toEqual([[], []]);
  lock();
  expect(ann.ask(common.CS957_TradeRemoveItemSchema, { currentIndexY: 0 }).tips).toEqual([342]);
  // The bag changes after the lock: two more stones come in and the sort may move the stacks. The
  // swap must still find the offered stack and take five of the seven, which leaves the two
  // counted below.
  bagOf(ann).give({ id: STONE, count: 2, bind: false });
  bagOf(ann).transaction(() => (bagOf(ann).sort(BACKPACK), true));
  // Confirming twice must not stand in for Bob's own confirmation.
  confirm(confirm(ann));
  expect(bob.count(STONE)).toBe(0);
  expect(confirm(bob).last(common.SC963_TradingCommandSchema)!.status).toBe(SUCCESS);
  expect(ann.last(common.SC964_TradingCommandRespondSchema)!.status).toBe(SUCCESS);
  // The trade is over by now, so a late confirmation must not swap anything back.
  confirm(bob);
  expect([ann.count(STONE), bob.count(STONE), bob.count(RING), bob.count(HELMET)]).toEqual([2, 5, 1, 0]);
  expect(cellOf(ann, HELMET)).toMatchObject({ star: 2, bind: false });
});

test('nobody waits for a partner whose character only stays in the world', () => {
  const { ann, bob } = neighbours(FIELD);
  ann.ask(common.CS951_SendTradeCommandSchema, { playerId: bob.player.id });
  accept(bob, ann).logOut();
  ann.forget();
  ann.realm.pass(5000);
  // An empty object matches any object but not undefined, so the first half proves that Bob's
  // character is still in the scene while the trade has been called off.
  expect([
    sceneOf(bob.player).travellerOf(bob.player),
    ann.last(common.SC964_TradingCommandRespondSchema),
  ]).toMatchObject([{}, { type: CANCEL, status: FAILED }]);
});

// A cancel and a lost connection end the trade by themselves. The other rows let Bob confirm after
// the damage, because only the second confirmation starts the swap that has to notice it.
test.for<[string, (bob: TestClient) => unknown]>([
  ['a cancel', (bob) => confirm(bob, CANCEL)],
  ['a lost connection', (bob) => bob.logOut()],
  ['a walk to another map', (bob) => confirm(bob.command('@teleport 1002'))],
  [
    'a piece that has lost its stars',
    (bob) => (delete bagOf(bob).at(BACKPACK, cellOf(bob, HELMET)!.position)!.star, confirm(bob)),
  ],
  [
    'a piece that is gone',
    (bob) => (bagOf(bob).transaction(() => bagOf(bob).remove(HELMET, 1)), confirm(bob)),
  ],
  [
    'a full bag',
    (bob) => {
      // Filled to the last cell, Bob frees one by giving the helmet away, but the stones and the
      // ring need two. The swap fails after items have begun to move, so this row also tests the
      // way back.
      while (bagOf(bob).give({ id: 'E0020000' }));
      confirm(bob);
    },
  ],
])('%s fails the trade, and nothing moves', ([, spoil]) => {
  const { ann, bob, lock } = paired();
  lock();
  confirm(ann);
  spoil(bob);
  expect(ann.last(common.SC964_TradingCommandRespondSchema)!.status).toBe(FAILED);
  expect([ann.count(STONE), ann.count(RING), ann.count(HELMET), bob.count(STONE)]).toEqual([5, 1, 0, 0]);
});

test('an offer takes nothing twice, nothing bound and no fifth; a freed slot is used again', () => {
  const { ann } = paired();
  // Yields the slot named in the reply to this very offer, or undefined when the offer was not
  // taken.
  const slotOf = (gift: Gift) => offer(ann, gift).last(common.SC955_TradeAddItemSchema)?.indexY;
  const gifts = [
    { id: STONE },
    { id: HELMET, bind: true },
    { id: 'E0090003' },
    { id: 'E0100003' },
    { id: 'E0040003' },
  ];
  // The stones are on offer already and the helmet is bound. Slots 0 and 1 are taken, so the next
  // two pieces get 2 and 3, and the last finds no slot.
  expect(gifts.map(slotOf)).toEqual([undefined, undefined, 2, 3, undefined]);
  ann.ask(common.CS957_TradeRemoveItemSchema, { currentIndexY: 1 });
  expect(slotOf({ id: 'E0050003' })).toBe(1);
});

test('nobody is paired who has not invited, or who trades already', () => {
  const strangers = neighbours();
  expect(accept(strangers.bob, strangers.ann).tips).toEqual([25_122]);
  const { ann } = paired();
  const third = ann.realm.play({ lv: 30 });
  // Sight is checked before business, so without this wait the third player could get the tip for
  // somebody out of sight.
  ann.realm.pass(1000);
  expect(third.ask(common.CS951_SendTradeCommandSchema, { playerId: ann.player.id }).tips).toEqual([25_120]);
});

test('the realm’s own people decline in words', () => {
  const hero = testRealm().play({ lv: 30 });
  const scene = sceneOf(hero.realm.game);
  const one = [...scene.map(hero.player.common.mapId)!.sprites.values()].find(
    (it) => it instanceof Wanderer,
  )!;
  const answer = () => {
    hero.ask(common.CS951_SendTradeCommandSchema, { playerId: one.id });
    return hero.last(common.SC954_RespondTradeCommandRespondSchema);
  };
  const { seen } = scene.travellerOf(hero.player)!;
  // Out of his sight, the resident is treated like any unseen player: the hero gets a tip and no
  // answer.
  seen.delete(one);
  expect(answer()).toBeUndefined();
  seen.add(one);
  expect(answer()).toMatchObject({ type: 0, playerName: one.resident.common.name });
});

test('who shuns somebody trades with him no more, whoever of them has invited', () => {
  // The invitation lies with Bob in both rounds. First the guest shuns the host, then the host
  // shuns the guest, and either must make it lapse.
  for (const isGuest of [true, false]) {
    const { ann, bob } = neighbours();
    ann.ask(common.CS951_SendTradeCommandSchema, { playerId: bob.player.id });
    const [one, other] = isGuest ? [bob, ann] : [ann, bob];
    one.ask(CS601_AddRelationSchema, {
      name: other.player.common.name,
      type: RelationshipEnum.BLACKLIST,
    });
    expect(accept(bob, ann).tips).toEqual([TradeTip.LAPSED]);
  }
});

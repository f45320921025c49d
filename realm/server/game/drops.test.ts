/*
 * Plays scenes of loot and companions against a test realm: clients send messages or commands, the
 * clock is moved by hand, and the checks read what the clients have heard or now hold. The scenes
 * on a map start from `field`, which empties the map, puts a hero on it and can lay heaps of two
 * stars, so that a granted heap shows as 2 and a refused one as 0. The tests of what a monster may
 * leave call `rollLoot` directly and need no monster on a map.
 */
import { expect, test } from 'vitest';
import {
  CS3_InitEyeShotSchema,
  SC4_BroadcastSpriteSchema,
  SC154_BroadcastMovePointSchema,
  SC159_NoticeToLeaveSchema,
  SC301_BroadcastDropItemSchema,
  SC302_InitDropItemsSchema,
} from '#proto/common';
import { CS1666_ElfMoveSchema } from '#proto/elf';
import {
  CS303_ItemsUseSchema,
  CS322_BatchPickItemSchema,
  SC306_RemoveDropItemSchema,
  SC324_ChangePermissionSchema,
} from '#proto/item';
import { CS351_UseSkillSchema, SC351_UseSkillSchema } from '#proto/skill';
import { EquipPosEnum } from '../../../src/core/EquipPosEnum';
import { standIns } from '../../../src/core/helpers/goods';
import { suitsJob } from '../../../src/core/helpers/wearing';
import type { EquipVo } from '../../../src/core/tables/EquipVo';
import { GROUP_SKILL_PACK } from '../../../src/core/tables/TbPetBase';
import { MINUTE } from '../../../src/core/timeUnits';
import { sceneTables } from '../../../src/world/scene/tables';
import { SKILL_PAGE } from '../../content/items';
import { fighterOf } from '../combat/PlayerFighter';
import { strike } from '../combat/strike';
import { companionsOf } from '../companions/Companions';
import { dropsOn } from '../drops/Drops';
import { rollLoot } from '../drops/rollLoot';
import { wouldWear } from '../items/gear';
import { equipTemplate, inventoryOf } from '../items/Inventory';
import { dress } from '../items/looks';
import { bestGear } from '../items/starterBag';
import { seedDraws } from '../rules/draws';
import { giftBagKeys } from '../rules/giftBags';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import { type TestClient, testRealm } from '../testRealm';
import { stillCollects } from './equipmentCollection';

const STAR = 'I0200004';
const kinds = rowsOf(sceneTables.monsterTemps);
const kindOf = (name: string) => Object.values(kinds).find((kind) => kind.name === name)!.id;

/**
 * The sprites are cleared before anybody joins; done afterwards, it would take the hero's own
 * sprite off the map too. Each `join` sends a new player there and then asks for what is in view,
 * as a client does on arrival.
 */
function field() {
  const realm = testRealm();
  const map = sceneOf(realm.game).map('1002')!;
  map.sprites.clear();
  const join = () => {
    const hero = realm.play();
    sceneOf(realm.game).send(hero.player, map);
    return hero.ask(CS3_InitEyeShotSchema);
  };
  const hero = join();
  const { tile } = fighterOf(hero.player).sprite;
  // The heap belongs to the hero and lies `dx` tiles from where he first stood, since `tile` is
  // read once and doesn't follow him.
  const lay = (dx = 0) =>
    dropsOn(map).scatter([{ itemId: STAR, count: 2 }], { x: tile.x + dx, y: tile.y }, hero.player)[0];
  return { realm, map, join, hero, tile, lay };
}

/**
 * Gives what the bag holds afterwards, not what this request added: a hero who already has 2 still
 * shows 2 after asking for a heap that is gone.
 */
const pick = (who: TestClient, ...id: string[]) => who.ask(CS322_BatchPickItemSchema, { id }).count(STAR);

test("a boss's loot falls on tiles of its own for its slayer, and all see it", () => {
  const { map, join, hero, tile } = field();
  const other = join();
  const boss = map.spawn(kindOf('黑风寨主'), tile);
  // The blow is as large as the boss's whole health, so that one strike kills him and makes the
  // hero his slayer.
  strike(fighterOf(hero.player), [boss], { skillId: '110000', amount: boss.hp });
  const [own, his] = [hero, other].map((one) => one.last(SC301_BroadcastDropItemSchema)!);
  // The same heaps are announced to both, but `pickup` is worked out for each receiver: true for
  // the owner, false for the bystander.
  expect([own.pickup, his.pickup]).toEqual([true, false]);
  expect(own.item.length).toBeGreaterThan(7);
  // The points are turned into strings because a Set compares objects by identity and would count
  // two equal points as different.
  expect(new Set(own.item.map(({ endPoint }) => `${endPoint!.x} ${endPoint!.y}`)).size).toBe(own.item.length);
  expect(
    join()
      .last(SC302_InitDropItemsSchema)!
      .item.map(({ pickup }) => pickup),
  ).toEqual(own.item.map(() => false));
});

test('what a monster leaves, a box holds and a die shows repeats with the seed of the realm', () => {
  const [DIE, BOX] = ['I0500022', 'I0300002'];
  const play = () => {
    const hero = testRealm().play({ lv: 80, items: { [DIE]: 1 } });
    // The seed is set once the hero is there and before he uses anything, so that both runs draw
    // the same numbers from the first use on.
    seedDraws(hero.realm.game, 5);
    for (const { id, container, position, realId } of inventoryOf(hero.player).all())
      if (id === DIE || id === BOX)
        hero.ask(CS303_ItemsUseSchema, { itemContainerType: container, position, realId });
    return [hero.player.character.kept, rollLoot(hero.player, kindOf('黑风寨主'), 0)];
  };
  expect(play()).toEqual(play());
});

test('a monster leaves no pages once its slayer has all that he will ever need', () => {
  const pagesFor = (held: number) => {
    const { player } = testRealm().play({ lv: 50, items: { [SKILL_PAGE]: held } });
    // One roll may well hold no page, so twenty are put together before anything is said about
    // them.
    const loot = Array.from({ length: 20 }, () => rollLoot(player, kindOf('黑风寨主'), 0)).flat();
    return loot.filter(({ itemId }) => itemId === SKILL_PAGE).length;
  };
  expect(pagesFor(1)).toBeGreaterThan(0);
  expect(pagesFor(99_999)).toBe(0);
});

test('the gear that a boss leaves is for his slayer: what he would put on or collects, or else what suits his job', () => {
  const { player } = testRealm().play({ lv: 50 });
  const gear = () =>
    Array.from({ length: 40 }, () => rollLoot(player, kindOf('黑风寨主'), 0))
      .flat()
      .flatMap(({ itemId }) => equipTemplate(itemId) ?? []);
  // Pieces that he collects count as his even if he would never put them on, so both checks below
  // have to let them through.
  const isCollected = ({ id }: EquipVo) => stillCollects(player, id);
  expect(gear().every((piece) => wouldWear(player, piece) || isCollected(piece))).toBe(true);
  // In the best gear there is nothing left that he would change for, which brings out the other
  // choice: pieces that suit his job.
  dress(player, bestGear(player, EquipPosEnum.baseEquipPos));
  const rest = gear();
  // `every` is also true of an empty list, so the number of pieces is checked beside it.
  expect([
    rest.length > 40,
    rest.every((piece) => suitsJob(piece, player.data.vocation) || isCollected(piece)),
  ]).toEqual([true, true]);
});

test('a drop is given once: to its owner, later to anybody, and in the end to nobody', () => {
  const { realm, join, hero, lay } = field();
  const other = join();
  const [first, second, third] = [lay(), lay(), lay()];
  expect(pick(other, first.id)).toBe(0);
  // The id stands twice in one batch, but the first take removes the heap and the second finds
  // nothing: 2 stars, not 4.
  expect(pick(hero, first.id, first.id)).toBe(2);
  realm.pass(MINUTE / 2);
  // The first heap is gone by now, so the end of the owner's right is announced for the other two
  // only.
  expect(other.heard(SC324_ChangePermissionSchema).map(({ id }) => id)).toEqual([second.id, third.id]);
  expect(pick(other, first.id, second.id)).toBe(2);
  realm.pass(2 * MINUTE);
  expect(other.last(SC306_RemoveDropItemSchema)?.id).toBe(third.id);
  // He asked for a heap that has vanished, and the 2 are those that he took at the start.
  expect(pick(hero, third.id)).toBe(2);
});

test('a drop stays for who is too far, dead, or has no room; an elf reaches it for him', () => {
  const { realm, map, join, hero, lay } = field();
  const other = join();
  // Twelve tiles are twice the reach of six, so without an elf the hero can't take it from where
  // he stands.
  const far = lay(12);
  expect(pick(hero, far.id)).toBe(0);
  hero.command('@elf');
  realm.pass(200);
  const leg = { id: companionsOf(hero.player).elf!.id, mapId: '1002', SpritePoint: [far.tile] };
  // What he has heard so far is dropped, so that the one move counted below is the move of this
  // request.
  other.forget();
  hero.ask(CS1666_ElfMoveSchema, leg);
  // The elf's move is passed on to the others in view but not back to the owner, whose client
  // asked for it.
  expect([hero, other].map((one) => one.heard(SC154_BroadcastMovePointSchema).length)).toEqual([0, 1]);
  realm.pass(1000);

  // The elf has had a second to get near the heap, so now death alone can be the reason for the
  // refusal.
  hero.player.common.death = true;
  expect(pick(hero, far.id)).toBe(0);
  hero.player.common.death = false;
  const bag = inventoryOf(hero.player);
  // `give` fails once there is no room, which ends the loop with a full bag.
  while (bag.give({ id: 'E0020000' }));
  const gold = dropsOn(map).scatter([{ itemId: standIns.gold, count: 5 }], far.tile, hero.player)[0];
  const before = hero.state.gold;
  // It keeps neither money nor the rest from him, and is told once.
  expect([pick(hero, far.id, lay(11).id, gold.id), hero.tips.length]).toEqual([0, 1]);
  // Money needs no room in the bag, so the 5 arrive although the two heaps before them in the
  // batch were refused.
  expect(hero.state.gold).toBe(before + 5);
  bag.transaction(() => bag.remove('E0020000', 1));
  // The refused heap has stayed on the ground, and one piece less in the bag makes room for it.
  expect(pick(hero, far.id)).toBe(2);
});

test("the week card adds a tenth to a pet's bite, for as long as it runs", () => {
  const { realm, hero } = field();
  hero.command('@pet');
  const pet = companionsOf(hero.player).pet!;
  // The tenth is taken of the whole bite, 1 plus the bonus, not of the bonus alone: a bonus of 0.2
  // makes 1.2, and 1.32 with the card.
  const share = () => 1 + pet.statsAgainst(pet).bonus!;
  const plain = share();
  hero.state.weekCardEndTime = realm.game.now() + 1000;
  expect(share()).toBeCloseTo(plain * 1.1);
  realm.pass(1000);
  // The clock now stands exactly at the card's end, and that moment no longer counts as running.
  expect(share()).toBe(plain);
});

test('a pet casts only its own skill, only for its owner, and its kills are his', () => {
  const { realm, map, join, hero } = field();
  const other = join();
  hero.command('@pet');
  const pet = companionsOf(hero.player).pet!;
  const boar = map.spawn(kindOf('野猪'), pet.tile);
  const bite = (who: TestClient, skillId: string) =>
    who
      .ask(CS351_UseSkillSchema, {
        id: pet.id,
        mapId: '1002',
        skillId,
        mousePoint: { x: boar.x, y: boar.y },
        targetId: [boar.id],
      })
      .last(SC351_UseSkillSchema)!.result;
  // In turn: a stranger's order, a skill that isn't the pet's, the right one, and the right one
  // again with no time passed since. Only the third is carried out.
  expect([bite(other, '300000'), bite(hero, '110000'), bite(hero, '300000'), bite(hero, '300000')]).toEqual([
    0, 0, 1, 0,
  ]);
  // The boar's ledger names the owner, not the pet, as the one who has hurt it.
  expect([...boar.ledger.keys()]).toEqual([hero.player]);

  // With the gift pack its client casts nothing but the skill against groups.
  expect(bite(hero, '300100')).toBe(0);
  // The list is the player's own, not a copy, so that the push alone gives him the pack.
  giftBagKeys(hero.player).push(GROUP_SKILL_PACK);
  expect(bite(hero, '300100')).toBe(1);

  // Lost, it is announced again beside him; sent away, it leaves by the message that its owner's client heeds.
  realm.pass(200);
  hero.forget();
  pet.stand({ x: pet.tile.x + 45, y: pet.tile.y });
  realm.pass(200);
  expect(hero.last(SC4_BroadcastSpriteSchema)?.list[0].petData?.commonData?.id).toBe(pet.id);
  expect(hero.command('@pet 0').last(SC159_NoticeToLeaveSchema)?.id).toBe(pet.id);
});

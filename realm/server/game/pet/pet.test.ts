/*
 * Plays the pet window through test clients: pets, elves and the goddess, with their messages,
 * items, commands and passing time. Most cases send a client's request and then compare the
 * answers, the inventory or the player's properties. Where others must see something, a second
 * client listens and realm.pass lets the time go by that the news needs. Two cases about fighting
 * use a field with spawned monsters instead of a whole realm.
 */
import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { PkModeEnum } from '#proto/base';
import {
  CS3_InitEyeShotSchema,
  SC173_NoticeMultipleToLeaveSchema,
  SC154_BroadcastMovePointSchema,
  SC4_BroadcastSpriteSchema,
} from '#proto/common';
import * as elf from '#proto/elf';
import { CS1157_RideHorseSchema } from '#proto/fashion';
import { CS1171_HorseActivateSchema } from '#proto/horse';
import {
  CS303_ItemsUseSchema,
  CS326_BuyGoodsSchema,
  CS304_EquipPutOnSchema,
  ItemContainerTypeEnum,
} from '#proto/item';
import * as nvshen from '#proto/nvshen';
import * as pet from '#proto/pet';
import { PropertyType } from '#proto/property';
import { CS351_UseSkillSchema, SC351_UseSkillSchema } from '#proto/skill';
import { DAY, MINUTE } from '../../../../src/core/timeUnits';
import { goddessPieces } from '../../../content/tables/goddess';
import { propertyOf, setProperties } from '../../amounts';
import { hasBuff } from '../../combat/buffs';
import type { Fighter } from '../../combat/Fighter';
import { Monster } from '../../combat/Monster';
import { fighterOf } from '../../combat/PlayerFighter';
import { strike } from '../../combat/strike';
import { field } from '../../combat/testField';
import { companionsOf } from '../../companions/Companions';
import { Pet } from '../../companions/Pet';
import { equipTemplate, inventoryOf } from '../../items/Inventory';
import { tilesBetween } from '../../scene/places';
import { sceneOf } from '../../scene/Scene';
import { type TestClient, testRealm } from '../../testRealm';
import { slain } from './goddess';

const { BACKPACK, HeroEquip1 } = ItemContainerTypeEnum;
const [FOOD, EGG, PACT, CHARM, GOLD_BOX] = ['I2310001', 'I2310002', 'I2310004', 'I2310006', 'I0300003'];

/**
 * Builds the reference to an item that the use and equip messages ask for, from the first backpack
 * cell that holds it. It throws if he has none, and has to be called anew for each use, since the
 * cell may have changed.
 */
function held({ player }: TestClient, itemId: string) {
  const [position, { realId }] = inventoryOf(player)
    .cells(BACKPACK)
    .find(([, { id }]) => id === itemId)!;
  return { itemContainerType: BACKPACK, position, realId };
}

describe('pets', () => {
  test('only the first is a gift; another is activated once, for its item', () => {
    const hero = testRealm().play({ lv: 20, items: { [EGG]: 2 } });
    // Pet 2 still stands at its first row, which has no star, so sending it out and raising it are
    // both refused.
    expect(hero.ask(pet.CS531_PetOutSchema, { petId: 2, petOut: true }).tips).toEqual([918]);
    expect(hero.ask(pet.CS522_PetLevelUpSchema, { petId: 2 }).tips).toEqual([918]);
    hero.ask(pet.CS524_PetActivateSchema, { petId: 2 }).ask(pet.CS524_PetActivateSchema, { petId: 2 });
    // Of two eggs one is left: the second request finds a row with a star and pays nothing.
    expect(inventoryOf(hero.player).count(EGG)).toBe(1);
    // Read before pet 1 is given, so the level owes nothing to that pet, and pet 2 counts without
    // being out.
    expect(propertyOf(hero.player, PropertyType.mbLevel)).toBe(1015);

    const info = hero.ask(pet.CS531_PetOutSchema, { petId: 1, petOut: true }).last(pet.SC521_PetInfoSchema)!;
    // The first number is the pet that is out, the rest are the current rows. Kinds 1 and 2 have
    // moved one step, from 100 to 101 and from 200 to 201, while the third is still at 300, not
    // activated.
    expect([info.fightPetId, ...info.petInfos.map(({ id }) => id)]).toEqual([1, 101, 201, 300]);
    const { state, data } = hero.logOut().logIn().player;
    expect([state.petId, data.petOut]).toEqual([1, 1]);
  });

  test('the one that is out follows to another map, where a second player sees it until it is called back', () => {
    const realm = testRealm();
    const [hero, other] = [realm.play({ lv: 20 }), realm.play()];
    hero
      .ask(pet.CS531_PetOutSchema, { petId: 1, petOut: true })
      .ask(pet.CS532_PetAttackModeSchema, { attackMode: 1 });
    for (const one of [hero, other]) one.command('@teleport 1002').ask(CS3_InitEyeShotSchema);
    realm.pass(400);
    const seen = other
      .heard(SC4_BroadcastSpriteSchema)
      .flatMap(({ list }) => list.flatMap(({ petData }) => petData ?? []));
    expect(seen.at(-1)).toMatchObject({
      playerId: hero.player.id,
      avatarPetId: 1,
      petAttackMode: 1,
      // By the id the clients find whose it is, when it is leased or he is renamed.
      commonData: { mapId: '1002', id: `LW_${hero.player.id}` },
    });
    // Its owner's client has moved it already.
    const { id, tile } = companionsOf(hero.player).pet!;
    // Forgets what was heard so far, so that the walk found below can only come from the leg sent
    // next. That leg names the pet's present id and map, or it would be dropped.
    other.forget();
    hero.ask(pet.CS527_PetMoveSchema, { id, mapId: '1002', SpritePoint: [tile] });
    const told = [hero, other].map((one) =>
      one.heard(SC154_BroadcastMovePointSchema).some((walk) => walk.id === id),
    );
    expect(told).toEqual([false, true]);
    hero.ask(pet.CS531_PetOutSchema, { petId: 1, petOut: false });
    realm.pass(400);
    expect([...fighterOf(other.player).sprite.seen].some((one) => one instanceof Pet)).toBe(false);
  });

  test.each([
    [140, 146],
    // Beneath the cliff, with a thicket on the one side.
    [222, 60],
  ])('a pet does not stand in its owner, at %i, %i', (x, y) => {
    const hero = testRealm().play({ lv: 40 });
    hero.ask(CS3_InitEyeShotSchema).command(`@teleport 1002 ${x} ${y}`).ask(CS3_InitEyeShotSchema);
    const { tile } = companionsOf(hero.command('@pet').player).pet!;
    // Only the x distance is measured, so a pet straight above or below its owner would fail too.
    expect(Math.abs(tile.x - hero.player.common.point!.x)).toBeGreaterThan(0);
  });

  test('pet and elf keep up with an owner who mounts after they came', () => {
    const hero = testRealm().play({ lv: 40, items: { I2312001: 1 } });
    hero.ask(CS3_InitEyeShotSchema).command('@pet').command('@elf');
    hero.ask(CS1171_HorseActivateSchema, { horseId: 100 }).ask(CS1157_RideHorseSchema, { ride: true });
    const { pet: fox, elf: dragon } = companionsOf(hero.player);
    const speed = propertyOf(hero.player, PropertyType.moveSpeed);
    // The mount must be faster than the fox's own pace, or the next check could pass without any
    // adjustment to the owner. The smaller of the two speeds then shows that neither companion
    // lags behind.
    expect(speed).toBeGreaterThan(fox!.pace);
    expect(Math.min(fox!.speed, dragon!.speed)).toBe(speed);
  });

  test('pet and elf go with who leaves, and come to him wherever he revives', () => {
    const realm = testRealm();
    const [hero, friend] = [realm.play({ lv: 40 }), realm.play()];
    for (const client of [hero, friend])
      client.command('@teleport 1002 140 146').ask(CS3_InitEyeShotSchema).command('@pet').command('@elf');
    const [companions, scene] = [companionsOf(hero.player), sceneOf(hero.player)];
    const idsOf = () => [companions.pet!, companions.elf!].map(({ id }) => id);
    // Lets some time pass and answers all the ids that the friend has been told are gone. The list
    // grows from call to call; the first call, whose answer is dropped, just lets earlier news
    // arrive.
    const lost = () => {
      realm.pass(200);
      return friend.heard(SC173_NoticeMultipleToLeaveSchema).flatMap(({ id }) => id);
    };
    lost();
    const his = idsOf();
    // Moves him within the same map, out of the friend's sight, and the companions have to go
    // along. The elf's last broadcast point must then lie within five tiles of where he stands
    // now.
    scene.travellerOf(hero.player)!.stand({ x: 40, y: 40 });
    expect(lost()).toEqual(expect.arrayContaining(his));
    const { point } = hero.last(SC4_BroadcastSpriteSchema)!.list.find(({ elfData }) => elfData)!
      .elfData!.commonData!;
    expect(tilesBetween(point!, { x: 40, y: 40 })).toBeLessThan(5);

    scene.travellerOf(hero.player)!.stand({ x: 140, y: 146 });
    realm.pass(400);
    // The same ids are in the list already from the move before. Only what comes after this count
    // can show that the change of map took the companions away.
    const count = lost().length;
    scene.switchMap(hero.player, '1001');
    expect(lost().slice(count)).toEqual(expect.arrayContaining(his));
  });

  test('a target is approached as far as the level allows, and a new skill is told', () => {
    const hero = testRealm().play({ lv: 29, bindMoney: 100_000, items: { [FOOD]: 99 } });
    const raise = () => hero.ask(pet.CS522_PetLevelUpSchema, { petId: 1, targetId: 112 });
    hero.command('@pet');
    // The climb from 101 towards 112 halts at 110, because the step from there asks for more than
    // level 29. At level 30 the same request finishes the last two steps.
    expect(raise().last(pet.SC522_PetLevelUpSchema)?.petInfoData?.id).toBe(110);
    hero.command('@level 30');
    expect(raise().last(pet.SC526_UpatePetInfoSchema)?.PetInfoData).toMatchObject({
      id: 112,
      skillIds: ['400010', '400011'],
    });
    // The gift of the pet costs no food. The eleven steps from 101 to 112 took six of the 99, so
    // some of them were paid without any.
    expect(inventoryOf(hero.player).count(FOOD)).toBe(93);
  });
});

test('a safe area is explained to who casts at another player, not with each bite of his pet at a monster', () => {
  // Registered before the spy is set, so the mocks are restored even when an expectation fails.
  onTestFinished(() => void vi.restoreAllMocks());
  const { map, join, spawn } = field();
  const [hero, other] = [join({ lv: 20 }), join()];
  hero.ask(pet.CS531_PetOutSchema, { petId: 1, petOut: true });
  hero.player.data.attackMode = PkModeEnum.NOLIMIT;
  vi.spyOn(map, 'isSafeAt').mockReturnValue(true);
  const fox = companionsOf(hero.player).pet!;
  const boar = spawn('野猪', 1);
  boar.hp = boar.maxHp = 9000;
  // Both casts name the other player as the chosen target and the boar as the one hit. With the
  // same aim and targets, the caster and his skill make the difference in the tips.
  const cast = ({ id, sprite: { x, y } }: Fighter, skillId: string) => {
    const aim = { currentPoint: { x, y }, mousePoint: { x: boar.x, y: boar.y } };
    const targets = { chooseTargetId: other.player.id, targetId: [boar.id] };
    hero.ask(CS351_UseSkillSchema, { id, skillId, mapId: '1002', ...aim, ...targets });
    return [hero.last(SC351_UseSkillSchema)!.result, hero.tips.length];
  };
  // Both casts get result 1, but the tip comes only with the player's own.
  expect(cast(fox, '300000')).toEqual([1, 0]);
  expect(cast(fighterOf(hero.player), '110000')).toEqual([1, 1]);
});

test("the pets' freeze level is the chance that a blow of theirs freezes a monster", () => {
  const { join, spawn } = field();
  const hero = join({ lv: 20 }).ask(pet.CS531_PetOutSchema, { petId: 1, petOut: true });
  const fighter = companionsOf(hero.player).pet!;
  // Spawns a new boar for each level, as a buff left by one blow would spoil the next answer. The
  // amount is small but above zero: a blow that takes nothing, or kills, freezes nobody.
  const frozen = (level: number) => {
    setProperties(hero.player, { [PropertyType.mbLevel]: level });
    const boar = spawn('野猪', 5);
    strike(fighter, [boar], { skillId: '300000', amount: 1 });
    return hasBuff(boar, 'frozen');
  };
  // Level 0 gives a rate of 0, and then no chance is drawn at all.
  expect([frozen(0), frozen(10_000)]).toEqual([false, true]);
  vi.restoreAllMocks();
});

describe('elves', () => {
  test('their trial runs once, ends by itself, and is forgotten once they are owned', () => {
    const realm = testRealm();
    const hero = realm.play({ lv: 50, items: { [PACT]: 1 } });
    hero.command('@pet');
    const end = hero.ask(elf.CS1675_ElfShowOutSchema).last(elf.SC1673_ElfTrialTimeSchema)!.time;
    hero.ask(elf.CS1672_ElfClickPickSchema, { playerNoPick: true });
    expect([hero.player.data.elfOut, hero.player.data.pickItem]).toEqual([1, 1]);
    // While they are merely on trial, the unlocking of their growth is refused with a tip.
    expect(hero.ask(elf.CS1674_ElfActivateLevelUpSchema).tips).toEqual([23101]);

    realm.pass(31 * MINUTE);
    // The time heard after the trial has run out is still the one announced at its start, so it
    // was not prolonged.
    expect(hero.last(elf.SC1673_ElfTrialTimeSchema)?.time).toBe(end);
    // Without them he must pick up himself again.
    expect([companionsOf(hero.player).elfLook, hero.player.data.pickItem]).toEqual([0, 2]);
    // Asking again after the end brings no new trial time, and the elves come back only through
    // the pact, which sets the time to 0.
    expect(hero.ask(elf.CS1675_ElfShowOutSchema).heard(elf.SC1673_ElfTrialTimeSchema)).toEqual([]);
    expect(hero.ask(CS303_ItemsUseSchema, held(hero, PACT)).last(elf.SC1673_ElfTrialTimeSchema)?.time).toBe(
      0,
    );
    expect(hero.player.data.elfOut).toBe(1);
    // Also whose line was dead when he got them.
    expect(hero.logOut().logIn().heard(elf.SC1673_ElfTrialTimeSchema)).toMatchObject([{ time: 0 }]);
  });

  test('they rise only once that is unlocked, and their luck runs out', () => {
    const realm = testRealm();
    const hero = realm.play({ lv: 50, bindMoney: 5000, items: { [CHARM]: 2 } });
    // Gives undefined when the request gets no answer, which is how a refused step shows here.
    const raised = () => hero.ask(elf.CS1671_ElfLevelUpSchema).last(elf.SC1671_ElfLevelUpSchema)?.id;
    hero.command('@elf');
    expect(raised()).toBeUndefined();
    hero.ask(elf.CS1674_ElfActivateLevelUpSchema);
    expect([raised(), raised()]).toEqual([2, undefined]);

    // The reference is looked up again for the second charm, since the first use changes the
    // backpack.
    for (let i = 0; i < 2; i++) hero.ask(CS303_ItemsUseSchema, held(hero, CHARM));
    // With two charms used, the rate is still 0.2 after 13 days and gone after 14 days and a
    // minute. It stays at 0.2, so the test looks at how long the luck lasts.
    realm.pass(13 * DAY);
    expect(propertyOf(hero.player, PropertyType.dropRate)).toBe(0.2);
    realm.pass(DAY + MINUTE);
    expect(propertyOf(hero.player, PropertyType.dropRate)).toBe(0);
  });
});

test('the mall sells but once what elves and goddess learn for good', () => {
  const hero = testRealm().play({ lv: 60, gold: 5000 }).command('@elf');
  // Each item is ordered twice, and the second order must leave the gold as it was: 5000 less 128
  // is 4872, twice, and less another 300 is 4572, twice.
  const goldAfter = ['I2310005', 'I2310005', 'I2310010', 'I2310010'].map(
    (id) => hero.ask(CS326_BuyGoodsSchema, { id: `SHOP_${id}`, count: 1 }).state.gold,
  );
  expect(goldAfter).toEqual([4872, 4872, 4572, 4572]);
});

describe('the goddess', () => {
  test('a full set is paid once', () => {
    const pieces = goddessPieces(1);
    const hero = testRealm().play({ lv: 60 });
    const boxes = () => inventoryOf(hero.player).count(GOLD_BOX);
    const before = boxes();
    // The first piece is put on once more at the end, which makes the set complete a second time.
    // The reward is two boxes, so a second payment would show as four.
    for (const id of [...pieces, pieces[0]]) {
      hero.command(`@item ${id} 1`);
      const { realId } = held(hero, id);
      hero.ask(CS304_EquipPutOnSchema, {
        heroIndex: HeroEquip1,
        position: equipTemplate(id)!.poss[0],
        realId,
      });
    }
    expect(hero.last(nvshen.SC1937_NvShenEquipSchema)?.equipData[0].itemId).toEqual(pieces);
    expect(boxes() - before).toBe(2);
  });

  test('kills summon one boss at a time, as often as her row allows in a day', () => {
    const realm = testRealm();
    const hero = realm.play({ lv: 60 });
    const { map, sprite } = fighterOf(hero.player);
    const victim = map.spawn('20001', sprite.tile);
    const summonedByManyKills = () => {
      realm.game.turn.run(() => {
        // The victim never dies; slain is called directly, as if it had. So many calls make a
        // summons all but certain wherever the rate is above zero, and the boss that is waiting
        // keeps it at one per round.
        for (let kill = 0; kill < 2000; kill++) slain(victim, hero.player);
      });
      const bosses = [...map.sprites.values()].filter(
        (one) => one instanceof Monster && one.template.id === '23101',
      );
      // Without this the boss would still be waiting in the next round and block it. Removing it
      // gives nothing back to the day's allowance.
      for (const boss of bosses) map.remove(boss);
      return bosses.length;
    };
    expect(summonedByManyKills()).toBe(0);
    hero.command('@goddess 2');
    // The rounds run in order on the same day: row 2 allows two summons, so the third round finds
    // none left. At the row he began with, no boss came at all.
    expect([summonedByManyKills(), summonedByManyKills(), summonedByManyKills()]).toEqual([1, 1, 0]);
  });
});

/*
 * Checks what the client does on the open map by itself or at a tap: picking up loot, fighting
 * automatically, and leading a pet and an elf. Each test sets its character down on the same wild
 * map through `prepare`, scatters loot or spawns boars on the server, acts in the client, and then
 * polls the server's inventory, tiles and hp. The map is shared by all tests, so loot that nobody
 * fetched is removed at the end. `modeOf` tells whether the automatic fight or the player is in
 * control.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { SpritePointSchema } from '#proto/base';
import { qingye } from '../realm/content/maps/layout/qingye';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { companionsOf } from '../realm/server/companions/Companions';
import { dropsOn } from '../realm/server/drops/Drops';
import { showGiftBags } from '../realm/server/game/user';
import { inventoryOf } from '../realm/server/items/Inventory';
import type { Player as Character } from '../realm/server/Player';
import { giftBagKeys } from '../realm/server/rules/giftBags';
import { tileOf } from '../realm/server/scene/places';
import { sceneOf } from '../realm/server/scene/Scene';
import { Wanderer } from '../realm/server/scene/Wanderer';
import { GameEnum } from '../src/core/GameEnum';
import { getDistance, type Place } from '../src/core/helpers/tiles';
import { GROUP_SKILL_PACK } from '../src/core/tables/TbPetBase';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const realm = await openRealm();
const BOAR = '20001';
const [FANG, STAR] = ['I0200005', 'I0200004'];
const boars = tileOf(qingye.monsters[0].at);

// Who strolls by would take the taps that are meant for the ground.
const wild = sceneOf(realm.game).map(qingye.id)!;
for (const sprite of wild.sprites.values()) if (sprite instanceof Wanderer) wild.remove(sprite);

/**
 * Gives a `prepare` callback that sets map and point together, so that he enters on the wild at
 * the wanted tile.
 */
const onTheWild = (point: Place) => (character: Character) =>
  Object.assign(character.common, { mapId: qingye.id, point: create(SpritePointSchema, point) });
const modeOf = (player: Player) => player.ask(({ autoPlay }) => autoPlay.myState);

async function tapTile(player: Player, tile: Place) {
  // While he walks, the ground moves away under the tap.
  const stepsLeft = () =>
    player.ask(({ entityMgr }) => entityMgr.getMainChar()?.moveComponent.movePathArr.length);
  // Without a main character the length is undefined, which is not 0 either, so this also waits
  // until he stands on the map.
  await expect.poll(stepsLeft).toBe(0);
  // The callback runs in the browser and cannot see variables of the test, so the tile is handed
  // in as an argument.
  const { x, y } = await player.ask(({ world }, { x, y }) => {
    const view = world.getCameraTopRect();
    // A tile is 25 wide, and the half aims at its middle. The camera's corner is taken off, and
    // the rest is scaled from view to window. With tile 10, `view.x` 100 and both widths 1000, x
    // is 10.5 * 25 - 100 = 162.5.
    return {
      x: (((x + 0.5) * 25 - view.x) / view.width) * innerWidth,
      y: (((y + 0.5) * 25 - view.y) / view.height) * innerHeight,
    };
  }, tile);
  await player.page.mouse.click(x, y);
}

test('loot is picked up by walking onto it; that of another stays until his time is up', async () => {
  const { player, inRealm } = await playAs(realm, { prepare: onTheWild(tileOf(qingye.spawn)) });
  const { map, sprite } = fighterOf(inRealm);
  const drops = dropsOn(map);
  const beside = (x: number) => ({ x: sprite.tile.x + x, y: sprite.tile.y });
  // Somebody else of the realm, to whom the second drop shall belong.
  const other = realm.game.characters.find((one) => one.id !== inRealm.id);
  const [own] = drops.scatter([{ itemId: FANG, count: 2 }], beside(5), inRealm);
  const [his] = drops.scatter([{ itemId: STAR, count: 1 }], beside(9), other);
  await player.seeText('野猪獠牙');
  await player.seeText('星辰石');
  await player.shot('loot');

  // He stands on the other's star first and fetches his own fangs afterwards. When these have
  // arrived, the star had its chance, and a count of 0 means that it was refused.
  await tapTile(player, his.tile);
  await expect.poll(() => sprite.tile).toEqual(his.tile);
  await tapTile(player, own.tile);
  await expect.poll(() => inventoryOf(inRealm).count(FANG)).toBe(2);
  await player.seeGone(own.id);
  expect(inventoryOf(inRealm).count(STAR)).toBe(0);
  // Left lying, the star could get in the way of later tests, which count the same item on this
  // map.
  drops.remove(his);
});

test('a link leads to the boars, where the fight goes on by itself and picks up, until the player takes over', async () => {
  const start = { x: boars.x - 10, y: boars.y - 14 };
  const { player, inRealm } = await playAs(realm, {
    lv: 20,
    commands: ['@skills'],
    prepare: onTheWild(start),
  });
  const hero = fighterOf(inRealm);
  // The link takes its parameters as strings, in the order map, x, y, monster.
  const link = [qingye.id, boars.x, boars.y, BOAR].map(String);
  await player.ask(({ assist }, params) => assist.exeLink('movekill', params), link);
  // More than one skill has had its turn.
  await expect.poll(() => hero.cooldowns.size).toBeGreaterThan(1);
  // Dropped at his feet in the midst of the fight, so the automatic fight has to pick it up
  // without a tap.
  dropsOn(hero.map).scatter([{ itemId: STAR, count: 1 }], hero.sprite.tile, inRealm);
  await expect.poll(() => inventoryOf(inRealm).count(STAR)).toBe(1);
  await player.shot('auto-fight');

  // Polled below, this double-clicks anew at each try until the mode has changed, so one click
  // without effect does no harm.
  const takeOver = async () => {
    await player.page.mouse.dblclick(760, 300);
    return modeOf(player);
  };
  await expect.poll(takeOver).toBe(GameEnum.HAND_CONTROL);
});

test('the button begins and ends the fight, which leaves lying what the settings say', async () => {
  const { player, inRealm } = await playAs(realm, { lv: 20, prepare: onTheWild(tileOf(qingye.spawn)) });
  const { map, sprite } = fighterOf(inRealm);
  const drops = dropsOn(map);
  const beside = (x: number) => ({ x: sprite.tile.x + x, y: sprite.tile.y });
  await player.click('btn_set', 'Set > box_tabs[1]', 'list_pick["材料"] > btn_set', 'Set > btn_close');
  // The nearer one would be fetched first.
  const [unwanted] = drops.scatter([{ itemId: STAR, count: 1 }], beside(2), inRealm);
  drops.scatter([{ itemId: FANG, count: 1 }], beside(9), inRealm);
  await player.click('btn_assist');
  // The fang lies farther off than the star. Once it is in the bag, the star has been passed over
  // rather than not yet reached.
  await expect.poll(() => inventoryOf(inRealm).count(FANG)).toBeGreaterThan(0);
  await player.click('btn_assist');
  await expect.poll(() => modeOf(player)).toBe(GameEnum.HAND_CONTROL);
  expect(inventoryOf(inRealm).count(STAR)).toBe(0);
  drops.remove(unwanted);
});

test('a pet follows and bites whom the player selects, and an elf fetches his loot', async () => {
  const { player, inRealm } = await playAs(realm, {
    commands: ['@pet', '@elf'],
    prepare: onTheWild(tileOf(qingye.spawn)),
  });
  await player.seeText('碧玉龙灵');
  const { map, sprite } = fighterOf(inRealm);
  const { pet, elf } = companionsOf(inRealm);
  const goal = map.ground.nearest({ x: sprite.tile.x + 14, y: sprite.tile.y });
  await tapTile(player, goal);
  const tilesFromGoal = ({ tile }: { tile: Place }) => getDistance(tile.x, tile.y, goal.x, goal.y);
  // The largest of the three distances counts, so player, pet and elf must all have come within 8
  // tiles.
  await expect.poll(() => Math.max(...[sprite, pet!, elf!].map(tilesFromGoal))).toBeLessThan(8);

  const boar = map.spawn(BOAR, { x: goal.x + 8, y: goal.y }, 0);
  boar.hp = 1;
  // Sets the selection and returns what the scene then holds. Polling repeats this until the
  // client has taken the boar.
  const select = (key: string) =>
    player.ask(({ scene }, id) => (scene.setSelObj(0, id), scene.selectId), key);
  await expect.poll(() => select(boar.id)).toBe(boar.id);
  await expect.poll(() => boar.isDead).toBe(true);
  dropsOn(map).scatter([{ itemId: STAR, count: 1 }], boar.tile, inRealm);
  await player.shot('companions');
  await expect.poll(() => inventoryOf(inRealm).count(STAR)).toBe(1);
  // The automatic fight was never on, so neither the boar's death nor the fetched star is owed to
  // it.
  expect(await modeOf(player)).toBe(GameEnum.HAND_CONTROL);

  // With the gift pack one bite takes a whole group.
  giftBagKeys(inRealm).push(GROUP_SKILL_PACK);
  showGiftBags(inRealm);
  // The client must know of the pack before the herd is selected.
  await expect.poll(() => player.ask(({ user }) => user.skillGiftBagKeys)).toEqual([GROUP_SKILL_PACK]);
  // Both boars stand on one tile with 1 hp, and one of them alone is selected. The death of both
  // shows that the bite took the group.
  const herd = [0, 1].map(() => Object.assign(map.spawn(BOAR, boar.tile, 0), { hp: 1 }));
  await expect.poll(() => select(herd[0].id)).toBe(herd[0].id);
  await expect.poll(() => herd.every(({ isDead }) => isDead)).toBe(true);
});

/*
 * Walks characters about by clicks on the little map and checks the result in the page and in the
 * realm. The first test has two pages in one realm, one player leaping and the other watching. The
 * second alters the model in the page first, so that the walk, the countdown and the team are
 * known before the window opens. Places are compared as tiles: `look` reads them from a page's
 * entities, and `tapMap` turns one into a click.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { SpritePointSchema } from '#proto/base';
import { qingye } from '../realm/content/maps/layout/qingye';
import { TILE } from '../realm/content/maps/WalkGrid';
import { companionsOf } from '../realm/server/companions/Companions';
import type { Player as Character } from '../realm/server/Player';
import { tileOf } from '../realm/server/scene/places';
import { getDistance, type Place } from '../src/core/helpers/tiles';
import type { LittleMapUI } from '../src/modules/littleMap/LittleMapUI';
import type * as model from '../src/ui/UiModel';
import { ComponentConst } from '../src/world/entity/ComponentConst';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const realm = await openRealm();
const MAP_BOX = 'MainMapPhoneMediator > img_map';
/**
 * The test takes its places from the map's own layout, from its first jump and its first object.
 * The goal lies beside the hoard, not on it, yet near enough for the chest to open on arrival.
 */
const [up] = qingye.jumps!;
const [hoard] = qingye.objects!;
const goal = tileOf([hoard.at[0] - 100, hoard.at[1] + 60]);

/**
 * Gives a function for `prepare` that overwrites where the character stands. The point is built as
 * a protobuf message, not left as a bare pair of numbers.
 */
const onTheWild = (point: Place) => (character: Character) =>
  Object.assign(character.common, { mapId: '1002', point: create(SpritePointSchema, point) });

/** Where a player sees somebody; himself without an id. */
const look = (player: Player, id = '') =>
  player.ask(({ entityMgr }, key) => {
    const entity = key ? entityMgr.getEntity(key) : entityMgr.getMainChar();
    // For somebody the page doesn't have, this gives no place instead of failing, so a poll can
    // wait for him.
    return entity && { x: entity.positionComponent.tile_x, y: entity.positionComponent.tile_y };
  }, id);

/** Taps a tile of the little map. On the heights the map shows from its top, and doesn't slide. */
async function tapMap(player: Player, tile: Place) {
  const { x, y } = await player.use(
    '/src/ui/UiModel.ts',
    ({ UiModel }: typeof model, share) => {
      const { img_map: map } = UiModel.allMdr.LittleMapMediator!.getView() as InstanceType<
        typeof LittleMapUI
      >;
      // The share is a fraction of the whole map, so it fits the picture at whatever size it is
      // drawn. Tile 10 counts as 10.5 tiles from the edge: the click lands in the middle of the
      // tile, not on its border.
      const { x, y } = map.localToGlobal(share.x * map.width, share.y * map.height);
      return { x, y };
    },
    { x: ((tile.x + 0.5) * TILE) / qingye.width, y: ((tile.y + 0.5) * TILE) / qingye.height },
  );
  await player.page.mouse.click(x, y);
}

test('a tap on the little map leads over two jumps to the hoard, which opens; another player sees the leap', async () => {
  const foot = tileOf([up.from[0] - 150, up.from[1] + 50]);
  const { player: watcher } = await playAs(realm, { prepare: onTheWild({ x: foot.x + 4, y: foot.y + 1 }) });
  const { player, inRealm } = await playAs(realm, { commands: ['@pet'], prepare: onTheWild(foot) });
  // The next step takes the jumper's entity in the watcher's page for granted, so it has to be
  // there first.
  await expect.poll(() => look(watcher, inRealm.id)).toEqual(foot);
  // A busy machine may show a whole flight in one frame.
  await watcher.ask(
    ({ entityMgr }, { id, slot }) => {
      const jump = entityMgr.getEntity(id)!.getComponent(slot, true);
      // The wrapper sits on this one character's component, so nobody else's leap sets the title.
      // It has to be in place before the tap that starts the walk, and it still calls the real
      // method, bound to its owner.
      const fly = jump.fly.bind(jump);
      jump.fly = (...flight) => {
        document.title = 'leapt';
        fly(...flight);
      };
    },
    { id: inRealm.id, slot: ComponentConst.JUMP },
  );

  await player.click(MAP_BOX);
  await player.see('lb_title', '青野');
  await player.see('lb_mapdes', `(${foot.x},${foot.y})`);
  await player.see('box_nodes > "幽洞"');
  await player.see('box_nodes > "探路人燕三"');
  await tapMap(player, goal);

  await expect.poll(() => watcher.page.title()).toBe('leapt');
  // Where it has led him, it closes.
  await player.seeGone('LittleMapMediator');
  // A protobuf message carries more than x and y, so only the fields of the goal are compared.
  await expect.poll(() => inRealm.common.point).toMatchObject(goal);
  // The default is evaluated anew at each call without an argument, so every poll measures from
  // where the pet is by then.
  const petFromGoal = ({ x, y } = companionsOf(inRealm).pet!.tile) => getDistance(x, y, goal.x, goal.y);
  await expect.poll(() => petFromGoal()).toBeLessThan(10);
  const shown = await player.ask(({ entityMgr }, slot) => {
    const chest = entityMgr.getEntity('hoard')!;
    return [chest.renderComponent.char.curentAction, chest.getComponent(slot)?.effectID];
  }, ComponentConst.EFFECT);
  expect(shown).toEqual(['open', 'ef/changjing/hoard']);

  // A tap beside the window closes it, and is no walk.
  await player.click(MAP_BOX);
  await player.see('lb_mapdes', `(${goal.x},${goal.y})`);
  await player.page.mouse.click(20, 360);
  await player.seeGone('LittleMapMediator');
  await player.shot('jumps-hoard');
  expect(await look(player)).toEqual(goal);
});

test('the little map shows the way and the team; its buttons lead to the cave and home', async () => {
  const { player } = await playAs(realm);
  await player.ask((model) => {
    // Neither the walk nor the countdown may be over before a busy machine has looked.
    model.entityMgr.getMainChar()!.dataInfo!.moveSpeed = 5;
    model.tabBase.mapEnterLgfVos[1].countDown = 600;
    const member = (id: string, name: string, mapId: string) => ({
      id,
      name,
      mapId,
      spritePoint: { x: 200, y: 100 },
    });
    // One member for each case: on this map, on another map, and the player himself. All have the
    // same spot, so only the map and the id can tell them apart, and only the first may be drawn.
    const myTeamList = [
      member('a', '同行', '1001'),
      member('b', '远游', '1002'),
      member(model.user.id, '自己', '1001'),
    ];
    // The answer that he has no team may still be on its way.
    Object.defineProperty(model.team, 'myTeamList', { get: () => myTeamList, set() {} });
    // Nothing is really requested any more; the title records that the window asked for the
    // members.
    model.teamProxy.getTeamMember = () => void (document.title = 'asked');
  });
  await player.click(MAP_BOX);
  await player.see('box_nodes > "铁匠老石"');
  await player.see('box_nodes > "同行"');
  expect((await player.read('box_nodes')).filter((name) => /同行|远游|自己/.test(name))).toEqual(['同行']);
  await player.page.mouse.click(420, 250);
  await player.see('lb_myPos', /^\(\d+,\d+\)$/);
  // The course below is taken from the third visible dot, so there must be at least three.
  expect((await player.see('box_moveNodes')).length).toBeGreaterThan(5);
  const offCourse = () =>
    player.use('/src/ui/UiModel.ts', ({ UiModel }: typeof model) => {
      const { img_now: arrow, box_moveNodes: dots } =
        UiModel.allMdr.LittleMapMediator!.getView() as InstanceType<typeof LittleMapUI>;
      const next = dots.children.filter(({ visible }) => visible)[2];
      const course = (Math.atan2(next.y - arrow.y, next.x - arrow.x) * 180) / Math.PI;
      // The smaller angle between two directions, across the full turn too. Rotation 350 and
      // course 10 give 880, then 160, then -20, so 20 degrees and not 340. The 540 also keeps the
      // left side of % from going negative for rotations down to -360.
      return Math.abs(((arrow.rotation - course + 540) % 360) - 180);
    });
  await expect.poll(offCourse).toBeLessThan(60);
  await player.shot('littleMap-town');
  await expect.poll(() => player.page.title()).toBe('asked');

  const mapId = () => player.ask(({ scene }) => scene.currentMap?.id);
  await player.click('list_1[2]');
  await player.see('lb_text', /秒后自动进入/);
  await player.shot('mapEnter');
  // With the countdown at 600, it is the button that takes him in, not the time running out.
  await player.click('MapEnterLgfMediator > btn_enter');
  await expect.poll(mapId).toBe('1003');
  await player.seeWorld();

  await player.click(MAP_BOX);
  await player.see('lb_title', '幽洞');
  await player.shot('littleMap-cave');
  // The way home has no window in between: the click on the list is enough.
  await player.click('list_1[0]');
  await expect.poll(mapId).toBe('1001');
});

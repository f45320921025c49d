import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { SpritePointSchema } from '#proto/base';
import { qingye } from '../realm/content/maps/layout/qingye';
import { TILE } from '../realm/content/maps/WalkGrid';
import { sceneOf } from '../realm/server/scene/Scene';
import { tileOf } from '../realm/server/scene/SceneMap';
import type { Player as Character } from '../realm/server/Player';
import type { Place } from '../src/core/helpers/tiles';
import type { LittleMapUI } from '../src/modules/littleMap/LittleMapUI';
import { UIEnum } from '../src/ui/UIEnum';
import type * as model from '../src/ui/UiModel';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const realm = await openRealm();
const [up] = qingye.jumps!;
const [hoard] = qingye.objects!;
const goal = tileOf([hoard.at[0], hoard.at[1] + 75]);

const onTheWild = (point: Place) => (character: Character) =>
  Object.assign(character.common, { mapId: '1002', point: create(SpritePointSchema, point) });

/** Where a player sees somebody; himself without an id. */
const look = (player: Player, id = '') =>
  player.ask(({ entityMgr }, key) => {
    const entity = key ? entityMgr.getEntity(key) : entityMgr.getMainChar();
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
      const { x, y } = map.localToGlobal(share.x * map.width, share.y * map.height);
      return { x, y };
    },
    { x: ((tile.x + 0.5) * TILE) / qingye.width, y: ((tile.y + 0.5) * TILE) / qingye.height },
  );
  await player.page.mouse.click(x, y);
}

test('a tap on the little map leads over two jumps to the hoard, which opens; another player sees the leap', async () => {
  const foot = tileOf([up.from[0] - 150, up.from[1] + 50]);
  const { player: watcher } = await playAs(realm, { prepare: onTheWild({ x: foot.x + 2, y: foot.y + 1 }) });
  const { player, inRealm } = await playAs(realm, { prepare: onTheWild(foot) });
  await expect.poll(() => look(watcher, inRealm.id)).toEqual(foot);
  await watcher.ask(({ entityMgr }, id) => {
    const jumper = entityMgr.getEntity(id)!;
    const watch = () => (jumper.isJumping ? (document.title = 'leapt') : requestAnimationFrame(watch));
    watch();
  }, inRealm.id);

  await player.show(UIEnum.LITTLE_MAP);
  await player.see('lb_title', '青野');
  await player.see('lb_mapdes', `(${foot.x},${foot.y})`);
  await player.see('box_nodes > "幽洞"');
  await player.see('box_nodes > "探路人燕三"');
  await tapMap(player, goal);

  await expect.poll(() => watcher.page.title()).toBe('leapt');
  await player.see('lb_mapdes', `(${goal.x},${goal.y})`);
  await player.seeGone('box_target');
  await expect.poll(() => inRealm.common.point).toMatchObject(goal);
  expect(
    await player.ask(({ entityMgr }) => entityMgr.getEntity('hoard')!.renderComponent.char.curentAction),
  ).toBe('open');

  // A tap beside the window closes it, and is no walk.
  await player.page.mouse.click(20, 360);
  await player.seeGone('LittleMapMediator');
  await player.shot('jumps-hoard');
  expect(await look(player)).toEqual(goal);
});

test('the buttons of the little map: the countdown enters its map once, and a scroll leads home', async () => {
  const { player, inRealm } = await playAs(realm);
  const entries = vi.spyOn(sceneOf(inRealm), 'switchMap');
  await player.show(UIEnum.LITTLE_MAP);
  await player.see('box_nodes > "铁匠老石"');
  // Far from where a newcomer stands.
  await player.page.mouse.click(420, 250);
  await player.see('lb_myPos', /^\(\d+,\d+\)$/);
  expect((await player.see('box_moveNodes')).length).toBeGreaterThan(5);
  await player.shot('littleMap-town');
  await player.click('list_1[2]');
  await player.see('lb_text', /秒后自动进入/);
  await player.shot('mapEnter');
  await player.seeGone('btn_enter');
  await expect.poll(() => player.ask(({ scene }) => scene.currentMap?.id)).toBe('1003');
  await player.seeWorld();
  expect(entries).toHaveBeenCalledOnce();

  await player.show(UIEnum.LITTLE_MAP);
  await player.see('lb_title', '幽洞');
  await player.shot('littleMap-cave');
  await player.click('list_1[0]');
  await expect.poll(() => player.ask(({ scene }) => scene.currentMap?.id)).toBe('1001');
});

// Plays as on a phone with a notch and a home bar: by thumbs, two at a time.
import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { SpritePointSchema } from '#proto/base';
import { fighterOf } from '../realm/server/combat/PlayerFighter';
import { ChatEnum } from '../src/modules/chat/ChatEnum';
import { CHAT } from '../src/modules/chat/terms';
import type * as layerModule from '../src/ui/layers';
import type * as cellModule from '../src/world/map/MapConfigFile';
import type * as mapModule from '../src/world/map/MapModel';
import { openRealm, playAs } from './playAs';
import type { Player } from './Player';

const realm = await openRealm();
const ICE_SHIELD = '110400';
const phone = { width: 844, height: 390 };
/** Page pixels. */
const insets = { left: 47, right: 47, top: 0, bottom: 21 };

/** Touches the screen of a phone, with any number of fingers at once. */
async function fingersOf({ page }: Player) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setSafeAreaInsetsOverride', { insets });
  return (type: 'touchStart' | 'touchMove' | 'touchEnd', id: number, { x, y }: { x: number; y: number }) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints: [{ id, x, y }] });
}

/** The safe part of the main screen, and whatever it holds that reaches out of it. */
const mainScreen = ({ page }: Player) =>
  page.evaluate(async () => {
    const { layers } = await eyes.load<typeof layerModule>('/src/ui/layers.ts');
    const { dockArea, children, width, height } = layers.layHudContainer;
    const { x, y, width: wide, height: high } = dockArea!;
    const parts = children
      .flatMap((part) => (part.width < width ? part : part.children))
      .filter((part) => part.visible && part.mouseEnabled !== false && part.width < width);
    const isOut = (part: (typeof parts)[number]) =>
      part.x < x || part.y < y || part.x + part.width > x + wide || part.y + part.height > y + high;
    return {
      left: x,
      below: height - y - high,
      out: parts.filter((part) => part.children.length && isOut(part)).map((part) => part.constructor.name),
    };
  });

/** A tile from which a wall stands right across the way to the right, with open ground on the left. */
const besideWall = ({ page }: Player) =>
  page.evaluate(async () => {
    const { MapModel } = await eyes.load<typeof mapModule>('/src/world/map/MapModel.ts');
    const { CellType } = await eyes.load<typeof cellModule>('/src/world/map/MapConfigFile.ts');
    const isFree = (x: number, y: number) => MapModel.instance.getCellType(x, y) >= CellType.NORMAL_CANGO;
    const rows = [-3, -2, -1, 0, 1, 2, 3];
    for (let y = 100; y < 250; y++)
      for (let x = 20; x < 150; x++) {
        const isWall = rows.every((dy) => !isFree(x + 1, y + dy));
        if (isWall && [0, 1, 2, 3, 4, 5, 6].every((dx) => isFree(x - dx, y))) return { x, y };
      }
    throw new Error('This map has no wall.');
  });

test('one thumb steers while the other casts; notch and home bar cover nothing; a half-typed line stays', async () => {
  const { player, inRealm, command } = await playAs(realm, {
    lv: 30,
    commands: ['@skills'],
    // Open ground, far from all monsters.
    prepare: ({ common }) =>
      Object.assign(common, { mapId: '1002', point: create(SpritePointSchema, { x: 70, y: 190 }) }),
    seat: { hasTouch: true, viewport: phone },
  });
  const touch = await fingersOf(player);
  await player.see('box_skill4 > ShortcutarItem');
  await expect.poll(() => mainScreen(player)).toMatchObject({ left: 92, below: 41, out: [] });
  await player.shot('touch-notch');

  await player.click('btn_rest');
  const column = () => player.ask(({ entityMgr }) => entityMgr.getMainChar()!.positionComponent.tile_x);
  const start = await column();
  const [back, rest, pulled] = [290, 330, 370].map((x) => ({ x, y: 230 }));
  await touch('touchStart', 0, rest);
  await player.see('MainRockerPhoneMediator > btn_control');
  await touch('touchMove', 0, pulled);
  await expect.poll(column).toBeGreaterThan(start + 1);
  const { cooldowns } = fighterOf(inRealm);
  await expect
    .poll(async () => {
      const skill = await player.see('box_skill5');
      await touch('touchStart', 1, skill);
      await touch('touchEnd', 1, skill);
      return cooldowns.has(ICE_SHIELD);
    })
    .toBe(true);
  await player.shot('touch-two-thumbs');
  // Back where he has come from: ahead, something may have stopped him by now.
  const there = await column();
  await touch('touchMove', 0, back);
  await expect.poll(column).toBeLessThan(there - 1);
  await touch('touchEnd', 0, back);
  await player.seeGone('MainRockerPhoneMediator > btn_control');

  // A thumb that comes down on a button steers, too, once it drags.
  const task = await player.see('MainTaskPhoneMediator > list_task[0]');
  const here = await column();
  await touch('touchStart', 0, task);
  await touch('touchMove', 0, { x: task.x + 40, y: task.y });
  await expect.poll(column).toBeGreaterThan(here + 1);
  await touch('touchEnd', 0, { x: task.x + 40, y: task.y });
  await player.seeGone('MainRockerPhoneMediator > btn_control');

  // However often he is pushed against a wall, he stays there, and the realm agrees.
  const wall = await besideWall(player);
  command(`@teleport 1002 ${wall.x} ${wall.y}`);
  await expect.poll(column).toBe(wall.x);
  for (let push = 0; push < 4; push++) {
    await touch('touchStart', 0, rest);
    await player.see('MainRockerPhoneMediator > btn_control');
    await touch('touchMove', 0, pulled);
    await player.see('MainRockerPhoneMediator > img_dir');
    await touch('touchEnd', 0, pulled);
    await player.seeGone('MainRockerPhoneMediator > btn_control');
    expect([await column(), inRealm.common.point!.x]).toEqual([wall.x, wall.x]);
  }

  await player.ask(({ chat }, world) => void (chat.curChannel = world), ChatEnum.CHANNEL.WORLD);
  await player.show(CHAT);
  await player.type('input_text', 'half');
  await player.click('box_close');
  await player.seeGone(CHAT);
  await player.show(CHAT);
  await player.see('input_text', 'half');
  await player.shot('touch-chat');
});

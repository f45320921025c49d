/*
 * Shortens a player's wait for the lock to 1 and then tries to get past it with a click, a key
 * press and the closing of all dialogs. Pulling the knob across the resized page is what takes the
 * lock away.
 */
import { expect, test } from 'vitest';
import type * as dialogLayer from '../src/kit/display/DialogManager';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('only the knob opens the lock, also after the window was resized', async () => {
  const { player } = await playAs(realm);
  const settingsButton = await player.see('btn_set');
  await player.ask(({ lock }) => void (lock.restScreenDownTime = 1));
  await player.see('Lock');
  await player.shot('lock');

  await player.page.mouse.click(settingsButton.x, settingsButton.y);
  await player.page.keyboard.press('m');
  await player.use('/src/kit/display/DialogManager.ts', ({ dialogs }: typeof dialogLayer) =>
    dialogs.closeAll(),
  );
  await player.page.setViewportSize({ width: 1024, height: 768 });
  // Half of the new width of 1024 is 512. The bar may be measured only once the lock stands there.
  await expect.poll(async () => Math.abs((await player.see('Lock')).x - 512)).toBeLessThan(3);
  const bar = await player.see('Lock > bg');
  await player.drag('suo', bar);
  await player.shot('lock-half');
  // Let go halfway, the knob has opened nothing.
  await expect.poll(async () => Math.abs((await player.see('suo')).x - bar.x)).toBeLessThan(3);

  await player.drag('suo', { x: 1000, y: bar.y });
  await player.seeGone('Lock');
  expect([await player.find('Set'), await player.find('LittleMap')]).toEqual([undefined, undefined]);
  expect(await player.ask(({ lock }) => lock.restScreenDownTime)).toBeGreaterThan(600);
});

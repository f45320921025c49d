import { expect } from 'vitest';
import type { Player } from './Player';

/** Presses a button of the bottom bar that stands behind its switch, unless that has been turned already. */
export async function openFromBar(player: Player, button: string) {
  // The bar slides out and in again; on a slow machine it seems to stand between two frames.
  const barAt = async () => (await player.find('MainBottomPhoneMediator > box_content'))?.x;
  await player.see('btn_qiehuan');
  if (await player.find(button)) return player.click(button);
  const atRest = await barAt();
  await player.click('btn_qiehuan');
  await player.see(button);
  await expect.poll(barAt).toBe(atRest);
  await player.click(button);
}

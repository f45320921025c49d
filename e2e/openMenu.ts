import { expect } from 'vitest';
import type { Player } from './Player';

/** A button of the top menu, which may stand behind "更多". */
export async function openMenu(player: Player, button: string) {
  await expect.poll(async () => (await player.find(button)) ?? player.find('btn_more1')).toBeTruthy();
  if (!(await player.find(button))) await player.click('btn_more1');
  await player.click(button);
}

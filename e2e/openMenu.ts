import { expect } from 'vitest';
import type { Player } from './Player';

/** A button of the top menu, which may stand behind "更多". */
export async function openMenu(player: Player, button: string, line = 1) {
  const more = `btn_more${line}`;
  await expect.poll(async () => (await player.find(button)) ?? player.find(more)).toBeTruthy();
  if (!(await player.find(button))) await player.click(more);
  await player.click(button);
}

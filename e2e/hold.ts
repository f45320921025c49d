import type { Player } from './Player';

/** Keeps a button pressed until something has happened. */
export async function hold(player: Player, button: string, until: () => Promise<unknown>) {
  const { x, y } = await player.see(button);
  await player.page.mouse.move(x, y);
  await player.page.mouse.down();
  await until();
  await player.page.mouse.up();
}

import { expect } from 'vitest';
import type { Playing } from './playAs';

/** Points of the page around the player, who stands in its middle. */
const around = [
  [640, 150],
  [860, 360],
  [640, 560],
  [420, 360],
];

/** Clicks on the ground until the realm has him walk: any one spot may be a wall, or have somebody passing over it. */
export async function walkAway({ player, inRealm }: Pick<Playing, 'player' | 'inRealm'>) {
  const place = () => `${inRealm.common.point!.x}, ${inRealm.common.point!.y}`;
  const start = place();
  let tries = 0;
  const clickOn = async () => {
    const [x, y] = around[tries++ % around.length];
    if (place() === start) await player.page.mouse.click(x, y);
    return place();
  };
  await expect.poll(clickOn, { interval: 700 }).not.toBe(start);
}

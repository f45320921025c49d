/*
 * Draws the pictures of health bars and the head frames beside them. Two local painters do the
 * special work: one lays a plate whose gradient darkens to the right, the other strokes a gold
 * ring with optional thorns. The solid bars share one size, so the layers can lie over each other
 * exactly.
 */
import type { Ctx } from '../paint/board';
import { rounded } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { fill } from '../parts/bars';
import { digits } from '../parts/digits';
import { plate, sized } from '../parts/makers';
import type { Pictures } from '../Picture';
import { fade } from '../theme';

/** From the last layer of a boss's health upwards. */
const layerTints = ['#d8302a', '#e08a1c', '#3aa04a', '#2f7fd0', '#8a4ac8'];

const bar = (tint: string) => sized(350, 22, (g, w, h) => fill(g, w, h, tint));

/** A dark plate that comes out from behind a head. */
const ground = (width: number, height: number, tint: string) =>
  sized(width, height, (g, w, h) => {
    const body = g.createLinearGradient(0, 0, w, 0);
    body.addColorStop(0, fade(tint, 0.95));
    body.addColorStop(1, fade('#120a08', 0.78));
    rounded(g, 1, 1, w - 2, h - 2, 10);
    g.fillStyle = body;
    g.fill();
    g.strokeStyle = fade('#c9a05a', 0.75);
    g.lineWidth = 1.2;
    g.stroke();
  });

/** A gilded ring around the middle, with so many thorns on its upper half. */
function ring(g: Ctx, size: number, radius: number, thorns = 0) {
  // The picture must be square, as this one value serves as the centre both across and down.
  const middle = size / 2;
  // Angles start at the top and grow clockwise, hence sine for across and minus cosine for down.
  const at = (angle: number, reach: number) =>
    [middle + Math.sin(angle) * reach, middle - Math.cos(angle) * reach] as const;
  raise(g, { material: 'gold', bevel: 2, shadow: 1.5 }, (s) => {
    s.lineWidth = 5;
    s.beginPath();
    s.arc(middle, middle, radius, 0, Math.PI * 2);
    s.stroke();
    for (let i = 0; i < thorns; i++) {
      // Centres the thorns on the top: seven of them give angles from -1.5 to 1.5, just inside a
      // quarter turn (1.57) either way. More would reach the lower half.
      const angle = (i - (thorns - 1) / 2) * 0.5;
      s.beginPath();
      s.moveTo(...at(angle - 0.15, radius));
      // The tip stops one pixel short of the picture's edge.
      s.lineTo(...at(angle, middle - 1));
      s.lineTo(...at(angle + 0.15, radius));
      s.fill();
    }
  });
}

/**
 * The list of tints yields layer0 to layer4, with layer0 as the last health left.
 */
export const pictures: Pictures = {
  'hptitel2.png': ground(192, 54, '#2a1a14'),
  'SelectHeadBg01.png': sized(70, 70, (g, w) => ring(g, w, 30)),
  'SelectHeadBg02.png': sized(154, 18, (g, w, h) => fill(g, w, h, layerTints[0])),

  'bossPlate.png': ground(412, 64, '#5a1410'),
  'bossRing.png': sized(100, 100, (g, w) => ring(g, w, 37, 7)),
  ...Object.fromEntries(layerTints.map((tint, i) => [`layer${i}.png`, bar(tint)])),
  'lost.png': bar('#fff2d8'),
  'invincible.png': bar('#d8a82c'),
  'layerNum.png': digits('0123456789x', { size: 24, material: 'silver', rim: '#14141c' }),
  'btn_traits.png': plate(72, 32, 'blue', '特性'),
};

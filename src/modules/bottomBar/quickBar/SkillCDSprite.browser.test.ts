/*
 * Checks `setAngle` by what it leaves on the children: the bounds of the shade and the turn of the
 * hand.
 */
import { expect, test } from 'vitest';
import { SkillCDSprite } from './SkillCDSprite';

test('a hand wipes the shade off clockwise: three quarters later only the last one is dark', () => {
  const icon = new SkillCDSprite(100);
  // (-0.5 + 1) / 2 = 0.25 is still ahead: the upper left quarter, measured from the centre, and a
  // rotation of -90, which reads 270 below.
  icon.setAngle(-0.5);
  const [, shade, hand] = icon.children;
  const { minX, maxX, minY, maxY } = shade.view.getLocalBounds();
  expect([minX, maxX, minY, maxY].map(Math.round)).toEqual([-50, 0, -50, 0]);
  expect((hand.rotation + 360) % 360).toBe(270);
});

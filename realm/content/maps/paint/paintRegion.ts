/*
 * Runs the painting steps for one region in a fixed order on a picture larger than asked for, then
 * cuts the region out. Ground and things fill the picture's planes and the shadow maps; light is
 * worked out from these, and water, air and grading build on that light.
 */
import { SHADOW_CELL } from '../mesh/Sprite';
import { SHADOW } from '../view';
import { grade } from './grade';
import { lightPicture } from './lightPicture';
import { paintAir } from './paintAir';
import { paintGround } from './paintGround';
import { ContactMap, paintThing, ShadowMap, type Standing } from './paintThings';
import { MIRROR_REACH, paintWater } from './paintWater';
import { Picture } from './Picture';
import { Plan } from './Plan';
import type { Stage } from './Stage';

/**
 * Wider than the 15 columns at each side that paintGround leaves unwavered under a vault, so that
 * strip is cut off.
 */
const MARGIN = 24;

/** Paints a part of a map, given in its pixels; answers RGBA bytes. */
export function paintRegion(stage: Stage, left: number, top: number, width: number, height: number) {
  const { terrain, layout } = stage;
  const above = layout.waters.length ? MIRROR_REACH + MARGIN : MARGIN;
  const picture = new Picture(left - MARGIN, top - above, width + MARGIN * 2, height + above + MARGIN);
  const lowest = Math.min(0, terrain.lowest);
  // Room for land that its height moves into the picture: with lowest -46 and highest 260, the
  // plan starts 54 rows above it and ends 268 below.
  const plan = new Plan(
    terrain,
    stage.layers,
    picture.left,
    Math.floor(picture.top + lowest) - 8,
    picture.width,
    picture.height + terrain.highest - lowest + 16,
  );
  paintGround(picture, plan, stage.grounds);

  const shadows = new ShadowMap(picture, lowest, !!layout.roof);
  const contact = new ContactMap(picture, lowest, terrain.highest);
  // The ground must be down already, as paintThing compares heights with it. All shadows must be
  // cast before the light is worked out.
  for (const thing of stage.things) {
    if (!near(picture, thing)) continue;
    shadows.cast(thing);
    contact.shade(thing);
    paintThing(picture, thing);
  }
  const lit = lightPicture(picture, plan, shadows, contact, stage.lights, layout.beams ?? [], stage.mood);
  paintWater(picture, plan, shadows, lit, stage.mood);
  paintAir(picture, lit, layout, stage.lights, stage.mood);

  const whole = grade(lit, stage.mood);
  const bytes = new Uint8ClampedArray(width * height * 4);
  for (let row = 0; row < height; row++) {
    const from = ((row + above) * picture.width + MARGIN) * 4;
    bytes.set(whole.subarray(from, from + width * 4), row * width * 4);
  }
  return bytes;
}

/** Whether a thing or its shadow may fall into the picture. */
function near(picture: Picture, { sprite, x, y, z }: Standing) {
  const row = y - z - picture.top;
  const column = x - picture.left;
  // A thing far to the left stays if its shadow reaches in: 500 columns outside with a shadow of
  // 880 still counts.
  const rightOf = Math.max(
    sprite.width - sprite.originX,
    (sprite.shadow.left + sprite.shadow.width) * SHADOW_CELL + z * SHADOW.x,
  );
  return (
    column + rightOf > -20 &&
    column - sprite.originX < picture.width + 20 &&
    row + sprite.height - sprite.originY + 240 > 0 &&
    row - Math.max(sprite.originY, 240) < picture.height + 240
  );
}

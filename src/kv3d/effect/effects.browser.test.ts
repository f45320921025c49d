/*
 * Draws effects through WebGL on a small stage and reads the pixels back. Most checks compare the
 * box of lit pixels, measured from the middle of the stage, with the box worked out from an item's
 * size and place. Lengths within an item are ten to a pixel here, while the places of effects and
 * groups are in pixels. Loading takes an unknown time, so what depends on it is polled by drawing
 * again.
 */
import { expect, test, vi } from 'vitest';
import { output } from '../base/log';
import { Scene_data } from '../base/Scene_data';
import { Display3dMovie } from '../display/Display3dMovie';
import { ParticleType } from '../files/EffectFile';
import { Vector3D } from '../math/Vector3D';
import { StageView } from '../scene/StageView';
import { SIZE, about, draw, gl, host, lit, pixel, play, serve, start, view } from '../testing/effectStage';
import { loseContext } from '../testing/loseContext';
import { ball, common, curve, facet, key, vector } from '../testing/makeEffect';

test('an effect follows a socket, is hidden by the body in front of it, and goes with its bearer', async () => {
  const character = new Display3dMovie();
  character.setRoleUrl('red.txt');
  character.x = SIZE / 2;
  character.z = -SIZE * 0.75 * Scene_data.SCALE_Z;
  view.tscene.addMovieDisplay(character);
  // Waits until the red body shows; before that there would be nothing to hide the effect.
  await expect.poll(() => (draw(1), pixel(0, -20)[0])).toBeGreaterThan(100);
  // The card is 120 pixels wide and lies behind the body: hidden in the middle, visible 50 pixels
  // to the side. Once the bearer has moved by 30, the card spans -60 + 30 to 60 + 30.
  const effect = await play(facet({ width: 1200, center: vector(0, 0, 400) }));
  effect.bindTarget = character;
  draw(1);
  expect([pixel(0, -20)[1], pixel(50, -20)[1]]).toEqual([0, 255]);
  character.x += 30;
  draw(1);
  expect(lit()!.slice(0, 2)).toEqual(about(-30, 90));
  character.visible = false;
  draw(1);
  expect(lit()).toBeNull();
});

test('an effect that has grown shows larger items, further from its place', async () => {
  const effect = await play(facet({ center: vector(300) }));
  effect.growth = 2;
  draw(1);
  // Growth works on both place and size: 300 units are 30 pixels, doubled to 60, and the half
  // width of 10 becomes 20, so the card spans 40 to 80.
  expect(lit()).toEqual(about(40, 80, -20, 20));
});

test('an effect of a group has its place and size there', async () => {
  const effect = await play(facet({ center: vector(100) }));
  effect.setGroup(new Vector3D(20, 0, 0), new Vector3D(), new Vector3D(2, 2, 2));
  draw(1);
  // The group's scale comes before its shift: 10 pixels doubled are 20, plus 20 makes a middle of
  // 40, with 20 to either side.
  expect(lit()).toEqual(about(20, 60, -20, 20));
});

test('an effect is drawn only in its own view, and only while it reaches the stage', async () => {
  const effect = await play(facet({ keys: [key(0), key(600)], center: vector(3000) }));
  const draws = (on = view) => (host.countDraw.mockClear(), draw(1, on), host.countDraw.mock.calls.length);
  // The item sits 300 pixels to the right of its effect, so this brings it to the middle of the
  // stage. The next step takes it out on the left.
  effect.x -= 300;
  // The order matters: the lit box is read before the other view draws.
  expect([draws(), lit(), draws(new StageView(host))]).toEqual([1, about(-10, 10, -10, 10), 0]);
  effect.x -= 300;
  expect(draws()).toBe(0);
});

test('a material whose text no batch can take is drawn all the same', async () => {
  const effect = start(serve(facet({ materialUrl: 'old.txt' })));
  await expect.poll(() => (effect.reset(), draw(1), lit())).toEqual(about(-10, 10, -10, 10));
  // It is told of once.
  expect(vi.mocked(output.write)).toHaveBeenCalledOnce();
  vi.mocked(output.write).mockClear();
});

test('mesh, ramp and program come back with the GL context', async () => {
  // The rows are red, green, blue and alpha, so the colour goes from red to green over the ramp.
  const texAry = [
    {
      paramName: 'main',
      url: '',
      curve: curve(
        [
          [1, 0],
          [0, 1],
          [0, 0],
          [1, 1],
        ],
        20,
      ),
    },
  ];
  await play({
    type: ParticleType.BALL,
    head: ball(),
    common: common({ materialUrl: 'ramp.txt', materialParamData: { materialUrl: '', texAry, conAry: [] } }),
  });
  draw(5);
  expect(pixel(0, 0)).toEqual([255, 0, 0]);
  // The green afterwards proves that the ramp came back with its contents, since the frames drawn
  // in between have moved the time on.
  await loseContext(gl, () => draw(30));
  await expect.poll(() => (draw(), pixel(0, 0))).toEqual([0, 255, 0]);
});

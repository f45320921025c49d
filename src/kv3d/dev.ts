// A page for looking at the engine alone, without the 2D kit:
//   dev.html                          figures made on the spot
//   dev.html?roles=zs_nan_0,zs_nv_0&action=run   characters out of the built content; also
//     weapon, wing and mount (ids), turn (degrees), scale, columns
import * as kv3d from './index';
import { makeRoleFile } from './testing/makeRole';
import { picture, serveFiles } from './testing/memoryFiles';

const canvas = document.querySelector('canvas')!;
const gl = canvas.getContext('webgl2', { alpha: false, stencil: true, antialias: true })!;
const options = new URLSearchParams(location.search);
const view = new kv3d.StageView({ gl, stageWidth: canvas.width, stageHeight: canvas.height });

let roles = options.get('roles')?.split(',').map(kv3d.UnitFunction.getRoleUrl);
if (roles) {
  kv3d.Scene_data.fileRoot = '/web/assets/';
} else {
  const colours = ['#c84', '#48c', '#4a6', '#a4a', '#cc5', '#a55'];
  // The addresses have to stand before the files are made, as each file is served under the one
  // that its figure asks for.
  roles = colours.map((_, i) => `role/${i}_base.txt`);
  serveFiles(
    Object.fromEntries(
      colours.flatMap((colour, i) => {
        const texture = `texture/${i}.png`;
        const file = makeRoleFile({ url: roles![i]!, texture, height: 90 + i * 15 });
        return [
          [roles![i]!, file],
          [texture, picture(colour)],
        ];
      }),
    ),
  );
}

/**
 * An absent name gives the fallback, but one without a value, as in `scale=`, gives 0, and a word
 * gives NaN.
 */
const number = (name: string, otherwise: number) => Number(options.get(name) ?? otherwise);
const action = options.get('action') ?? 'stand';
const size = number('scale', 1);
const columns = number('columns', 6);

function show(url: string, x: number, y: number) {
  const character = new kv3d.Display3dMovie();
  character.setRoleUrl(url);
  character.play(action);
  character.scale = size;
  character.x = x;
  // y is counted down the stage and becomes a depth on the ground, hence the turned sign.
  character.z = -y * kv3d.Scene_data.SCALE_Z;
  character.rotationY = number('turn', 180);
  character.enableAnimPlaranShadow = true;
  view.tscene.addMovieDisplay(character);
  return character;
}

roles.forEach((url, i) => {
  // With six columns on a canvas 1200 wide, i = 7 gets x = 1.5 * 200 = 300 and, at a scale of 1, y
  // = 2 * 220 = 440.
  const [x, y] = [((i % columns) + 0.5) * (canvas.width / columns), Math.floor(i / columns + 1) * 220 * size];
  const character = show(url, x, y);
  const mount = options.get('mount');
  if (mount) {
    // The rider is bound to the mount, not the mount to the rider. The mount plays the plain
    // action, the rider the one that ends in `_ride`.
    character.setBind(show(kv3d.UnitFunction.getRoleUrl(mount), x, y), 'mountbind');
    character.play(`${action}_ride`);
  }
  const wing = options.get('wing');
  // The other way round from a mount: here the character is what the new figure is bound to.
  if (wing) show(kv3d.UnitFunction.getRoleUrl(wing), x, y).setBind(character, 'wingbind');
  const weapon = options.get('weapon');
  if (weapon) character.addPart('weapon', 'weapon', kv3d.UnitFunction.getModelUrl(weapon));
});

/**
 * The next frame is asked for last, so an error thrown while drawing ends the loop.
 */
function frame() {
  gl.viewport(0, 0, canvas.width, canvas.height);
  gl.clearColor(0.23, 0.27, 0.21, 1);
  gl.clear(gl.COLOR_BUFFER_BIT);
  view.renderSubmit();
  requestAnimationFrame(frame);
}
frame();

Object.assign(window, { kv3d, view });

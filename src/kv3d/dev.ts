// A page for looking at the engine alone, without the 2D kit:
//   dev.html                          figures made on the spot
//   dev.html?roles=1001,1002&action=walk   characters out of the built content
import * as kv3d from './index.ts';
import { makeRoleFile, MATERIAL } from './testing/makeRole.ts';
import { picture, serveFiles } from './testing/memoryFiles.ts';

const canvas = document.querySelector('canvas')!;
const gl = canvas.getContext('webgl2', { alpha: false, stencil: true, antialias: true })!;
const options = new URLSearchParams(location.search);
const view = new kv3d.StageView({ gl, stageWidth: canvas.width, stageHeight: canvas.height });

let roles = options.get('roles')?.split(',').map(kv3d.UnitFunction.getRoleUrl);
if (roles) {
  kv3d.Scene_data.fileRoot = '/web/assets/';
} else {
  const colours = ['#c84', '#48c', '#4a6', '#a4a', '#cc5', '#a55'];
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

const action = options.get('action') ?? 'stand';
const size = Number(options.get('scale') ?? 1);
const columns = Number(options.get('columns') ?? 6);
roles.forEach((url, i) => {
  const character = new kv3d.Display3dMovie();
  character.setRoleUrl(url);
  character.play(action);
  character.scale = size;
  character.x = ((i % columns) + 0.5) * (canvas.width / columns);
  character.z = -(Math.floor(i / columns) + 1) * 220 * size * kv3d.Scene_data.SCALE_Z;
  character.rotationY = Number(options.get('turn') ?? 0);
  character.enableAnimPlaranShadow = true;
  view.tscene.addMovieDisplay(character);
});

function frame() {
  gl.viewport(0, 0, canvas.width, canvas.height);
  gl.clearColor(0.23, 0.27, 0.21, 1);
  gl.clear(gl.COLOR_BUFFER_BIT);
  view.renderSubmit();
  requestAnimationFrame(frame);
}
frame();

Object.assign(window, { kv3d, view, MATERIAL });

// The same scene drawn by the client's own engine and by three.js: 100 characters of 40 bones and about
// 1,500 triangles, six different models, all walking about. Runs in the page that characters.ts opens.
import * as THREE from 'three';
import { SKIN_STRIDE } from '../src/kv3d/files/RoleFile';
import * as kv3d from '../src/kv3d/index';
import { FRAMES, geometry, makeRoleFile, turnOf, type RoleOptions } from '../src/kv3d/testing/makeRole';
import { picture, serveFiles } from '../src/kv3d/testing/memoryFiles';
import { fillNothing } from './fillNothing';
import { canvas, glCalls, height, nextFrame, scriptTime, width, type Scene } from './scenePage';

/**
 * characters.ts divides the GL calls by the same number, written out there.
 */
const COUNT = 100;
/**
 * There are as many models as colours, and the characters take them in turn: number 7 gets model
 * 1.
 */
const colours = ['#c84', '#48c', '#4a6', '#a4a', '#cc5', '#a55'];
const actions = Array.from({ length: 15 }, (_, i) => (i ? `action${i}` : 'stand'));
const models: RoleOptions[] = colours.map((_, i) => ({
  url: `role/${i}_base.txt`,
  texture: `texture/${i}.png`,
  height: 90 + i * 10,
  actions,
}));

/** Where a character stands in a frame, in pixels of the stage; all keep moving. */
const across = (i: number, frame: number) => 100 + (i % 20) * 55 + (frame % 60);
/**
 * Rows of twenty: character 45 is the sixth of the third row, so it starts at 375 across and 390
 * down.
 */
const down = (i: number) => 150 + Math.floor(i / 20) * 120;

/** Seconds by which each is ahead, so that no two show the same pose. */
const phase = (i: number) => (i * 0.37) % 1;

/**
 * Kept between calls, so that firstFrame and the crowd draw through one context, each with a view
 * of its own.
 */
let context: WebGL2RenderingContext | undefined;

function ownView() {
  context ??= canvas().getContext('webgl2', { alpha: false, stencil: true, antialias: false })!;
  return new kv3d.StageView({ gl: context, stageWidth: width, stageHeight: height });
}

/**
 * The files must be served before a character asks for its role. The scene is handed over only
 * when all have loaded, so no figure includes loading.
 */
async function ours(): Promise<Scene> {
  serveFiles(
    Object.fromEntries(
      models.flatMap((model, i) => [
        [model.url, makeRoleFile(model)],
        [model.texture!, picture(colours[i]!)],
      ]),
    ),
  );
  const view = ownView();
  const characters = Array.from({ length: COUNT }, (_, i) => {
    const character = new kv3d.Display3dMovie();
    character.setRoleUrl(models[i % models.length]!.url);
    character.play('action1');
    // Phases are seconds and this takes milliseconds: character 3 starts at 110.
    character.updateFrame(phase(i) * 1000);
    view.tscene.addMovieDisplay(character);
    return character;
  });
  const frame = (number: number) => {
    for (let i = 0; i < COUNT; i++) {
      const character = characters[i]!;
      character.x = across(i, number);
      character.z = -down(i) * kv3d.Scene_data.SCALE_Z;
      character.rotationY = number + i;
    }
    view.renderSubmit();
  };
  // Loading goes on between frames, so each turn draws and then gives way to the page. The number
  // stays 0 and nobody walks yet.
  while (!characters.every(({ isLoaded }) => isLoaded)) {
    frame(0);
    await nextFrame();
  }
  return { gl: kv3d.Scene_data.context3D.renderContext, frame };
}

/**
 * Builds the same crowd from the same geometry. Mesh, clip and material are made once for each
 * model and shared; bones and mixer belong to one character, since each has its own pose.
 */
function threes(): Scene {
  const renderer = new THREE.WebGLRenderer({ canvas: canvas(), antialias: false });
  const scene = new THREE.Scene();
  // One unit is one pixel, but the origin is the middle of the stage and y points up, so frame has
  // to convert the places.
  const camera = new THREE.OrthographicCamera(-width / 2, width / 2, height / 2, -height / 2, -2000, 2000);
  const kinds = models.map((model, i) => {
    const { joints, places, vertices, indices } = geometry(model);
    // One array serves all four attributes. The last arguments below are offsets in numbers, not
    // bytes: 3 for the place, 2 for the texture, 4 bones from 5 on, 4 weights from 9 on.
    const buffer = new THREE.InterleavedBuffer(vertices, SKIN_STRIDE);
    const mesh = new THREE.BufferGeometry();
    mesh.setAttribute('position', new THREE.InterleavedBufferAttribute(buffer, 3, 0));
    mesh.setAttribute('uv', new THREE.InterleavedBufferAttribute(buffer, 2, 3));
    mesh.setAttribute('skinIndex', new THREE.InterleavedBufferAttribute(buffer, 4, 5));
    mesh.setAttribute('skinWeight', new THREE.InterleavedBufferAttribute(buffer, 4, 9));
    mesh.setIndex(indices);
    // One key more than there are frames, so the last one falls on second 1, where the clip ends.
    const times = Array.from({ length: FRAMES + 1 }, (_, frame) => frame / FRAMES);
    // One object is turned again for each key; toArray copies its numbers out before the next
    // turn.
    const turn = new THREE.Quaternion();
    const tracks = joints.map((joint, b) => {
      const values = times.flatMap((_, frame) =>
        turn.setFromAxisAngle(new THREE.Vector3(1, 0, 0), turnOf(joint, frame, 1)).toArray(),
      );
      // The mixer finds its bone by this name, so it must match the one given to the bone below.
      return new THREE.QuaternionKeyframeTrack(`bone${b}.quaternion`, times, values);
    });
    const clip = new THREE.AnimationClip('walk', 1, tracks);
    // These undo a bone's place in the resting pose, which is a plain shift without any turn.
    const inverses = places.map(([x, y, z]) => new THREE.Matrix4().makeTranslation(-x!, -y!, -z!));
    const material = new THREE.MeshBasicMaterial({ color: colours[i]!, map: stripes() });
    return { joints, mesh, clip, inverses, material };
  });
  const characters = Array.from({ length: COUNT }, (_, i) => {
    const { joints, mesh, clip, inverses, material } = kinds[i % kinds.length]!;
    const bones = joints.map(({ offset }, b) => {
      const bone = new THREE.Bone();
      bone.name = `bone${b}`;
      bone.position.set(...offset);
      return bone;
    });
    // A joint whose parent is no index of the list is added to nothing here. The first bone must
    // be the root of them all, as it alone is hung into the character.
    joints.forEach(({ parent }, b) => bones[parent]?.add(bones[b]!));
    const character = new THREE.SkinnedMesh(mesh, material);
    character.add(bones[0]!);
    // With a matrix given, bind keeps the inverses from above instead of working them out from
    // where the bones are now.
    character.bind(new THREE.Skeleton(bones, inverses), new THREE.Matrix4());
    const mixer = new THREE.AnimationMixer(character);
    mixer.clipAction(clip).play();
    mixer.setTime(phase(i));
    scene.add(character);
    return { character, mixer };
  });
  return {
    gl: renderer.getContext() as WebGL2RenderingContext,
    frame(number) {
      for (let i = 0; i < COUNT; i++) {
        const { character, mixer } = characters[i]!;
        character.position.set(across(i, number) - width / 2, height / 2 - down(i), 0);
        // Radians here: 57 degrees are about one, so this turns at the pace of rotationY in the
        // other scene.
        character.rotation.set(-1, 0, (number + i) / 57);
        mixer.update(1 / 60);
      }
      renderer.render(scene, camera);
    },
  };
}

/**
 * Every byte is 200, so it is one even grey that the material's colour tints. Without needsUpdate
 * three.js would not upload it.
 */
function stripes() {
  const texture = new THREE.DataTexture(new Uint8Array(64 * 64 * 4).fill(200), 64, 64);
  texture.needsUpdate = true;
  return texture;
}

/** How long a role with 15 actions takes from its bytes to its first frame, with everything else at rest. */
async function firstFrame() {
  // An address that the crowd does not use, so the role cannot have been loaded for it.
  const url = 'role/new_base.txt';
  const files = { [url]: makeRoleFile({ ...models[0]!, url }), [models[0]!.texture!]: picture('#fff') };
  serveFiles(files);
  const view = ownView();
  const character = new kv3d.Display3dMovie();
  view.tscene.addMovieDisplay(character);
  // Making the file, the view and the character is over by now. The time does include the waits
  // for the page's next frames.
  const start = performance.now();
  character.setRoleUrl(url);
  let frames = 0;
  while (!character.isLoaded) {
    view.renderSubmit();
    frames++;
    await nextFrame();
  }
  return { time: performance.now() - start, frames };
}

/**
 * Empty until show has finished; the other calls of bench, except firstFrame, need it.
 */
let scene: Scene;

/** For characters.ts, which asks for one figure after the other. */
const bench = {
  firstFrame,
  async show(who: 'own' | 'three') {
    scene = who === 'own' ? await ours() : threes();
    // Each engine brings its own context, so this is done for every scene shown, and after ours
    // has loaded.
    fillNothing(scene.gl);
  },
  scriptTime: () => scriptTime(scene),
  glCalls: () => glCalls(scene),
  // Runs without a pause between frames and counts from 0 each time, so equal counts repeat the
  // same walk.
  frames(count: number) {
    for (let i = 0; i < count; i++) scene.frame(i);
  },
};

export type Bench = typeof bench;

Object.assign(window, { bench });

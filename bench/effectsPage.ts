// The same bursts played by the client's own engine and by three.quarks: sparks that leave a cone, fall, shrink
// and fade within a second, and then burst again. Runs in the page that effects.ts opens.
import * as THREE from 'three';
import * as quarks from 'three.quarks';
import * as kv3d from '../src/kv3d/index';
import { clock } from '../src/kv3d/page/clock';
import { EFFECT_FOLDER } from '../src/kv3d/page/Exhibit';
import { fillNothing } from './fillNothing';
import { canvas, glCalls, height, nextFrame, realNow, scriptTime, width, type Scene } from './scenePage';

/**
 * Builds one of three scenes on request and plays it frame by frame. `show` sets the shared
 * `scene` that `scriptTime`, `glCalls` and `frames` use, so it must have finished before them.
 * Both engines move on by the same fixed step, place their effects with `across` and `down`, and
 * restart them in the same turns.
 */
const COUNT = 100;
/** Frames after which each bursts again; they take turns. */
const ROUND = 60;
/**
 * 60 frames of 17 ms make 1020 ms, just over the 1000 ms that a spark lives, so a burst is over
 * before it starts again.
 */
const FRAME = 17;

kv3d.Scene_data.fileRoot = '/web/assets/';
const folder = kv3d.Scene_data.fileRoot + EFFECT_FOLDER;
const burstUrl = `${folder}burst_byte.txt`;

/**
 * Five rows of 20: number 45 stands at 375 across and 390 down.
 */
const across = (i: number) => 100 + (i % 20) * 55;
const down = (i: number) => 150 + Math.floor(i / 20) * 120;

const gl = canvas().getContext('webgl2', { alpha: false, stencil: true, antialias: false })!;
const newView = () => new kv3d.StageView({ gl, stageWidth: width, stageHeight: height });

async function ours(urls: readonly string[], moving: boolean): Promise<Scene> {
  const view = newView();
  const { particleManager } = view.tscene;
  const effects = Array.from({ length: COUNT }, (_, i) => {
    const effect = particleManager.getParticleByte(urls[i % urls.length]!, false);
    effect.setPos(across(i), 0, -down(i) * kv3d.Scene_data.SCALE_Z);
    if (moving) effect.rotationY = i;
    particleManager.addParticle(effect);
    return effect;
  });
  // Without this wait, the first frames measured could have effects that are still loading.
  while (!effects.every(({ sourceData }) => sourceData?.ready)) await nextFrame();
  // Kept here because `frames` counts from 0 at each call, while the turns have to go on from
  // where they were.
  let count = 0;
  return {
    gl,
    frame() {
      clock.now += FRAME;
      count++;
      // Frame 5 restarts effects 5 and 65, frame 45 only number 45, so the work is spread over the
      // round.
      for (let i = count % ROUND; i < COUNT; i += ROUND) effects[i]!.reset();
      // Each moves up to 59 units to the right and then jumps back. When nothing moves, the
      // condition ends the loop at once.
      for (let i = 0; moving && i < COUNT; i++) effects[i]!.x = across(i) + (count % ROUND);
      view.renderSubmit();
    },
  };
}

async function mixed() {
  const names: string[] = await (await fetch(`${folder}index.json`)).json();
  // `ours` goes through this list again and again until it has 100 effects, so at least one name
  // must match.
  const urls = names.filter((name) => name.startsWith('ef/common/')).map((name) => `${folder}${name}.txt`);
  return ours(urls, true);
}

function theirs(): Scene {
  const renderer = new THREE.WebGLRenderer({ canvas: canvas(), antialias: false });
  const scene = new THREE.Scene();
  // The top is 0 and the bottom is minus the height, which is why the emitters below get
  // `-down(i)`.
  const camera = new THREE.OrthographicCamera(0, width, 0, -height, -2000, 2000);
  const batches = new quarks.BatchedRenderer();
  scene.add(batches);
  const map = new THREE.TextureLoader().load(`${folder}picture/spark.png`);
  const material = new THREE.MeshBasicMaterial({ map, blending: THREE.AdditiveBlending, transparent: true });
  const { ConstantValue, Vector3 } = quarks;
  const systems = Array.from({ length: COUNT }, (_, i) => {
    const system = new quarks.ParticleSystem({
      duration: 2,
      looping: false,
      material,
      shape: new quarks.ConeEmitter({ radius: 0.01, angle: Math.PI / 6 }),
      startLife: new ConstantValue(1),
      startSpeed: new ConstantValue(200),
      startSize: new ConstantValue(16),
      emissionOverTime: new ConstantValue(0),
      emissionBursts: [{ time: 0, count: new ConstantValue(50), cycle: 1, interval: 1, probability: 1 }],
      behaviors: [
        new quarks.ApplyForce(new Vector3(0, 0, -1), new ConstantValue(300)),
        new quarks.SizeOverLife(new quarks.PiecewiseBezier([[new quarks.Bezier(1, 0.77, 0.53, 0.3), 0]])),
        new quarks.ColorOverLife(
          new quarks.Gradient(
            [
              [new Vector3(1, 0.8, 0.3), 0],
              [new Vector3(0.9, 0.2, 0), 1],
            ],
            [
              [1, 0],
              [0, 1],
            ],
          ),
        ),
      ],
    });
    system.emitter.position.set(across(i), -down(i), 0);
    // The cone points along its own z axis; this quarter turn makes it point up the screen.
    system.emitter.rotation.x = -Math.PI / 2;
    scene.add(system.emitter);
    batches.addSystem(system);
    return system;
  });
  let count = 0;
  return {
    gl: renderer.getContext() as WebGL2RenderingContext,
    frame() {
      for (let i = ++count % ROUND; i < COUNT; i += ROUND) systems[i]!.restart();
      // three.quarks counts in seconds, so a step is 0.017.
      batches.update(FRAME / 1000);
      renderer.render(scene, camera);
    },
  };
}

/** Microseconds that it takes to make, add, remove and destroy a burst. */
function startAndEnd() {
  const times = 20_000;
  const { particleManager } = newView().tscene;
  const start = realNow();
  for (let i = 0; i < times; i++) {
    const effect = particleManager.getParticleByte(burstUrl, false);
    particleManager.addParticle(effect);
    particleManager.removeParticle(effect);
    effect.destory();
  }
  // Milliseconds for all of them become microseconds for one: 200 ms in total would give 10.
  return ((realNow() - start) / times) * 1000;
}

/**
 * Functions, so that a scene is built only when `show` asks for it.
 */
const scenes = { own: () => ours([burstUrl], false), mixed, quarks: theirs };
export type Who = keyof typeof scenes;

let scene: Scene;

/** For effects.ts, which asks for one figure after the other. */
const bench = {
  takeBurst: (bytes: number[]) =>
    newView().tscene.particleManager.addResByte(burstUrl, new Uint8Array(bytes)),
  startAndEnd,
  async show(who: Who) {
    scene = await scenes[who]();
    fillNothing(scene.gl);
  },
  scriptTime: () => scriptTime(scene),
  glCalls: () => glCalls(scene),
  frames(count: number) {
    for (let i = 0; i < count; i++) scene.frame(i);
  },
};

export type Bench = typeof bench;

Object.assign(window, { bench });

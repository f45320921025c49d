/*
 * Checks the built models from both sides: the figures as they are modelled, and the files made
 * from them, read back with the game's own decoders. One player is built once and shared by the
 * tests of its role file, gait, breathing, portrait and loops. Wings, a weapon and the shared
 * materials are built by their own tests. Motion is judged by where the bones' heads lie from
 * frame to frame, which catches sliding feet and jerks that single poses wouldn't show.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { POSE, poseBones } from '../../../src/kv3d/char/Pose';
import { decodeGroup } from '../../../src/kv3d/files/GroupFile';
import { decodeMaterial } from '../../../src/kv3d/files/MaterialFile';
import { decodeObj } from '../../../src/kv3d/files/ObjFile';
import { decodeRole, SKIN_STRIDE, type RoleFile } from '../../../src/kv3d/files/RoleFile';
import { jobs } from './build';
import { models, players, runSpeed, sockets, walkSpeed, weapons } from './catalogue';
import { FRAME_RATE, place, type Clip } from './core/Clip';
import type { Figure } from './core/Figure';
import { groupFiles } from './core/group';
import { carried, posed } from './core/posing';
import { figureMaterial, roleFiles, sharedMaterials } from './core/role';
import type { Shell } from './core/Shell';
import { still } from './core/Still';
import { distance, sub, type Vec } from './core/vec';
import { taoistMan } from './figures/taoists';
import { sword } from './props/weapons';
import { phoenixWings } from './props/wings';

const entry = players.find(({ id }) => id === 'ds_nan_0')!;
/**
 * Copies the data into a buffer of its own that starts at offset 0, even if the file's data is a
 * view into a larger one.
 */
const bytes = (data: Uint8Array) => new Uint8Array(data);

it('somebody models everything that the catalogue offers', () => {
  const names = jobs().map(({ name }) => name);
  // Goes one way only: each catalogue id needs a job, but further jobs are allowed. Ids become
  // strings because they are compared with names.
  expect(names).toEqual(expect.arrayContaining([...models, ...weapons].map(({ id }) => String(id))));
});

describe('a player', () => {
  // Set once before the tests, which only read them.
  let figure: Figure;
  let role: RoleFile;
  beforeAll(async () => {
    figure = taoistMan();
    const [file] = await roleFiles({ ...entry, texture: 256 }, figure);
    role = decodeRole(bytes(file!.data));
  });

  it('has a role file that answers to its own address and names what the catalogue promises', () => {
    expect(role.roleUrl).toBe('role/ds_nan_0_base.txt');
    expect(role.actions.map(({ name }) => name)).toEqual(expect.arrayContaining([...entry.actions]));
    const places = role.skin.sockets.map(({ name }) => name);
    expect(places).toEqual(expect.arrayContaining([sockets.weapon, sockets.wing, sockets.head]));
    expect(role.skin.meshes[0]!.materialUrl).toBe(figureMaterial);
  });

  it('loses nothing of its weight to rounding', () => {
    const { vertices } = role.skin.meshes[0]!.geometry;
    for (let i = 0; i < vertices.length; i += SKIN_STRIDE) {
      // The four weights of a vertex stand at offsets 9 to 12 of its stride.
      const sum = vertices[i + 9]! + vertices[i + 10]! + vertices[i + 11]! + vertices[i + 12]!;
      expect(sum).toBeCloseTo(1, 5);
    }
  });

  it.each([
    ['walk', walkSpeed],
    ['run', runSpeed],
  ])('keeps its feet where it puts them in a %s', (action, speed) => {
    const { skeleton } = figure;
    const toe = skeleton.indexOf('toeL');
    // heads is a const declared further down; that works because the tests run after the whole
    // module has been evaluated.
    const steps = heads(figure, figure.clips[action]!).map((frame) => frame[toe]!);
    const resting = skeleton.head('toeL')[2] + 0.4;
    // Takes the movement along y only where the toe is near its resting height in two frames
    // running, so the swing through the air doesn't count.
    const slides = steps.flatMap((at, i) => {
      const next = steps[i + 1];
      return next && at[2] < resting && next[2] < resting ? [next[1] - at[1]] : [];
    });
    // Without enough pairs the loop below would pass with nothing checked.
    expect(slides.length).toBeGreaterThan(3);
    // The ground moves towards +y, so the foot must too. At a speed of 300 and 30 frames a second,
    // say, a slide of 10 is expected and 8.8 to 11.2 is let through.
    for (const slide of slides) expect(Math.abs(slide - speed / FRAME_RATE)).toBeLessThan(1.2);
  });

  it('breathes in its file as smoothly as in its figure', () => {
    const { clip } = role.actions.find(({ name }) => name === 'stand')!;
    // One buffer serves all frames, so each position is copied out before the next call overwrites
    // it.
    const poses = new Float64Array(clip.bones.length * POSE);
    const frames = clip.frames.map((_, frame) => {
      poseBones(clip, frame, poses);
      return clip.bones.map((_, bone): Vec => {
        const [x, y, z] = poses.subarray(bone * POSE + 4);
        return [x!, y!, z!];
      });
    });
    const steps = frames.slice(1).map((heads, i) => heads.map((head, bone) => sub(head, frames[i]![bone]!)));
    // Compares each step with the one before, so steady movement counts as zero. Positions 0, 0.1
    // and 0.3 make steps of 0.1 and 0.2, a jolt of 0.1; holding still and then leaping by 0.2
    // would fail.
    const jolts = steps
      .slice(1)
      .flatMap((step, i) => step.map((way, bone) => distance(way, steps[i]![bone]!)));
    expect(Math.max(...jolts)).toBeLessThan(0.12);
  });

  it('stands whole in a portrait, on the ground, with its sword in the right hand', () => {
    const [pose] = figure.clips.stand!.poses;
    const [ground, middle, scale] = [100, 50, 0.5];
    const view = { width: 100, height: 110, scale, x: middle, y: ground, texture: 256 };
    const dotsOf = (shells: Shell[]) => {
      const { data } = still(shells, view, 1).getContext('2d').getImageData(0, 0, view.width, view.height);
      // Keeps the pixels whose alpha isn't zero. Index 250 in a picture 100 wide is column 50, row
      // 2.
      const dots = Array.from({ length: data.length / 4 }, (_, i) => i).filter((i) => data[i * 4 + 3]);
      return { xs: dots.map((i) => i % view.width), ys: dots.map((i) => Math.floor(i / view.width)) };
    };
    const { ys } = dotsOf(posed(figure, pose!));
    expect(Math.abs(Math.max(...ys) - ground)).toBeLessThan(4);
    // Rows count downwards, so the top is the smallest. A height of 180 should fill 90 rows, give
    // or take 8.
    expect(Math.abs(ground - Math.min(...ys) - entry.height * scale)).toBeLessThan(8);
    const { xs } = dotsOf(carried(figure, pose!, sockets.weapon, sword()));
    // Needed before the next check, since the maximum of an empty list is -Infinity and would
    // pass.
    expect(xs.length).toBeGreaterThan(10);
    expect(Math.max(...xs)).toBeLessThan(middle);
  });

  it('moves on without a jerk where a loop begins again', () => {
    for (const clip of Object.values(figure.clips).filter(({ loop }) => loop)) {
      const frames = heads(figure, clip);
      const leap = (a: number, b: number) =>
        Math.max(...frames[a]!.map((head, bone) => distance(head, frames[b]![bone]!)));
      const steps = frames.slice(1).map((_, i) => leap(i, i + 1));
      // The step from the last frame to the first may be up to 1.3 times the largest step within
      // the loop. The floor of 0.1 gives nearly motionless clips a limit of 0.13.
      expect(leap(frames.length - 1, 0)).toBeLessThan(Math.max(...steps, 0.1) * 1.3);
    }
  });
});

/** Where the bones are, frame by frame. */
const heads = ({ skeleton }: Figure, clip: Clip) => clip.poses.map((pose) => place(skeleton, pose).heads);

it('wings spread behind their wearer, in every motion', () => {
  const wings = phoenixWings();
  // A figure looks towards -y.
  const ways = Object.values(wings.clips).flatMap((clip) =>
    heads(wings, clip)
      .flat()
      .map(([, y]) => y),
  );
  // Bone heads don't show where the surface lies, so a point of each shell is added.
  for (const { at } of wings.shells) ways.push(at(0.5, 1)[1]);
  expect(Math.min(...ways)).toBeGreaterThanOrEqual(0);
});

it('a weapon brings its mesh and its material', async () => {
  const [file, texture] = await groupFiles('500003', sword(), { texture: 128 });
  const group = decodeGroup(bytes(file!.data));
  const [item] = group.items;
  // The item refers to its mesh and material by name; if either is absent from the group, reading
  // its bytes below throws and the test fails.
  const mesh = group.meshes.entries.find(({ name }) => name === item!.objUrl)!;
  const material = group.materials.entries.find(({ name }) => name === item!.materialUrl)!;
  expect(decodeObj(mesh.bytes).indices.length).toBeGreaterThan(100);
  expect(decodeMaterial(material.bytes).texList[0]!.url).toBe(texture!.path);
});

it('the shared materials leave the texture to each figure and light nothing', () => {
  for (const { data } of sharedMaterials()) {
    const material = decodeMaterial(bytes(data));
    // The list must match in length too, so there is exactly one texture.
    expect(material.texList).toMatchObject([{ paramName: 'main', isMain: true, isDynamic: true }]);
    expect(material).toMatchObject({ noLight: true, directLight: false, lightProbe: false, fcNum: 0 });
  }
});

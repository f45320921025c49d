/*
 * Bakes a small handmade clip of three bones and two frames, and compares the tables with matrices
 * worked out the long way. The expected bones come from pose and expected; the baked ones are read
 * straight from a mesh's table and through getFrameMatrix.
 */
import { expect, test } from 'vitest';
import { Channel, type ClipFile } from '../files/ClipFile';
import { Matrix3D } from '../math/Matrix3D';
import { Vector3D } from '../math/Vector3D';
import { Quaternion } from '../spare/math/Quaternion';
import { AnimData } from './AnimData';
import { invertBindPoses } from './Pose';

/** A matrix of a turn whose w the file leaves out, and a place. */
function pose([qx, qy, qz, x, y, z]: readonly number[]) {
  const turn = new Quaternion(qx, qy, qz);
  turn.setMd5W();
  const matrix = turn.toMatrix3D();
  matrix.appendTranslation(x!, y!, z!);
  return matrix;
}

/**
 * The flags say which channels a frame replaces, and startIndex where its values begin. Bone 1
 * takes x and qx from values 0 and 1, bone 2 takes qz from value 2, and the rest stays as given
 * here.
 */
const bones = [
  { father: -1, changtype: 0, startIndex: 0, x: 1, y: 2, z: 30, qx: 0.1, qy: -0.2, qz: 0.3 },
  { father: 0, changtype: Channel.X | Channel.QX, startIndex: 0, x: 0, y: 5, z: 6, qx: 0, qy: 0.4, qz: 0 },
  { father: 1, changtype: Channel.QZ, startIndex: 2, x: 7, y: 0, z: 1, qx: -0.5, qy: 0, qz: 0 },
];
const frames = [
  [1, 0.2, 0.1],
  [-2, -0.3, 0.6],
];
const clip: ClipFile = {
  inLoop: 1,
  inter: [],
  bounds: [],
  nameHeight: 0,
  bones,
  translations: [true],
  fine: true,
  frames: frames.map((values) => Float32Array.from(values)),
  posAry: [],
};
/**
 * Bone 2 has no bind pose, so its own pose must reach the table unchanged.
 */
const binds = [
  [0, 0, 0, 1, 2, 30],
  [0.3, 0, 0.2, 4, 5, 36],
];

/** Where the file's rules put the bones of a frame, worked out matrix by matrix. */
function expected(frame: number) {
  const [x, qx, qz] = frames[frame] as [number, number, number];
  const locals = [
    [0.1, -0.2, 0.3, 1, 2, 30],
    [qx, 0.4, 0, x, 5, 6],
    [-0.5, 0, qz, 7, 0, 1],
  ];
  const world: Matrix3D[] = [];
  locals.forEach((local, b) => {
    const matrix = pose(local);
    // In this chain each bone's father is the one before it, already placed. Only the root gets
    // the quarter turn, which the others inherit.
    if (b) matrix.append(world[b - 1]!);
    else matrix.appendRotation(-90, Vector3D.X_AXIS);
    world.push(matrix);
  });
  return world;
}

const skin = {
  meshAry: [{ boneNewIDAry: [2, 1], invertBind: invertBindPoses(Float32Array.from(binds.flat())) }],
  socketBones: [2],
};

test('moves a vertex as its bones do', () => {
  const baked = new AnimData(clip);
  baked.processMesh(skin);
  const { quat, pos, slots } = baked.boneQPAry[0]!;
  const vertex = new Vector3D(3, -4, 5);
  for (const frame of [0, 1]) {
    [2, 1].forEach((bone, slot) => {
      const matrix = expected(frame)[bone]!;
      if (binds[bone]) {
        const bind = pose(binds[bone]);
        bind.invert();
        // Prepended, so that the vertex leaves the bind pose before the bone moves it.
        matrix.prepend(bind);
      }
      const right = matrix.transformVector(vertex);
      // Frame 1, slot 1 of two slots gives 3: its quaternion starts at 12 and its place at 9.
      const at = frame * slots + slot;
      const [x, y, z, w] = quat.subarray(at * 4, at * 4 + 4);
      const place = new Quaternion(x, y, z, w).toMatrix3D().transformVector(vertex);
      const [dx, dy, dz] = pos.subarray(at * 3, at * 3 + 3);
      expect(Vector3D.distance(place.add(new Vector3D(dx, dy, dz)), right)).toBeLessThan(0.0001);
    });
  }
});

test('tells where a socket stands, with x turned around like the vertices', () => {
  const baked = new AnimData(clip);
  baked.processMesh(skin);
  const socket = new Matrix3D();
  expect(baked.getFrameMatrix(1, 2, socket)).toBe(true);
  const right = expected(1)[2]!;
  // Appended, so that the mirroring comes after the bone's whole movement.
  right.appendScale(-1, 1, 1);
  socket.m.forEach((value, i) => expect(value).toBeCloseTo(right.m[i]!, 4));
  // Bone 0 exists but carries no socket.
  expect(baked.getFrameMatrix(1, 0, socket)).toBe(false);
  // A bone that only other clips of the role have.
  const lacking = new AnimData(clip);
  // With three bones in the clip, 99 is dropped from the sockets instead of being read past the
  // poses.
  lacking.processMesh({ ...skin, socketBones: [99] });
  expect(lacking.getFrameMatrix(1, 99, socket)).toBe(false);
});

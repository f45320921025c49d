/*
 * Checks two helpers of a static scene against numbers worked out by hand. The first test sets the
 * camera in the shared Scene_data, lets a quadtree write `sceneVisible` into plain objects, and
 * then asks which moves of the view call for a new update. The second gives the probe manager an
 * area with one lit probe and reads the blended light at three points.
 */
import { expect, test } from 'vitest';
import { Scene_data } from '../../base/Scene_data';
import { Vector3D } from '../../math/Vector3D';
import { LeafType, type ProbeArea } from '../files/SceneFile';
import { LightProbeManager } from '../staticScene/LightProbeManager';
import { SceneQuadTree } from '../staticScene/SceneQuadTree';

test('the quadtree marks what the camera sees, but for buildings in its way, and clears its old marks', () => {
  // The camera looks from the origin along z, and sees 0.8 units to either side for each unit of distance.
  Object.assign(Scene_data, { stageWidth: 800, stageHeight: 800, sceneViewHW: 800 });
  Scene_data.viewMatrx3D.perspectiveFieldOfViewLH(Math.PI / 2, 1, 1, 1000);
  Scene_data.focus3D.z = Scene_data.cam3D.distance = 100;
  // Each box is 10 wide and 10 deep, counted from its x and z. At the far side of z = 50, which is
  // z = 60, the view reaches x = 48: so the box from 45 is seen and the one from 50 is not.
  const cases = [
    { x: -5, z: 50, isPerspective: false, seen: true },
    { x: -5, z: 50, isPerspective: true, seen: false },
    { x: 0, z: 50, isPerspective: true, seen: false },
    { x: -5, z: -5, isPerspective: true, seen: false },
    { x: -5, z: 101, isPerspective: true, seen: true },
    { x: 45, z: 50, isPerspective: true, seen: true },
    { x: 50, z: 50, isPerspective: false, seen: false },
    { x: -5, z: -50, isPerspective: false, seen: false },
  ];
  // Every object starts with the opposite of its expected mark, so a mark that `update` leaves
  // unwritten fails the test.
  const objects = cases.map(({ isPerspective, seen }) => ({ isPerspective, sceneVisible: !seen }));
  const size = { y: -5, width: 10, height: 10, depth: 10 };
  const data = cases.map(({ x, z }, id) => ({ ...size, x, z, id, type: LeafType.BUILDING }));
  const all = {
    x: -99,
    y: -99,
    z: -99,
    width: 300,
    height: 300,
    depth: 300,
    data: [...data, { ...data[0]!, id: 99 }],
  };
  // A root with one child is not tested itself.
  const tree = new SceneQuadTree(
    { ...size, x: 0, z: -500, sun: [all] },
    new Map(objects.map((one, id) => [`build${id}`, one])),
  );
  tree.update();
  expect(objects.map(({ sceneVisible }) => sceneVisible)).toEqual(cases.map(({ seen }) => seen));

  // The step from 9.9 to 10 is only 0.1 and still needs an update, so the distance can't be
  // counted from the call before.
  const needs = [0, 9.9, 10].map((x) => (tree.setCircle(x, 0, 1), tree.needUpdata));
  expect(needs).toEqual([true, false, true]);
});

test.each([
  { where: 'in the middle of a cell', point: [15, 5, 5], red: 1 },
  { where: 'on a probe', point: [10, 0, 0], red: 8 },
  { where: 'on the far face', point: [20, 5, 5], red: 0.4445 },
])('the probes give their light $where', ({ point, red }) => {
  // Only the probe at the area's own corner, (10, 0, 0), is lit, with 8. The middle of the cell is
  // equally far from all eight probes and gets 8 / 8 = 1.
  const pair = [0, 10];
  const probe = (x: number, z: number, y: number) => {
    return {
      x,
      y,
      z,
      resultSHVec: Array.from({ length: 9 }, () => ({ x: x || y || z ? 0 : 8, y: 0, z: 0 })),
    };
  };
  const area: ProbeArea = {
    postion: { x: 10, y: 0, z: 0 },
    cubeVec: { x: 2, y: 2, z: 2 },
    betweenNum: 10,
    posItem: pair.map((x) => pair.map((z) => pair.map((y) => probe(x, z, y)))),
  };
  const probes = LightProbeManager.getInstance();
  probes.setLightProbeData([area]);
  expect(probes.getData(new Vector3D(...point))[0]!.x).toBeCloseTo(red, 3);
});

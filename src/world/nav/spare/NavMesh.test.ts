/*
 * Carries one square obstacle through insertion, a move, deletion and disposal on a single mesh,
 * probing with a circle of radius 30 for blocked ground. Each step starts from the state the last
 * one left, so their order matters.
 */
import { expect, test } from 'vitest';
import { NavGeom2D } from '../mesh/NavGeom2D';
import { NavRectMeshFactory } from '../mesh/NavRectMeshFactory';
import { NavMesh, type NavObstacle } from './NavMesh';

test('moves an obstacle with its placement', () => {
  const mesh = new NavMesh(1000, 800);
  NavRectMeshFactory.buildRectangle(1000, 800, mesh);
  const empty = mesh.vertices.length;
  const placement = { x: 100 };
  const obstacle: NavObstacle = {
    coordinates: [0, 0, 50, 0, 50, 0, 50, 50, 50, 50, 0, 50, 0, 50, 0, 0],
    matrix: { transformX: (x) => x + placement.x, transformY: (_, y) => y + 100 },
    updateMatrixFromValues: () => {},
    hasChanged: false,
    constraintShape: null,
  };
  const isBlocked = (x: number) => NavGeom2D.isCircleIntersectingAnyConstraint(x, 125, 30, mesh);
  mesh.insertObject(obstacle);
  expect([isBlocked(125), isBlocked(625)]).toEqual([true, false]);

  // The matrix reads the placement afresh, but the mesh keeps its old walls until hasChanged is
  // set, so the first update leaves 125 blocked.
  placement.x = 600;
  mesh.updateObjects();
  expect(isBlocked(125)).toBe(true);
  obstacle.hasChanged = true;
  mesh.updateObjects();
  expect([isBlocked(125), isBlocked(625)]).toEqual([false, true]);

  mesh.deleteObject(obstacle);
  expect(mesh.vertices.length).toBe(empty);
  expect(mesh.objects).toEqual([]);

  // Four numbers make one segment, here a diagonal through (125, 125); the fifth is left over and
  // ignored.
  mesh.buildFromRecord('100;100;150;150;7');
  expect(isBlocked(125)).toBe(true);

  mesh.insertObject(obstacle);
  mesh.dispose();
  expect([mesh.vertices.length, mesh.constraintShapes.length, mesh.objects.length]).toEqual([0, 0, 0]);
});

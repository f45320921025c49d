/*
 * Runs small trees of scripted nodes pass by pass and compares the letters of the nodes asked, and
 * the status returned, with what is expected. One tree serves a whole test, so the order of the
 * passes matters.
 */
import { expect, test } from 'vitest';
import type { GameEntity } from '../entity/GameEntity';
import * as tree from './BehaviorTree';

const { SUCCESS: S, FAILURE: F, RUNNING: R } = tree;
const nobody = {} as GameEntity;

/** Nodes that answer from a script, and a function that makes a pass and tells which were asked. */
function play(
  build: (
    node: (name: string, ...answers: (tree.Status | undefined)[]) => tree.BehaviorNode,
  ) => tree.BehaviorNode,
) {
  let asked = '';
  const root = new tree.BehaviorTree(
    build((name, ...answers) => () => {
      asked += name;
      // The last answer is never used up: a node repeats it in every later pass.
      return answers.length > 1 ? answers.shift() : answers[0];
    }),
  );
  return (time = 0) => {
    asked = '';
    const status = root.tick(nobody, time);
    return [asked, status];
  };
}

test('a priority asks the earlier children again; what they interrupt begins anew', () => {
  const pass = play((node) =>
    tree.priority(node('a', F, F, S, F), tree.memSequence(node('b', S), node('c', R))),
  );
  // The third pass ends at a and leaves out the running c, so the fourth begins again with b.
  expect([pass(), pass(), pass(), pass()]).toEqual([
    ['abc', R],
    ['ac', R],
    ['a', S],
    ['abc', R],
  ]);
});

test('no status is failure', () => {
  const pass = play((node) => tree.priority(node('a', undefined), node('b', R, F, S)));
  expect([pass(), pass(), pass()]).toEqual([
    ['ab', R],
    ['ab', F],
    ['ab', S],
  ]);
});

test('a cadence holds only after a success', () => {
  const pass = play((node) => tree.atMostEvery(400, tree.inverter(node('a', S, F))));
  // The failure at 0 starts no pause. The success at 100 does: 400 - 100 is under the period, 500
  // - 100 is not.
  expect([pass(0), pass(100), pass(400), pass(500)]).toEqual([
    ['a', F],
    ['a', S],
    ['', S],
    ['a', S],
  ]);
});

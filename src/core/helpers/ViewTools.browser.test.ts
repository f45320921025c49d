/*
 * Runs the helpers for display nodes on a stage of the kit and checks where nodes end up, what is
 * called back and how much of a bar shows. One stage serves the whole run and is emptied after
 * each test, while `nest` builds the chains of parents. Where time matters, the tests push the
 * shared `timer` forward themselves.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { Box } from '../../kit/display/Box';
import { Label } from '../../kit/display/Label';
import { List } from '../../kit/display/List';
import type { Stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { Global } from '../Global';
import { MessageManager } from '../spare/MessageManager';
import { ViewTools } from '../spare/ViewTools';
import { giveModels } from '../testModels';

let stage: Stage;
beforeAll(async () => {
  stage = await testStage();
});
afterEach(() => stage.removeChildren());

function nest(...nodes: Box[]) {
  // For the first node `nodes[-1]` is undefined, so it goes on the stage; each further one goes
  // into the node before it.
  nodes.forEach((node, i) => (nodes[i - 1] ?? stage).addChild(node));
  return nodes;
}

test('places are told inside an ancestor only', () => {
  const [outer, middle, inner] = nest(new Box(), new Box(), new Box());
  outer.pos(100, 100);
  middle.pos(10, 20).name = 'middle';
  inner.pos(1, 2);
  // Adds up the places below the target, 10 + 1 and 20 + 2; the target's own 100/100 doesn't
  // count.
  expect(ViewTools.localToTaregt(inner, outer)).toEqual({ x: 11, y: 22 });
  expect(ViewTools.localToTaregt(inner, inner)).toEqual({ x: 0, y: 0 });
  expect(ViewTools.localToTaregt(outer, inner)).toBeUndefined();
  expect([ViewTools.findParent(inner, 'middle'), ViewTools.findParent(outer, middle)]).toEqual([true, false]);
});

test('children are taken out, brought to the top, and give their effects back', () => {
  const [outer] = nest(new Box());
  // Needs `function`, since `this` must be the child. It removes itself, so the list of children
  // shrinks while the helper is still at work on it.
  const recovery = vi.fn(function (this: Box) {
    this.removeSelf();
  });
  const children = [1, 2, 3].map(() => outer.addChild(Object.assign(new Box(), { recovery })));
  ViewTools.bringNodeToTop(children[0]);
  expect(outer.children).toEqual([children[1], children[2], children[0]]);
  expect([ViewTools.remove(children[2]), ViewTools.remove(null)]).toEqual([true, false]);
  ViewTools.removeChildEffect(outer);
  // Two calls and not three, since the third child was taken out before.
  expect([recovery.mock.calls.length, outer.children.length]).toEqual([2, 0]);
  for (const child of children) outer.addChild(child);
  ViewTools.removeAllChild(outer);
  ViewTools.removeAllChild(null);
  expect(outer.children).toEqual([]);
});

test('who looks at a node hears when it leaves the stage, also with an ancestor', () => {
  const [outer, middle, inner] = nest(new Box(), new Box(), new Box());
  const left = vi.fn();
  MessageManager.onRemoveFromStage(inner, null, left, ['gone']);
  outer.removeSelf();
  stage.addChild(outer);
  middle.removeSelf();
  // The listener stays after its first call, so the second departure, this time through `middle`,
  // is told as well.
  expect(left.mock.calls).toEqual([['gone'], ['gone']]);
  outer.addChild(middle);
  MessageManager.clearRemoveFromStage(inner, null, left);
  outer.removeSelf();
  expect(left).toHaveBeenCalledTimes(2);
});

test('the camera shows its rectangle, with its edges', () => {
  let camera: object | undefined = { x: 100, y: 50, width: 200, height: 100 };
  giveModels({ world: { getCameraTopRect: () => camera } });
  const seen = (x: number, y: number) => ViewTools.isInMyVisualField(x, y);
  expect([seen(100, 50), seen(300, 150), seen(301, 150), seen(99, 50)]).toEqual([true, true, false, false]);
  camera = undefined;
  expect(seen(100, 50)).toBe(false);
});

test('a bar fills, and says when it is full', () => {
  const [box] = nest(new Box());
  const bar = box.addChild(Object.assign(new Box(), { name: 'mcBar' }));
  const complete = vi.fn();
  ViewTools.playProcessBar(new Box(), complete);
  ViewTools.playProcessBar(box, complete, 0.4);
  // The timer goes on by 20 ms before each reading. Steps of 0.4 give 0.4 and 0.8, and what would
  // be 1.2 is held at 1.
  const sizes = Array.from({ length: 4 }, () => (timer.update(timer.currTimer + 20), bar.scaleX));
  expect(sizes).toEqual([0.4, 0.8, 1, 1]);
  expect(complete).toHaveBeenCalledOnce();
});

test('rows stand in the middle', () => {
  const background = stage.addChild(new Box().size(500, 50).pos(100, 0));
  const list = stage.addChild(new List());
  list.itemRender = Box;
  list.repeatX = 5;
  list.spaceX = 10;
  list.array = [1, 2, 3];
  ViewTools.alginCenterListX(background, list, 60);
  // The three entries count, not the five columns: 3 × 60 + 2 × 10 = 200.
  expect(list.x).toBe(100 + (500 - 200) / 2);
  ViewTools.centerListToParent(background, list, 61);
  // Now 3 × 61 + 2 × 10 = 203, and the background's own x of 100 is left out.
  expect(list.x).toBe((500 - 203) / 2);

  const row = stage.addChild(new Box().size(300, 20));
  const labels = ['一', '二三'].map((text) => row.addChild(Object.assign(new Label(), { text })));
  ViewTools.posLabels(row, 8);
  const [first, second] = labels;
  expect(second.x).toBe(first.x + first.textWidth + 8);
  // The space left of the first label equals that right of the second, whatever width the font
  // gives them.
  expect(first.x).toBe(300 - second.x - second.textWidth);
});

test('a bar shows its share, and its numbers', () => {
  const [box] = nest(new Box().size(200, 20));
  const bar = box.addChild(new Box().size(200, 20));
  const text = box.addChild(new Label());
  ViewTools.setBarValue(text, bar, 200, 20, 3, 12);
  expect(text.text).toBe('3/12');
  expect(bar.view.mask).toBeDefined();
  // The mask carries the share: 200 × 3 / 12 = 50.
  expect((bar.view.mask as { width: number }).width).toBe(50);
});

test('a dialog is shielded for a while, each on its own', () => {
  const [first, second] = [new Box(), new Box()];
  const now = timer.now();
  ViewTools.HideDialogOnSide(100, first);
  ViewTools.HideDialogOnSide(300, second);
  const shields = () => [first, second].map((dialog) => Global.shieldDialogOnSideObj[dialog.$_GID]);
  expect(shields()).toEqual([true, true]);
  timer.update(now + 200);
  // By 200 the first delay of 100 has passed, while the second dialog's 300 still runs and is not
  // ended by the first.
  expect(shields()).toEqual([false, true]);
});

/*
 * Runs the notices on a test stage with a clock that the tests move by hand. The first test
 * measures the gaps between lines of growth while they move, then opens a window and checks when
 * new lines may show over it. The second lets the notice of levels fade and shows it once more.
 */
import { beforeAll, expect, test } from 'vitest';
import { PropertyType } from '#proto/property';
import { Global } from '../../core/Global';
import { giveModels } from '../../core/testModels';
import { Node } from '../../kit/display/Node';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import { start } from './feature';
import { GrowthNotices } from './GrowthNotices';
import { RoleLvUpTipMediator } from './notices';

let time = 1e9;
/**
 * Both clocks move together: the timer drives frames and tweens, while the column of attributes
 * spaces its lines by serverTime. Steps of 10 ms let "each" look in during the movement.
 */
function pass(ms: number, each?: () => void) {
  for (let gone = 0; gone < ms; gone += 10) {
    timer.update((time += 10));
    Global.serverTime += 10;
    each?.();
  }
}

class Window extends UIBase<Node> {
  protected override initMdr() {
    this._view = new Node();
  }
}

beforeAll(async () => {
  await testStage();
  await fakeContent();
  addLayers();
  pass(10);
});

test('lines of growth never cross each other, and make way for a window that is opened', async () => {
  const growthNotices = new GrowthNotices();
  // Needed by the check for a reader, which compares the last touch with the time a window was
  // opened.
  const autoPlay = { isAnswer: true, touchedAt: timer.now() };
  giveModels({ growthNotices, autoPlay });
  start();
  const { maxHp, maxAttack, maxDefense } = PropertyType;
  await growthNotices.showAttributes({ [maxHp]: 120, [maxAttack]: 20, [maxDefense]: 5 });
  const lines = UiModel.allMdr.AttributeChangeMediator!;
  const distances: number[] = [];
  pass(1000, () => {
    // Lines that are still or already faint are left out, as they can't be misread.
    const seen = lines.getView().children.filter(({ alpha }) => alpha > 0.3);
    seen.slice(1).forEach(({ y }, i) => distances.push(y - seen[i].y));
  });
  // Without this an empty list would pass the next check, since its minimum is Infinity.
  expect(distances.length).toBeGreaterThan(10);
  expect(Math.min(...distances)).toBeGreaterThan(25);
  const window = new Window();
  window.show();
  expect(lines.isShow).toBe(false);
  // What he has won by opening it doesn't cross what he reads there, but what he raises in it is told.
  await growthNotices.showAttributes({ [maxHp]: 120 });
  expect(lines.isShow).toBe(false);
  // A touch later than the opening means that he is no longer just reading.
  autoPlay.touchedAt = timer.now() + 1;
  await growthNotices.showAttributes({ [maxHp]: 120 });
  expect(lines.isShow).toBe(true);
  window.hide();
});

test('a gain of levels is seen in full again after the last one has faded', () => {
  // A stay of one second, since the usual 2.5 would outlast the 2000 ms that pass below.
  giveModels({ user: { getGameSetVo: () => ({ value: '1' }) } });
  const tip = new RoleLvUpTipMediator();
  tip.show(1);
  pass(2000);
  expect(tip.isShow).toBe(false);
  tip.show(2);
  // One cell, and at full alpha although its last showing ended at 0.
  expect(tip.getView().children.map(({ alpha }) => alpha)).toEqual([1]);
  tip.hide();
});

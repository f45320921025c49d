/*
 * Plays slides of portraits on a test stage, with a clock moved by hand, and checks which pictures
 * are in the box and at what height. One slide, box, cover and end callback serve both tests, so
 * they are reset before each.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { SpriteSexEnum } from '#proto/base';
import { giveModels } from '../../../core/testModels';
import { Image } from '../../../kit/display/Image';
import { Node } from '../../../kit/display/Node';
import { testStage } from '../../../kit/testing/stage';
import { timer } from '../../../kit/time/Timer';
import { fakeContent } from '../../../ui/testing/fakeContent';
import { PortraitSlide } from './PortraitSlide';

const [SLIDE_IN, HOLD, SLIDE_OUT] = [100, 50, 200];
const { male, female } = SpriteSexEnum;
const box = new Node().size(420, 420);
const cover = new Image();
const slide = new PortraitSlide(box, cover);
const onEnd = vi.fn<() => void>();
/**
 * Small steps give a tween or timer started by a callback its own time within the same call. The
 * time is rounded up to full tens: 95 passes 100.
 */
const pass = (ms: number) => {
  for (let passed = 0; passed < ms; passed += 10) timer.update(timer.currTimer + 10);
};
const shown = () => box.children.map((one) => `${(one as Image).skin} ${Math.round(one.y)}`);

beforeAll(async () => {
  const stage = await testStage();
  await fakeContent();
  stage.addChild(box);
  box.addChild(cover);
  cover.removeSelf();
  timer.update(1e7);
  giveModels({
    arena: {
      setting: () => [SLIDE_IN, HOLD, SLIDE_OUT].join(';'),
      getRoleImgBySex: (sex: number) => (sex === female ? 'she.png' : 'he.png'),
      getVoByRobotId: (id: string) => (id === 'unknown' ? undefined : {}),
      getSexByRobotId: (id: string) => (id === 'robot' ? male : female),
    },
  });
});

beforeEach(() => {
  slide.stop();
  onEnd.mockClear();
});

test('those who might be met pass by one after another, and whom he meets stays', () => {
  // The empty id is dropped, so two portraits pass: the robot's and the player's.
  slide.play(['robot', '', { sex: female } as never], onEnd);
  pass(SLIDE_IN);
  expect(shown()).toEqual(['he.png 0']);
  // The first hold ends at 150 and the second portrait arrives at 250. At 260 the first is still
  // on its way out, which takes until 350.
  pass(HOLD + SLIDE_IN + 10);
  expect(shown()).toEqual([expect.stringMatching(/^he.png -\d+$/), 'she.png 0']);
  pass(HOLD + SLIDE_OUT);
  expect([shown(), onEnd.mock.calls.length]).toEqual([['she.png 0'], 1]);
});

test('who leaves the page meets nobody, and finds it covered again', () => {
  slide.play(['robot', 'maid'], onEnd);
  pass(SLIDE_IN + HOLD);
  slide.stop();
  pass(1000);
  expect([shown(), cover.y, onEnd.mock.calls.length]).toEqual([[], 0, 0]);
});

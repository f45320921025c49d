import { expect, test } from 'vitest';
import { Box } from '../kit/display/Box';
import { testStage } from '../kit/testing/stage';
import { addLayers } from './layers';
import { Turns } from './Turns';
import { UIBase } from './UIBase';
import { UIManager } from './UIManager';

class Talk extends UIBase<Box, string> {
  protected override initMdr() {
    this._view = new Box();
  }
  override show(words: string) {
    Turns.take(this, () => super.show(words));
  }
  protected override opened(words: string) {
    if (!words) this.hide();
  }
  get words() {
    return this.isShow && this._params;
  }
}

test('pop-ups come one after another, each with its newest words, and not over a full window', async () => {
  (await testStage()).start();
  addLayers();
  const [elder, smith, mute, hunter] = [new Talk(), new Talk(), new Talk(), new Talk()];
  const heard = () => [elder, smith, hunter].map(({ words }) => words);
  elder.show('hello');
  smith.show('first');
  mute.show('');
  hunter.show('wolves');
  smith.show('newest');
  elder.show('still here');
  expect(heard()).toEqual(['still here', false, false]);
  elder.hide();
  await expect.poll(heard).toEqual([false, 'newest', false]);

  UIManager.changeMainUIVisible(false);
  smith.hide();
  await new Promise(requestAnimationFrame);
  expect(heard()).toEqual([false, false, false]);
  UIManager.changeMainUIVisible(true);
  await expect.poll(heard).toEqual([false, false, 'wolves']);
});

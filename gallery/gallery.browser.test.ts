import { beforeAll, expect, test, vi } from 'vitest';
import { dialogs } from '../src/kit/display/DialogManager';
import { stage } from '../src/kit/stage/Stage';
import { testStage } from '../src/kit/testing/stage';
import { timer } from '../src/kit/time/Timer';
import { fakeContent } from '../src/ui/testing/fakeContent';
import { exhibit, loadViews } from './exhibits';
import { bringSamplePlayer } from './samplePlayer';

beforeAll(async () => {
  await testStage();
  await fakeContent();
  bringSamplePlayer();
});

test('every view opens', async () => {
  const errors: unknown[] = [];
  vi.spyOn(console, 'error').mockImplementation((...message) => errors.push(message));
  window.addEventListener('error', ({ message }) => errors.push(message));
  const views = await loadViews();
  expect(views).toContain('ui.CommonModuleUI');
  let time = 1e7;
  for (const name of views) {
    try {
      const view = exhibit(name);
      timer.update((time += 16));
      stage.draw();
      dialogs.closeAll();
      view.destroy();
    } catch (error) {
      errors.push([name, error]);
    }
  }
  expect(errors).toEqual([]);
});

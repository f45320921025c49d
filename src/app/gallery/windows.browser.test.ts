import { beforeAll, expect, test } from 'vitest';
import { provideModels } from '../../core/ModelFacade';
import { stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { TipManager } from '../../modules/tips/TipManager';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { wearOut } from '../../ui/testing/leftovers';
import { gameModels } from '../game/gameModels';
import { gameWindows } from '../game/gameWindows';
import { startWindows } from '../startup/startWindows';
import { windowSamples } from './windowSamples';

beforeAll(async () => {
  await testStage();
  await fakeContent();
  addLayers();
  provideModels({ ...gameModels, tips: TipManager });
});

let time = 1e7;

test.for(Object.entries({ ...startWindows, ...gameWindows }))(
  'opening and closing %s a hundred times leaves nothing behind',
  async ([name, load]) => {
    const window = new (await load())();
    window.name = name;
    const [early, late] = await wearOut({
      open() {
        window.show(windowSamples[name]);
        return window;
      },
      close: () => window.hide(),
      frames() {
        for (let i = 0; i < 3; i++) timer.update((time += 500));
        stage.draw();
      },
    });
    expect(late).toEqual(early);
  },
);

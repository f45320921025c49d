import { beforeAll, expect, test } from 'vitest';
import { Global } from '../../core/Global';
import { EquipVo } from '../../core/tables/EquipVo';
import { ItemVo } from '../../core/tables/ItemVo';
import { writeTable, writeTables } from '../../core/tables/writeTable';
import { stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { wearOut } from '../../ui/testing/leftovers';
import { gameWindows } from '../game/features';
import { startWindows } from '../startup/startWindows';
import { bringSamplePlayer } from './samplePlayer';
import { windowSamples } from './windowSamples';

beforeAll(async () => {
  await testStage();
  await fakeContent();
  addLayers();
  const things = (prefix: string) =>
    Array.from({ length: 7 }, (_, quality) => ({
      id: prefix + quality,
      name: '试剑',
      icon: 'sword1.png',
      quality,
    }));
  Global.initTable(
    writeTables([
      ['item_item_1', writeTable('item_item_1', ItemVo, things('I'))],
      ['item_equip_1', writeTable('item_equip_1', EquipVo, things('E'))],
    ]),
  );
  bringSamplePlayer();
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

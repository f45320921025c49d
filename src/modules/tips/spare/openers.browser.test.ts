import { beforeAll, expect, test } from 'vitest';
import { giveModels } from '../../../core/testModels';
import { testStage } from '../../../kit/testing/stage';
import { AppModule } from '../../../ui/AppModule';
import { addLayers, layers } from '../../../ui/layers';
import { fakeContent } from '../../../ui/testing/fakeContent';
import { hideBagFullTip, showBagFullTip } from './bagFullTip';
import { field } from './bossNotices';
import { ChargeTipsMediator } from './ChargeTipsMediator';
import * as tips from './openers';
import { TaskTip } from './TaskTip';

beforeAll(async () => {
  await testStage();
  await fakeContent();
  addLayers();
  giveModels({ scene: { monsterTemps: { M1: { name: '火魔', montransfer_npc: '' } } } });
});

const shown = () => [ChargeTipsMediator, TaskTip].map((type) => AppModule.getInstance().isShow(type));

test('what opens a tip has its counterpart that closes it', () => {
  tips.chargeTips();
  tips.showPcTaskTip({ name: '灰狼成群', rewards: ['', ''] });
  expect(shown()).toEqual([true, true]);
  tips.hideChargeTips();
  tips.hidePcTaskTip();
  expect(shown()).toEqual([false, false]);
});

test('each boss has one notice, and a dead one that was never told of none', () => {
  const hud = layers.layHudContainer;
  const before = hud.children.length;
  field.update('M1', false);
  expect(hud.children.length).toBe(before);
  field.update('M1', true);
  field.update('M1', true);
  expect(hud.children.length).toBe(before + 1);
  field.hide('M1');
  showBagFullTip(400, 300);
  expect(hud.children.length).toBe(before + 1);
  hideBagFullTip();
  expect(hud.children.length).toBe(before);
});

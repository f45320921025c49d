/*
 * Runs the character window with a replaced name service and checks how typing, choosing a figure,
 * the count-down and the dice affect one another. The steps form one story: later ones rely on the
 * choice, name and focus that earlier ones left.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { giveModels } from '../../core/testModels';
import { pointer, testStage } from '../../kit/testing/stage';
import { loginWebServer } from '../../net/login/loginWebServer';
import { fakeContent } from '../../ui/testing/fakeContent';
import { CreateRoleModule } from './CreateRoleModule';

const stage = await testStage();
const mouse = pointer(stage);

beforeAll(() => fakeContent());

test('a tap beside the name puts the keyboard away; a name that he has typed stays', async () => {
  giveModels({ tips: { showCommonTip: vi.fn() } });
  let count = 0;
  vi.spyOn(loginWebServer, 'randomName').mockImplementation(async () => ({ datas: `提议${++count}` }));
  const window = new CreateRoleModule();
  window.show();
  const ui = window.getView();
  await expect.poll(() => ui.lb_name.text).toBe('提议1');
  const [him, her] = [
    { x: 420, y: 300 },
    { x: 860, y: 300 },
  ];
  // The first sex is random, so the test looks up which figure is not chosen yet.
  const other = ui.btn_man.selected ? her : him;
  mouse.click(other);
  await expect.poll(() => ui.lb_name.text).toBe('提议2');
  const wasMan = ui.btn_man.selected;

  ui.lb_name.focus = true;
  const field = document.activeElement as HTMLInputElement;
  field.value = '李逍遥';
  field.dispatchEvent(new InputEvent('input'));
  const beside = wasMan ? her : him;
  mouse.down(beside);
  // As a browser does with a mouse; after a finger's tap it comes later.
  field.blur();
  mouse.up(beside);
  // The focus is noted on the press, before the blur, so this click chooses nobody. The next one
  // finds no typing and does.
  expect(ui.btn_man.selected).toBe(wasMan);
  mouse.click(beside);
  expect([ui.btn_man.selected, ui.lb_name.text]).toEqual([!wasMan, '李逍遥']);
  // Who chooses is still there.
  const shown = () => Number(/\d+/.exec(ui.lb_time.text));
  // The last press set it to 30, so 25 ticks show 30 down to 6.
  for (let second = 0; second < 25; second++) window.sendCountDown();
  const before = shown();
  mouse.click(beside);
  window.sendCountDown();
  expect([before, shown()]).toEqual([6, 30]);
  // Number 3 also shows that the choices made after typing asked for no name.
  ui.img_random.event('click');
  await expect.poll(() => ui.lb_name.text).toBe('提议3');
  window.hide();
});

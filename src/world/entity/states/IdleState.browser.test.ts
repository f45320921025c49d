import { expect, test, vi } from 'vitest';
import { giveModels } from '../../../core/testModels';
import { Node } from '../../../kit/display/Node';
import { timer } from '../../../kit/time/Timer';
import { layers } from '../../../ui/layers';
import { IdleState } from './IdleState';

test('an idle beginner goes on with his task, but not while he reads a window', () => {
  const later = vi.spyOn(timer, 'once').mockReturnValue();
  const nextTask = vi.fn();
  const user = { lv: 1, autoTask: true, isHandUp: true, getGameSetVo: () => ({ value: '80' }) };
  const scene = { isHideMainByUI: false, currentMapID: '1001', currentMap: { autoMainTask: 1 } };
  giveModels({ user, scene, autoPlay: { myState: 0 }, taskProxy: { nextTask } });
  const state = new IdleState({ isMain: true } as never);
  const pause = () => {
    state.udpate();
    const [, caller, goOn, values] = later.mock.lastCall!;
    return () => Reflect.apply(goOn, caller, values!);
  };

  const end = pause();
  scene.isHideMainByUI = true;
  end();
  expect([nextTask.mock.calls.length, user.autoTask]).toEqual([0, true]);
  scene.isHideMainByUI = false;
  const window = layers.layUiContainer.addChild(new Node());
  pause()();
  expect([nextTask.mock.calls.length, user.autoTask]).toEqual([0, true]);
  window.removeSelf();
  pause()();
  expect([nextTask.mock.calls.length, user.autoTask]).toEqual([1, false]);

  // At a high level only who is away goes to a hunting ground, and not out of a team.
  const data = { teamId: 'ours' };
  const goHangUp = vi.fn();
  Object.assign(user, { lv: 99, autoTask: true, isHandUp: true, data });
  Object.assign(scene, { checkShow: () => true });
  giveModels({ selection: {}, systems: { goHangUp } });
  const away = pause();
  expect(later.mock.lastCall![0]).toBeGreaterThan(60_000);
  away();
  expect([goHangUp.mock.calls.length, user.isHandUp]).toEqual([0, true]);
  data.teamId = '';
  pause()();
  expect(goHangUp).toHaveBeenCalledOnce();
});

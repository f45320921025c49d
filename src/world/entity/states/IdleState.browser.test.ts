import { expect, test, vi } from 'vitest';
import { GameEnum } from '../../../core/GameEnum';
import { giveModels } from '../../../core/testModels';
import { Node } from '../../../kit/display/Node';
import { timer } from '../../../kit/time/Timer';
import { layers } from '../../../ui/layers';
import { Turns } from '../../../ui/Turns';
import { AutoPlay } from '../../auto/AutoPlay';
import { IdleState } from './IdleState';

test('an idle beginner goes on with his task, but not while he reads a window', () => {
  const later = vi.spyOn(timer, 'once').mockReturnValue();
  const nextTask = vi.fn();
  const autoPlay = new AutoPlay();
  autoPlay.goOnAlone(true);
  const data = { teamId: 'ours' };
  const user = { lv: 1, data, getGameSetVo: () => ({ value: '80' }) };
  const nearby = [{ isMain: false, dataInfo: { teamId: 'others' } }];
  const scene = { isHideMainByUI: false, currentMapID: '1001', currentMap: { autoMainTask: 1 } };
  const fightClock = { isOn: false };
  giveModels({ fightClock, selection: {}, entityMgr: { list: nearby }, taskProxy: { nextTask } });
  giveModels({ user, scene, autoPlay });
  const state = new IdleState({ isMain: true } as never);
  const pause = () => {
    state.udpate();
    const [, caller, goOn, values] = later.mock.lastCall!;
    return () => Reflect.apply(goOn, caller, values!);
  };

  const end = pause();
  scene.isHideMainByUI = true;
  end();
  expect([nextTask.mock.calls.length, autoPlay.autoTask]).toEqual([0, true]);
  scene.isHideMainByUI = false;
  const window = layers.layUiContainer.addChild(new Node());
  pause()();
  expect([nextTask.mock.calls.length, autoPlay.autoTask]).toEqual([0, true]);
  window.removeSelf();
  // A talk is read, too: it would begin anew.
  vi.spyOn(Turns, 'isTaken', 'get').mockReturnValueOnce(true);
  pause()();
  expect([nextTask.mock.calls.length, autoPlay.autoTask]).toEqual([0, true]);
  // He has just pressed something there.
  const closed = pause();
  autoPlay.touchedAt = Infinity;
  closed();
  expect([nextTask.mock.calls.length, autoPlay.autoTask]).toEqual([0, true]);
  autoPlay.touchedAt = 0;
  // Nor does he leave a fight, or a hunting ground where the next monsters are slow to come.
  fightClock.isOn = true;
  pause()();
  expect([nextTask.mock.calls.length, autoPlay.autoTask]).toEqual([0, true]);
  fightClock.isOn = false;
  autoPlay.myState = GameEnum.AUTO_FIGHT;
  pause()();
  expect([nextTask.mock.calls.length, autoPlay.autoTask]).toEqual([0, true]);
  autoPlay.myState = GameEnum.HAND_CONTROL;
  // Nor does he walk away from a friend.
  nearby[0].dataInfo.teamId = 'ours';
  pause()();
  expect([nextTask.mock.calls.length, autoPlay.autoTask]).toEqual([0, true]);
  nearby.pop();
  pause()();
  expect([nextTask.mock.calls.length, autoPlay.autoTask]).toEqual([1, false]);

  // At a high level only who is away goes to a hunting ground, and not out of a team.
  const goHangUp = vi.fn();
  user.lv = 99;
  autoPlay.goOnAlone(true);
  Object.assign(scene, { checkShow: () => true });
  giveModels({ selection: {}, systems: { goHangUp } });
  const away = pause();
  expect(later.mock.lastCall![0]).toBeGreaterThan(60_000);
  away();
  expect([goHangUp.mock.calls.length, autoPlay.isHandUp]).toEqual([0, true]);
  data.teamId = '';
  pause()();
  expect(goHangUp).toHaveBeenCalledOnce();
});

import { expect, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { Node } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { pointer, testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { GlodRewardTipMediator } from './GlodRewardTipMediator';
import { GoldRewardMediator } from './GoldRewardMediator';
import { GoldRewardModel } from './GoldRewardModel';

test('the first click on a row of the bounty tip asks for its boss, and it covers nobody who is fought', async () => {
  await testStage();
  await fakeContent();
  addLayers();
  const sendGetYBRewardTaskXY = vi.fn();
  const autoPlay = { myState: GameEnum.HAND_CONTROL as number };
  const fightClock = { isOn: false };
  giveModels({
    autoPlay,
    fightClock,
    goldReward: {
      monsterListKill: ['wolf', 'chief'].map((id) => ({ id, rewards: [{ of: 'gold', count: 24 }] })),
    },
    props: { getItemNameById: () => '元宝' },
    goldRewardProxy: { sendGetYBRewardTaskXY, setOrCancelTanHao() {} },
    scene: { monsterTemps: { wolf: { name: '狼王' }, chief: { name: '寨主' } } },
  });
  const tip = new GlodRewardTipMediator();
  tip.show();
  // One frame passes, so that the list has its cells before one of them is clicked.
  timer.update(timer.currTimer + 16);
  pointer(stage).click(tip.getView().list.getCell(1)!.localToGlobal(20, 10));
  // For this one event only the boss's blood bar counts as shown; the mock is taken back before
  // the next steps.
  const isShow = vi.spyOn(UIManager, 'isShow').mockImplementation((name) => name === UIEnum.BOSS_BLOOD);
  MessageManager.event(EventEnum.SHOW_MDR, 'BossBloodModule');
  const seen = [tip.getView().visible];
  isShow.mockRestore();
  for (const state of [GameEnum.HAND_CONTROL, GameEnum.AUTO_FIGHT]) {
    autoPlay.myState = state;
    // Relies on HAND_CONTROL being 0: it sends the stop, AUTO_FIGHT the start.
    MessageManager.event(state ? EventEnum.START_AUTO_FIGHT : EventEnum.STOP_AUTO_FIGHT);
    seen.push(tip.getView().visible);
  }
  autoPlay.myState = GameEnum.HAND_CONTROL;
  // By hand, too, until some time after the last blow.
  fightClock.isOn = true;
  MessageManager.event(EventEnum.MAIN_CHAR_ATTACKED, 'wolf');
  seen.push(tip.getView().visible);
  fightClock.isOn = false;
  timer.update(timer.currTimer + 2000);
  seen.push(tip.getView().visible);
  const { list, box_title: title, lb_next: next } = tip.getView();
  // Twenty seconds without a fight fold the list, and a single line about the first bounty takes
  // its place.
  for (let i = 0; i < 20; i++) timer.update(timer.currTimer + 1000);
  const isUnfolded = [list.visible];
  expect([next.visible, next.text]).toEqual([true, '悬赏 狼王 24元宝']);
  pointer(stage).click(title.localToGlobal(60, 10));
  expect([...isUnfolded, list.visible]).toEqual([false, true]);
  // What he closes stays closed, also on the next map, until he looks at the bounties.
  const model = new GoldRewardModel();
  giveModels({
    goldReward: model,
    goldRewardProxy: { GoldRewardinit() {}, setOrCancelTanHao() {} },
    user: { id: 'me' },
  });
  const show = vi.spyOn(UIManager, 'show').mockReturnValue(undefined);
  // The first call shows the tip, the one after the close button doesn't, and the third does again
  // because the bounties' window was opened in between: two calls in all.
  model.showGlodReward();
  tip.getView().closeBtn.event('click');
  model.showGlodReward();
  expect([tip.isShow, show.mock.calls.length]).toEqual([false, 1]);
  new GoldRewardMediator().show([stage.addChild(new Node())]);
  model.showGlodReward();
  expect(show).toHaveBeenCalledTimes(2);
  // In order: blood bar shown, control by hand, automatic fight, struck while under hand control,
  // and two seconds after the fight clock went off.
  expect(seen).toEqual([false, true, false, false, true]);
  expect(sendGetYBRewardTaskXY.mock.calls).toEqual([['chief']]);
});

/*
 * Checks that the keeper's countdown stands still while the player is being asked about gold, and
 * afterwards runs out into a single claim. The models are plain objects and the clock is moved by
 * hand.
 */
import { expect, test, vi } from 'vitest';
import { giveModels } from '../../core/testModels';
import { SECOND } from '../../core/timeUnits';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { fakeContent } from '../../ui/testing/fakeContent';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { DemonTowerTalkMediator } from './DemonTowerTalkMediator';
import { Claim } from './terms';

test('who is being asked whether he pays for the double reward does not get the single one meanwhile', async () => {
  await testStage();
  await fakeContent();
  const sendReword = vi.fn();
  const row = { rewardMagicAtt: '', needGold: 10 };
  // isDone starts the countdown, and 5 tokens of 5 let the single claim through.
  const demonTower = { row, isDone: true, bossStatus: true, tokens: { held: 5, needed: 5 } };
  giveModels({ demonTower, demonTowerProxy: { sendReword }, user: { userData: {} } });
  const keeper = new DemonTowerTalkMediator();
  keeper.show();
  await expect.poll(() => keeper.isShow).toBe(true);
  const wait = (seconds: number) => {
    for (; seconds; seconds--) timer.update(timer.currTimer + SECOND);
  };
  const isAsked = vi.spyOn(UIManager, 'isShow').mockImplementation((name) => name === UIEnum.ALERT);
  // Longer than the ten seconds of the countdown, so a claim would have been sent by now if it
  // weren't held.
  wait(15);
  expect(sendReword).not.toHaveBeenCalled();
  isAsked.mockReturnValue(false);
  wait(11);
  expect(sendReword).toHaveBeenCalledExactlyOnceWith(Claim.SINGLE);
});

/*
 * Drives the mediator of the phone's bottom bar on a test stage, with the timer moved by hand, and
 * checks when the skill box is visible and which slots are on stage. The cases of the first test
 * build on each other, since they share one corner and its state.
 */
import { expect, test, vi } from 'vitest';
import { standWithoutGame } from '../../../gallery/standWithoutGame';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { Turns } from '../../ui/Turns';
import { MainBottomPhoneMediator } from './MainBottomPhoneMediator';

await testStage();
await standWithoutGame();

test('a fight brings his skills back, unless his hand is in the menu', () => {
  const corner = new MainBottomPhoneMediator();
  corner.show();
  const { btn_qiehuan, box_skill } = corner.getView();
  const isSteering = vi.spyOn(Turns, 'isSteering').mockReturnValue(false);
  const slideOutAndBack = () => {
    // Five steps of 200 rather than one of 1000, so that the slide passes through frames between
    // its start and its end.
    for (let i = 0; i < 5; i++) timer.update(timer.now() + 200);
  };
  btn_qiehuan.event('click');
  slideOutAndBack();
  const hasSkills = () => {
    MessageManager.event(EventEnum.MAIN_CHAR_FIGHTS);
    return box_skill.visible;
  };
  // Marks a touch at this very moment: while he is not steering, a fight must then leave the menu
  // open.
  Global.model.autoPlay.touchedAt = timer.currTimer;
  expect(hasSkills()).toBe(false);
  // He dodges, and so presses the ground again and again.
  isSteering.mockReturnValue(true);
  // The touch is as fresh as before; only `isSteering` differs, so that alone brings the skills
  // back.
  expect(hasSkills()).toBe(true);

  btn_qiehuan.event('click');
  slideOutAndBack();
  expect(box_skill.visible).toBe(false);
  // He turns to the fight himself, and a blow falls before the menu is away.
  btn_qiehuan.event('click');
  // Called just for the event it sends, in the middle of the slide. The skills must still be there
  // at the end, so the fight may not turn the slide round.
  hasSkills();
  slideOutAndBack();
  expect(box_skill.visible).toBe(true);
});

test('a skill that the server keeps in the last slot is at hand, also where the tables name fewer', () => {
  // Filled before the corner is built, so the slot must show from the first `show()` on.
  Global.model.quickBar.addShortCutar('110100', 7);
  const corner = new MainBottomPhoneMediator();
  corner.show();
  expect(corner.getView().box_skill7.onStage).toBe(true);
});

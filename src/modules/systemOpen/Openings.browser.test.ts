import { expect, test } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { Image } from '../../kit/display/Image';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { IconButton } from '../../ui/main/IconButton';
import { UiModel } from '../../ui/UiModel';
import { Openings } from './Openings';

const { POS_TYPE_TOP: TOP, POS_TYPE_BOTTOM: BOTTOM } = GameEnum;

new Openings();

test.each([
  ['its own button, which waits unseen for it', TOP, 0],
  ['the place on the bottom bar that leads to it', BOTTOM, 1],
])('the icon of a new system flies to %s', async (_name, posType, alphaMeanwhile) => {
  const stage = await testStage();
  const button = stage.addChild(new IconButton()).pos(400, 500);
  const flyIcon = stage.addChild(new Image()).size(95, 98).pos(600, 300);
  Object.assign(UiModel.allMdr, { MainBottomPhoneMediator: { buttonOf: () => button } });
  giveModels({
    mainMenu: {},
    scene: { isShowMainMenu: true },
    systemPrem: { curActSysID: 7, flyIcon },
    tabBase: { tbSysOpenData: { 7: { mainID: 7 } }, tbMainMenuData: { 7: { id: 7, posType, groupID: 0 } } },
    user: { menuBtnObj: { [TOP]: { 7: button } } },
  });
  const start = timer.currTimer;
  MessageManager.event(EventEnum.SYS_OPEN_PLAY_FLY_ICON, 7);
  for (let ms = 0; ms <= 480; ms += 20) timer.update(start + ms);
  const { x, y } = button.image.localToGlobal(0, 0);
  expect([Math.abs(flyIcon.x - x) < 20, Math.abs(flyIcon.y - y) < 20]).toEqual([true, true]);
  expect(button.alpha).toBe(alphaMeanwhile);
  for (let ms = 500; ms <= 600; ms += 20) timer.update(start + ms);
  expect([flyIcon.destroyed, button.alpha]).toEqual([true, 1]);
});

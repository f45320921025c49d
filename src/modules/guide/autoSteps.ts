import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { UIManager } from '../../ui/UIManager';
import { anyWindow } from '../../ui/windows';
import { GuideEnum } from './GuideEnum';

/** What a guide does for a player who has not done it himself. */
export const autoSteps = new Map<number, (value: string) => unknown>([
  [GuideEnum.GUIDE_AUTO_LINK, (id) => Global.model.assist.toLink(id)],
  [GuideEnum.GUIDE_AUTO_UPPET, (value) => MessageManager.event(EventEnum.PET_ONE_KEY_UP, value)],
  [GuideEnum.GUIDE_AUTO_CLOSEMD, (name) => UIManager.hide(anyWindow(name))],
  [GuideEnum.GUIDE_AUTO_BOUNTY, (value) => MessageManager.event(EventEnum.BOUNTY_TASK_OPT, Number(value))],
  [GuideEnum.GUIDE_AUTO_MAIN_TASK, () => Global.model.taskProxy.continueTask()],
  [GuideEnum.GUIDE_AUTO_RECOVERY, () => MessageManager.event(EventEnum.AUTO_RECYCLE)],
  [GuideEnum.GUIDE_AUTO_INTENSIFY, () => MessageManager.event(EventEnum.AUTO_INTENSIFY)],
  [GuideEnum.GUIDE_AUTO_PERSONBOSS, () => MessageManager.event(EventEnum.PERSONAL_AUTO)],
  [GuideEnum.GUIDE_AUTO_COPY, (value) => MessageManager.event(EventEnum.MATERIAL_COPY_AUTO, String(value))],
]);

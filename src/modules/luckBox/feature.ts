/*
 * Ties the lucky boxes into the program: the model and the proxy, the window with the list, and
 * the action of the notice button. `prepare` starts the proxy's listening, without which no reply
 * would reach the model. The window's code is loaded when it is first needed.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { NoticeAction } from '../../ui/main/noticeButtons';
import type { WindowsOf } from '../../ui/UIEnum';
import { LuckBoxModel } from './LuckBoxModel';
import { LuckBoxproxy } from './LuckBoxproxy';
import { LUCK_BOX_SHOW } from './terms';

export const models = { luckBox: LuckBoxModel, luckBoxProxy: LuckBoxproxy };
export const windows = {
  [LUCK_BOX_SHOW]: async () => (await import('./LuckBoxTipMediator')).LuckBoxTipMediator,
};

export const prepare = () => LuckBoxproxy.instance.init();

export const noticeActions: Contributions['noticeActions'] = {
  [NoticeAction.LUCK_BOXES]: (button) => Global.model.luckBox.openWaiting(button),
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
/**
 * LUCKBOX_ICON carries nothing, as its listeners read the ids from the model; LUCKBOX_INFO tells
 * which kind of request was answered.
 */
declare module '../../core/EventEnum' {
  interface EventData {
    LUCKBOX_ICON: [];
    LUCKBOX_INFO: [replyKind: number];
  }
}

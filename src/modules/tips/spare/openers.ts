// Tells and tips that no feature asks for yet. What they show stands beside them; the rest is in `Global.model.tips`.
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { MessageManager } from '../../../core/MessageManager';
import { AppModule } from '../../../ui/AppModule';
import { UIManager } from '../../../ui/UIManager';
import { ModuleFuncTipMediator } from '../rules/ModuleFuncTipMediator';
import { MAP_ENTER_TIP, TEXT_TIP, TipKind, USE_ITEM_TIP } from '../terms';
import type { Answer } from '../TipManager';
import { ChargeTipsMediator } from './ChargeTipsMediator';
import { ExpTips } from './ExpTips';
import { ModuleDescTip } from './ModuleDescTip';
import { type TaskRewards, TaskTip } from './TaskTip';

const windows = () => AppModule.getInstance();

/** Shows a notice of the server's table as its type wants it. Those that the server sends scroll by on their own. */
export function showNotice(id: number, callback?: Answer | null, ...args: unknown[]) {
  const { tips } = Global.model;
  const notice = tips.noticeVos[id];
  if (!notice) return;
  const content = Lang.formatContent(notice.content, args);
  if (notice.type === TipKind.ALERT) tips.showAlert(content, callback);
  else if (notice.type === TipKind.FLOATING) tips.showCommonTip(content);
  else if (notice.type === TipKind.NOTICE) void tips.showHudNotice(content);
}

/** Closes the question if it is that tip's. */
export const hideAlert = (tipId: number) => MessageManager.event(EventEnum.HIDE_ALERT, { tipId });

/** A gain of experience in painted digits: "+120". */
export const showExpTip = (amount: string) => windows().showView(ExpTips, amount);

/** A text with markup, in a window of its own. */
export const showModuleDescTip = (html: string) => windows().showView(ModuleDescTip, html);

export const hideModuleFuncTip = () => windows().hideView(ModuleFuncTipMediator);

export function hideBufferTips() {
  Global.model.tips.bufferTips?.hide();
  Global.model.tips.curTooltip?.hide();
}

/** What a task gives, beside the task panel. `side` is the edge of the stage that the offset counts from. */
export const showPcTaskTip = (task: TaskRewards, offset = -248, side: 0 | 1 | 2 = 2) =>
  windows().showView(TaskTip, [task, offset, side]);

export const hidePcTaskTip = () => windows().hideView(TaskTip);

/** Points out the first top-up. */
export const chargeTips = () => windows().showView(ChargeTipsMediator);

export const hideChargeTips = () => windows().hideView(ChargeTipsMediator);

export const hideMapEnterTip = () => UIManager.hide(MAP_ENTER_TIP);

export const hideCommonTips = () => UIManager.hide(TEXT_TIP);

export const hideUserItemTip = () => UIManager.hide(USE_ITEM_TIP);

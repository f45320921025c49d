import type { Contributions } from '../../core/contributions';
import { DebugTools } from '../../core/debug/DebugTools';
import { DebugUtils } from '../../core/debug/DebugUtils';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { stage } from '../../kit/stage/Stage';
import type { ChatWord } from '../../ui/chatWords';
import { loadCode } from '../../ui/loadAtlases';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { ComponentConst } from '../../world/entity/ComponentConst';
import type { MapOverlays } from '../../world/view/MapOverlays';
import { tell } from './tell';

const dump = (text: () => string): ChatWord => ({ run: () => console.log(text()) });

const overlay = (draw: (overlays: typeof MapOverlays, param: string) => void): ChatWord => ({
  run(param) {
    const load = async () => (await import('../../world/view/MapOverlays')).MapOverlays;
    void loadCode(load, "the map's overlays").then((overlays) => overlays && draw(overlays, param));
  },
});

export const debugWords: Contributions['chatWords'] = {
  '@version': { run: () => tell(`版本 ${Global.version}`) },
  '@gm': { run: () => UIManager.show(UIEnum.GM_COMMAND) },
  '@debug': { run: (param) => DebugUtils.instance.isOpen(param !== '0') },
  '@timers': dump(() => DebugTools.traceTimer()),
  '@events': dump(() => DebugTools.trackMessage()),
  '@windows': dump(() => DebugTools.trackUIBaseMessage()),
  '@stage': dump(() => DebugTools.trackStage(stage)),
  '@resetSet': { run: forgetSettings },
  '@autoTask': { run: toggleAutoTask },
  '@changeMask': overlay((overlays) => overlays.changeMapMask()),
  '@changedrawRect': overlay((overlays) => overlays.changeLineRect()),
  '@blocks': overlay((overlays, param) => overlays.show9ScreenLine(param !== '0')),
  '@keys': { run: showKeys },
  // Or he would walk back at once.
  '@teleport': { run: () => Global.model.autoPlay.stopAll(), isSent: true },
};

function forgetSettings() {
  const { gameSetting, settings } = Global.model;
  gameSetting.resetGameSet();
  for (const { id } of Object.values(settings.SetVo)) settings.setting(id, undefined, false);
  MessageManager.event(EventEnum.GAME_RESET);
}

function showKeys(param: string) {
  for (const entity of Global.model.entityMgr.list) {
    entity.getComponent(ComponentConst.HEAD)?.isShowOnlyKey(param !== '0');
  }
}

function toggleAutoTask() {
  const { user } = Global.model;
  user.autoTask = !user.autoTask;
  tell(user.autoTask ? '自动任务已开启' : '自动任务已关闭');
}

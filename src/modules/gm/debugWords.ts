/*
 * Holds the actions behind the debug words typed into the chat. Each entry gets the text after its
 * word and calls a debugging tool, a map overlay or one of the functions below. Where a word
 * switches something by its parameter, only "0" means off, so the bare word switches it on.
 */
import { DebugTools } from '../../core/debug/DebugTools';
import { DebugUtils } from '../../core/debug/DebugUtils';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { stage } from '../../kit/stage/Stage';
import { Vector3D } from '../../kv3d/math/Vector3D';
import { PlanarShadowShader } from '../../kv3d/shaders/planarShadow';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { ComponentConst } from '../../world/entity/ComponentConst';
import { MapOverlays } from './MapOverlays';
import { tell } from './tell';

/** With what follows the word's "#", "_" or space. */
export const debugWords = {
  '@version': () => tell(`版本 ${Global.version}`),
  '@gm': () => UIManager.show(UIEnum.GM_COMMAND),
  '@debug': (param: string) => DebugUtils.instance.isOpen(param !== '0'),
  '@timers': () => console.log(DebugTools.traceTimer()),
  '@events': () => console.log(DebugTools.trackMessage()),
  '@windows': () => console.log(DebugTools.trackUIBaseMessage()),
  '@stage': () => console.log(DebugTools.trackStage(stage)),
  '@resetSet': forgetSettings,
  '@autoTask': toggleAutoTask,
  '@changeMask': () => MapOverlays.changeMapMask(),
  '@changedrawRect': () => MapOverlays.changeLineRect(),
  '@blocks': (param: string) => MapOverlays.show9ScreenLine(param !== '0'),
  '@keys': showKeys,
  // As a map's `lightPos`, until the next map.
  '@light': (param: string) => {
    // "1,2,3" gives the position x 1, y 2, z 3.
    const [x, y, z] = param.split(',').map(Number);
    PlanarShadowShader.setLightPos(new Vector3D(x, y, z));
  },
};

/**
 * Resets the game settings first, then writes undefined for the id of each entry in SetVo.
 * GAME_RESET goes out last, so that its listeners find the settings already reset.
 */
function forgetSettings() {
  const { gameSetting, settings } = Global.model;
  gameSetting.resetGameSet();
  for (const { id } of Object.values(settings.SetVo)) settings.setting(id, undefined, false);
  MessageManager.event(EventEnum.GAME_RESET);
}

function showKeys(param: string) {
  for (const entity of Global.model.entityMgr.list) {
    // Entities without a head component are skipped. The setting reaches those in the list now,
    // not ones that join later.
    entity.getComponent(ComponentConst.HEAD)?.isShowOnlyKey(param !== '0');
  }
}

/**
 * Takes no parameter: each call reverses the flag, and the tip reports the new state.
 */
function toggleAutoTask() {
  const { autoPlay } = Global.model;
  autoPlay.autoTask = !autoPlay.autoTask;
  tell(autoPlay.autoTask ? '自动任务已开启' : '自动任务已关闭');
}

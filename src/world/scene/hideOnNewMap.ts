import { EventEnum } from '../../core/EventEnum';
import type { UIBase } from '../../ui/UIBase';
import { MapProxy } from './MapProxy';

/** For a window's `registerN`: it must not cover where it has led to. A reconnect on the same map leaves it open. */
export function hideOnNewMap(window: UIBase) {
  window.subscribe(EventEnum.SWITCH_MAP, () => {
    if (MapProxy.instance.isNewMap) window.hide();
  });
}

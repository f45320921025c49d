import { EventEnum } from '../../core/EventEnum';
import type { UIBase } from '../../ui/UIBase';
import { MapProxy } from './MapProxy';

/**
 * For a window's `registerN`: it must not cover where it has led to. It stays open over a reconnect on the same map, and for
 * who rides on behind it.
 */
export function hideOnNewMap(window: UIBase) {
  window.subscribe(EventEnum.SWITCH_MAP, () => {
    const { isByGate, isNewMap } = MapProxy.instance;
    if (isNewMap && !isByGate) window.hide();
  });
}

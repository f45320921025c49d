import { Global } from '../../core/Global';
import { HongdianManager } from '../hongdian/HongdianManager';

/** The red dots' keys that have called him on this map. */
const called = new Set<string>();
let calledOn: unknown;

/**
 * The one rule by which a round button stands over the world: what is behind it calls him, or he has unfolded the menu. Once it has
 * called, it stays until he comes to another map, so that it doesn't go from under his finger.
 */
export function isToStand(key: string): boolean {
  const { mainMenu, scene } = Global.model;
  if (calledOn !== scene.currentMap) called.clear();
  calledOn = scene.currentMap;
  if (HongdianManager.instance.calls(key)) called.add(key);
  return called.has(key) || mainMenu.isShowMainMenu;
}

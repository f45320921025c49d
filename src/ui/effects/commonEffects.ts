import { Global } from '../../core/Global';
import type { Node } from '../../kit/display/Node';
import { CommonEffect, type EffectOptions } from './CommonEffect';

export interface CommonEffectOptions extends EffectOptions {
  /** Takes it away when its parent leaves the stage (the default). */
  autoRemove?: boolean;
  /** Tells several effects of one name on one parent apart. */
  id?: number;
  scaleX?: number;
  scaleY?: number;
  /** Folder of its atlas; that of the interface effects when absent. */
  path?: string;
}

const playing = new Map<string, CommonEffect>();

const keyOf = (parent: Node, name: string, id: number) => `${parent.$_GID}_${name}_${id}`;

/**
 * Plays an effect with its middle at a point of the parent. There is one per parent, name and id: playing it
 * again only moves it. Without `loop` it goes when it has ended. Gives the key by which it can be removed.
 */
export function playCommonEffect(
  parent: Node,
  name: string,
  x: number,
  y: number,
  options: CommonEffectOptions = {},
): string {
  const { autoRemove = true, id = 0, scaleX = 1, scaleY = 1, path = Global.uiEffectPath, ...play } = options;
  const key = keyOf(parent, name, id);
  const effect = playing.get(key) ?? start(key, parent, path + name, autoRemove, play);
  effect.pos(x, y);
  effect.scaleX = scaleX;
  effect.scaleY = scaleY;
  return key;
}

function start(key: string, parent: Node, url: string, autoRemove: boolean, options: EffectOptions) {
  const effect = CommonEffect.create();
  playing.set(key, effect);
  // However it goes: by itself, with its parent's children, or destroyed with the parent.
  effect.on('removed', playing, removeCommonEffectByKey, [key]);
  if (autoRemove) effect.on('undisplay', playing, removeCommonEffectByKey, [key]);
  effect.createAni(url, {
    ...options,
    onComplete: () => {
      removeCommonEffectByKey(key);
      options.onComplete?.();
    },
  });
  return parent.addChild(effect);
}

export function removeCommonEffect(parent: Node, name: string, id = 0) {
  removeCommonEffectByKey(keyOf(parent, name, id));
}

export function removeCommonEffectByKey(key: string) {
  const effect = playing.get(key);
  if (!effect) return;
  playing.delete(key);
  effect.offAllCaller(playing);
  effect.recovery();
}

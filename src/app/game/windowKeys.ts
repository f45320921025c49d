import { Global } from '../../core/Global';
import { type KeyInput, stage } from '../../kit/stage/Stage';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

const keys: Record<string, string | undefined> = { b: UIEnum.BAG };

/** On developers' builds, keys open and close windows that no button of the main screen leads to yet. */
export function openWindowsByKeys() {
  if (!Global.isLocal) return;
  stage.on('keydown', keys, ({ key, typing }: KeyInput) => {
    const name = keys[key.toLowerCase()];
    if (name && !typing) UIManager.swap(name);
  });
}

import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { build, image } from '../../kit/display/layout';
import { layers } from '../../ui/layers';

const ALPHA = 0.65;
const ABOVE_THE_PARTS = 1000;

/** Darkens the map and the main screen behind a window that wants all attention, and takes their clicks. */
export class SceneMask {
  private readonly _sheet = build(
    image({
      name: 'sceneMask',
      skin: 'Common/mask.png',
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
      zOrder: ABOVE_THE_PARTS,
      mouseEnabled: true,
    }),
  );

  constructor() {
    MessageManager.on(EventEnum.SCENE_MASK, this, this.show);
  }

  private show(isOn: boolean, alpha = ALPHA) {
    if (isOn) layers.layHudContainer.addChild(this._sheet).alpha = alpha;
    else this._sheet.removeSelf();
  }
}

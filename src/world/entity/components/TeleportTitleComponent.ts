/*
 * Shows a picture named after the target map above the entity. The image is made at the first call
 * and used again for later targets; its place is worked out when a title is set or `updatePos` is
 * called, not in every step.
 */
import { Global } from '../../../core/Global';
import { Image } from '../../../kit/display/Image';
import { Component } from '../Component';
import { ComponentConst } from '../ComponentConst';

/** Above a teleport: where it leads. */
export class TeleportTitleComponent extends Component {
  private _teleportTitle: Image | undefined;

  setTeleportTitle(targetMapId: string) {
    let title = this._teleportTitle;
    if (!title) {
      title = this._teleportTitle = new Image();
      title.name = this.entityKey;
      title.mouseEnabled = false;
      title.anchorX = 0.5;
      title.anchorY = 1;
      Global.model.world.scene2d.topSceneContainer.addChild(title);
    }
    title.skin = `assets/mapTitleName/${targetMapId}.png`;
    this.updatePos();
  }

  updatePos() {
    const { pixel_x, pixel_y } = this.entity.positionComponent;
    const height = this.entity.getComponent(ComponentConst.RENDER)?.char.tittleHeight ?? 0;
    // The anchor is the middle of the lower edge, so the picture rests on the figure's top.
    this._teleportTitle?.pos(pixel_x, pixel_y - height);
  }

  override destroy() {
    this._teleportTitle?.destroy();
  }
}

import { Image } from '../../kit/display/Image';
import type { Label } from '../../kit/display/Label';
import type { Node } from '../../kit/display/Node';
import type { RichText } from '../../kit/display/RichText';
import { Shape } from '../../kit/display/Shape';
import { timer } from '../../kit/time/Timer';
import { ColorUtils } from '../ColorUtils';
import { Global } from '../Global';
import { LoaderManager } from '../load/LoaderManager';

/** How much of a bar shows. */
const bars = new WeakMap<Node, Shape>();

/** The helpers for display nodes; the others are in `Tools`. */
export class ViewTools {
  // Looks.

  static initialHtmlDiv(
    text: RichText,
    leading = 8,
    fontSize = 12,
    color: string = ColorUtils.Color_f2ceaa,
    stroke = 2,
    strokeColor: string = ColorUtils.Color_000000,
  ) {
    const font = ColorUtils.FontSimHei;
    Object.assign(text, { width: 430, wordWrap: true, leading, fontSize, font, color, stroke, strokeColor });
  }

  /** Shows a picture that may be forgotten half a minute later. */
  static setBtnSkin(image: Image, url: string) {
    LoaderManager.setCleanTime(url, 30_000);
    image.skin = url;
  }

  /** Badges side by side; answers their width. */
  static addPlatformIcons(container: Node, pictures: readonly string[] | undefined, gap = 25): number {
    if (!pictures) return 0;
    pictures.forEach((skin, i) => {
      const name = `icon${i}`;
      let icon = container.getChildByName(name) as Image | undefined;
      if (!icon) {
        icon = container.addChild(new Image());
        icon.name = name;
        icon.anchorY = 0.5;
      }
      icon.skin = skin;
      icon.pos(5 + gap * i, 0);
    });
    return gap * pictures.length + 5;
  }

  // Bars.

  /** Shows a picture from the left up to a width. */
  static showPart(image: Node, width: number, height: number) {
    let shape = bars.get(image);
    if (!shape) {
      bars.set(image, (shape = new Shape()));
      image.mask = shape;
    }
    shape.clear().rect(0, 0, Math.max(width, 0), height);
  }

  /** The same for a box with the children "img_value" and "lb_value"; the progress is a share. */
  static setProgressValue(box: Node, progress: number, value = 1, max = 1) {
    const bar = box.getChildByName('img_value');
    if (!bar) return;
    this.showPart(bar, Math.floor(progress * bar.width), bar.height);
    const label = box.getChildByName('lb_value') as Label | undefined;
    if (label) label.text = `${value}/${max}`;
  }

  // Dialogs.

  /** For so many milliseconds a click beside the dialog does not close it. */
  static HideDialogOnSide(delay: number, dialog: Node) {
    this.setShieldDialogOnSide(dialog, true);
    timer.once(delay, dialog, unshield);
  }

  static setShieldDialogOnSide(dialog: Node, isShielded = false) {
    Global.shieldDialogOnSideObj[dialog.$_GID] = isShielded;
  }
}

function unshield(this: Node) {
  ViewTools.setShieldDialogOnSide(this);
}

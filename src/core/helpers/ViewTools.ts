import { Image } from '../../kit/display/Image';
import type { FontClip } from '../../kit/display/FontClip';
import type { Label } from '../../kit/display/Label';
import type { List } from '../../kit/display/List';
import type { Node } from '../../kit/display/Node';
import type { RichText } from '../../kit/display/RichText';
import { Shape } from '../../kit/display/Shape';
import { timer } from '../../kit/time/Timer';
import { ColorUtils } from '../ColorUtils';
import { Global } from '../Global';
import { LoaderManager } from '../load/LoaderManager';
import type { Place } from './tiles';

/** How much of a bar shows. */
const bars = new WeakMap<Node, Shape>();

/** The helpers for display nodes; the others are in `Tools`. */
export class ViewTools {
  // The tree.

  static removeAllChild(container: Node | null | undefined) {
    container?.removeChildren();
  }

  static remove(node: Node | null | undefined): boolean {
    node?.removeSelf();
    return !!node;
  }

  /** Gives the pooled effects on a node back. */
  static removeChildEffect(node: Node) {
    for (const child of [...node.children] as (Node & { recovery?(): void })[]) child.recovery?.();
  }

  /** Whether a node stands below another, or below one with that name; it counts as below itself. */
  static findParent(target: Node, parent: Node | string): boolean {
    for (let node: Node | null = target; node; node = node.parent) {
      if (typeof parent === 'string' ? node.name === parent : node === parent) return true;
    }
    return false;
  }

  /** Where a node stands inside one of its ancestors; nothing when it is no ancestor. */
  static localToTaregt(source: Node, target: Node): Place | undefined {
    const place = { x: 0, y: 0 };
    for (let node: Node | null = source; node !== target; node = node.parent) {
      if (!node) return undefined;
      place.x += node.x;
      place.y += node.y;
    }
    return place;
  }

  static bringNodeToTop(node: Node) {
    node.parent?.addChild(node);
  }

  /** Whether the camera shows a point of the map. */
  static isInMyVisualField(x: number, y: number): boolean {
    const view = Global.model.world.getCameraTopRect();
    if (!view) return false;
    const [dx, dy] = [x - view.x, y - view.y];
    return dx >= 0 && dy >= 0 && dx <= view.width && dy <= view.height;
  }

  // Rows.

  /** Centres a list of one row below a background. */
  static alginCenterListX(background: Node, list: List, itemWidth: number) {
    if (!list.length) return;
    list.x = Math.floor(background.x + (background.width - rowWidth(list, itemWidth)) / 2);
  }

  static centerListToParent(parent: Node, list: List, itemWidth: number) {
    if (list.length) list.x = Math.floor(parent.width - rowWidth(list, itemWidth)) / 2;
  }

  /** Lays the labels of a box out in one centred row. */
  static posLabels(parent: Node, gap: number) {
    const labels = parent.children as Label[];
    const width = labels.reduce((sum, label) => sum + label.textWidth, 0) + (labels.length - 1) * gap;
    let x = (parent.width - width) / 2;
    for (const label of labels) {
      label.x = x;
      x += label.textWidth + gap;
    }
  }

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

  static setImgSkin(image: Image, url: string) {
    image.skin = url;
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

  /** "12/30" and a bar that is as full. */
  static setBarValue(
    text: Label | FontClip | null | undefined,
    bar: Node,
    width: number,
    height: number,
    count: number,
    target: number,
  ) {
    const value = `${count}/${target}`;
    if (text && 'text' in text) text.text = value;
    else if (text) text.value = value;
    this.showPart(bar, target > 0 ? Math.floor((count / target) * width) : 0, height);
  }

  /** The same for a box with the children "img_value" and "lb_value"; the progress is a share. */
  static setProgressValue(box: Node, progress: number, value = 1, max = 1) {
    const bar = box.getChildByName('img_value');
    if (!bar) return;
    this.showPart(bar, Math.floor(progress * bar.width), bar.height);
    const label = box.getChildByName('lb_value') as Label | undefined;
    if (label) label.text = `${value}/${max}`;
  }

  /** Fills the child "mcBar" a little every frame, then calls back. */
  static playProcessBar(box: Node, complete?: () => void, speed = 0.02) {
    const bar = box.getChildByName('mcBar');
    if (!bar) return;
    box.visible = true;
    bar.scaleX = 0;
    const grow = () => {
      bar.scaleX = Math.min(bar.scaleX + speed, 1);
      if (bar.scaleX < 1) return;
      timer.clear(bar, grow);
      complete?.();
    };
    timer.frameLoop(1, bar, grow);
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

function rowWidth(list: List, itemWidth: number): number {
  const count = Math.min(list.length, list.repeatX);
  return count * itemWidth + (count - 1) * list.spaceX;
}

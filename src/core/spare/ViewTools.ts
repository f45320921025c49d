import type { FontClip } from '../../kit/display/FontClip';
import type { Image } from '../../kit/display/Image';
import type { Label } from '../../kit/display/Label';
import type { List } from '../../kit/display/List';
import type { Node } from '../../kit/display/Node';
import { timer } from '../../kit/time/Timer';
import { Global } from '../Global';
import type { Place } from '../helpers/tiles';
import { ViewTools as Used } from '../helpers/ViewTools';

function rowWidth(list: List, itemWidth: number): number {
  const count = Math.min(list.length, list.repeatX);
  return count * itemWidth + (count - 1) * list.spaceX;
}

/** `ViewTools` with those that the game doesn't call. */
export class ViewTools extends Used {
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

  static setImgSkin(image: Image, url: string) {
    image.skin = url;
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
}

/*
 * Lays out a name and up to two rank pictures in one row, course first, then noble, then the text.
 * Each change of text or picture runs the same layout pass, which also sets the node's own size.
 */
import { ColorUtils } from '../../../core/ColorUtils';
import { Image } from '../../../kit/display/Image';
import { Label } from '../../../kit/display/Label';
import { Node } from '../../../kit/display/Node';

/** A line of text above a head. */
export function headLabel(): Label {
  const label = new Label();
  label.font = ColorUtils.FontWeiRuanYaHei;
  label.fontSize = ColorUtils.FontSize18;
  label.stroke = 2;
  return label;
}

/** Somebody's name, behind small pictures of his ranks. */
export class NameLine extends Node {
  readonly label = this.addChild(headLabel());
  private readonly _icons: { noble?: Image; course?: Image } = {};

  setName(name: string, color: string) {
    this.label.text = name;
    this.label.color = color;
    this.fit();
  }

  /** Without a `skin` there is none. */
  setIcon(kind: 'noble' | 'course', skin: string) {
    let icon = this._icons[kind];
    if (!icon) {
      if (!skin) return;
      icon = this._icons[kind] = this.addChild(new Image());
      // Hooked once, as the image is kept for later skins; its width may change on loading, which
      // shifts what follows.
      icon.on('loaded', this, this.fit);
    }
    icon.skin = skin;
    icon.visible = !!skin;
    this.fit();
  }

  private fit() {
    const { label, _icons: icons } = this;
    let x = 0;
    for (const part of [icons.course, icons.noble, label]) {
      if (!part?.visible) continue;
      // A picture taller than the text sticks out above and below: 30 against 20 gives y = -5,
      // while the node's height stays 20.
      part.pos(x, Math.round((label.height - part.height) / 2));
      x += part.width;
    }
    this.size(x, label.height);
  }
}

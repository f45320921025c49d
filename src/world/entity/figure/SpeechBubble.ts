import { ColorUtils } from '../../../core/ColorUtils';
import { Image } from '../../../kit/display/Image';
import { Label } from '../../../kit/display/Label';
import { Node } from '../../../kit/display/Node';
import { fontSize } from '../../../ui/theme';

/** Stage pixels. */
const WIDEST = 320;
const PADDING = 10;
/** Of the tail under the text. */
const TAIL = 9;
/** From the speaker's middle. */
const ASIDE = 20;

/** What somebody says. It grows upwards from its place, which is the tip of its tail. */
export class SpeechBubble extends Node {
  private readonly _ground = this.addChild(new Image());
  private readonly _text = this.addChild(new Label());

  constructor() {
    super();
    this._ground.skin = 'GameMain/enemy.png';
    this._ground.sizeGrid = '15,13,22,28';
    this._text.font = ColorUtils.FontSongTi;
    this._text.fontSize = fontSize.body;
    this._text.color = ColorUtils.WHITE_TEXT;
    this._text.stroke = 1;
  }

  /** `room` is left between the speaker and the right edge of the map. */
  say(text: string, room: number) {
    const { _text: label, _ground: ground } = this;
    label.wordWrap = false;
    label.width = NaN;
    label.text = text;
    if (label.textWidth > WIDEST) {
      label.width = WIDEST;
      label.wordWrap = true;
    }
    ground.size(label.textWidth + PADDING * 2, label.textHeight + PADDING * 2 + TAIL);
    ground.y = -ground.height;
    label.pos(PADDING, ground.y + PADDING);
    this.x = Math.min(ASIDE, room - ground.width);
  }

  /** In the place of its parent. */
  touches(left: number, right: number, top: number, bottom: number): boolean {
    const { width, height } = this._ground;
    return right > this.x && left < this.x + width && bottom > this.y - height && top < this.y;
  }
}

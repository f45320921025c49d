import { gameSetNumber } from '../../../core/helpers/gameSetNumber';
import { box, build, image, richText } from '../../../kit/display/layout';
import { Node } from '../../../kit/display/Node';
import { stage } from '../../../kit/stage/Stage';
import { Tween } from '../../../kit/time/Tween';
import { layers } from '../../../ui/layers';
import { color, text } from '../../../ui/theme';

const TOP = 120;
const HEIGHT = 34;
/** The text runs through this part of the band. */
const RUN = { x: 25, width: 700 };
/** A speed is pixels per so many milliseconds. */
const STEP = 10;
const USUAL_SPEED = 3.5;
/** Texts that may wait when another comes. */
const MOST_WAITING = 5;

const band = box({ width: RUN.width + 2 * RUN.x, height: HEIGHT }, [
  image({ skin: 'bigImage/Common/Fontbg.png', left: 0, right: 0, height: HEIGHT }),
  box({ ...RUN, height: HEIGHT, clip: true }, [
    richText({ name: 'html_notice', ...text.overlay, color: color.text, centerY: 0, wordWrap: false }),
  ]),
]);

/** The band in which notices scroll by, one after another. It shows also while the interface is switched off. */
export class HudNoticeTip extends Node {
  readonly line = this.addChild(build(band)).html_notice;
  private readonly _waiting: string[] = [];

  constructor() {
    super();
    this.mouseEnabled = false;
  }

  /** A forced text takes the place of the one that scrolls. */
  appendText(html: string, isForced = false) {
    const { _waiting: waiting } = this;
    const isIdle = !this.parent;
    if (isIdle) layers.layTopContainer.addChild(this).pos((stage.width - RUN.width) / 2 - RUN.x, TOP);
    waiting.splice(0, waiting.length - MOST_WAITING);
    if (isForced) waiting.unshift(html);
    else waiting.push(html);
    if (isIdle || isForced) this.next();
  }

  private next() {
    const { line } = this;
    const html = this._waiting.shift();
    if (html === undefined) return void this.removeSelf();
    line.html = html;
    line.x = RUN.width;
    const time = ((RUN.width + line.textWidth) / speed()) * STEP;
    Tween.to(line, { x: -line.textWidth }, time, { replace: true, onComplete: () => this.next() });
  }
}

function speed(): number {
  const set = gameSetNumber('HudNoticeSpeed');
  return set > 0 ? set : USUAL_SPEED;
}

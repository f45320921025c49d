import type { SC2611_ArenaMatch } from '#proto/arena';
import { Global } from '../../../core/Global';
import { Image } from '../../../kit/display/Image';
import type { Node } from '../../../kit/display/Node';
import { timer } from '../../../kit/time/Timer';
import { Tween } from '../../../kit/time/Tween';

/** Pixels below and above the box from which portraits come, and to which they go. */
const AWAY = 600;

/** A robot by its id, or a player by the server's reply. */
type Candidate = string | SC2611_ArenaMatch;

function portraitOf(candidate: Candidate): string {
  const { arena } = Global.model;
  if (typeof candidate !== 'string') return arena.getRoleImgBySex(candidate.sex);
  return arena.getVoByRobotId(candidate) ? arena.getRoleImgBySex(arena.getSexByRobotId(candidate)) : '';
}

/** The portraits of a match, which pass through a box from below. The last one stays. */
export class PortraitSlide {
  private readonly _shown = new Set<Image>();

  constructor(
    private readonly _box: Node,
    private readonly _cover: Image,
  ) {}

  /** `onEnd` runs when the last has been held and all others are gone. */
  play(candidates: readonly Candidate[], onEnd: () => void) {
    this.stop();
    const [slideIn, hold, slideOut] = Global.model.arena.setting('actionTime').split(';').map(Number);
    const queue = candidates.filter(Boolean);
    const next = (last?: Image) => {
      const candidate = queue.shift();
      if (!candidate) return timer.once(Math.max(slideOut - slideIn - hold, 0), this, onEnd);
      if (last) Tween.to(last, { y: -AWAY }, slideOut, { onComplete: () => this.remove(last) });
      const portrait = this.add(candidate);
      Tween.to(portrait, { y: 0 }, slideIn, {
        onComplete: () => timer.once(hold, this, () => next(portrait)),
      });
    };
    Tween.to(this._cover, { y: -AWAY }, slideOut);
    next();
  }

  /** The cover is back. */
  stop() {
    timer.clearAll(this);
    for (const portrait of this._shown) this.remove(portrait);
    Tween.stopAll(this._cover);
    this._cover.y = 0;
  }

  /** Mirrored, so that it faces the player's own. */
  private add(candidate: Candidate): Image {
    const { width, height } = this._box;
    const portrait = this._box.addChild(new Image()).size(width, height).pos(width, AWAY);
    portrait.scaleX = -1;
    portrait.skin = portraitOf(candidate);
    this._shown.add(portrait);
    return portrait;
  }

  private remove(portrait: Image) {
    Tween.stopAll(portrait);
    this._shown.delete(portrait);
    portrait.destroy();
  }
}

import { Global } from '../../core/Global';
import { box, build, control, fontClip, image } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import type { StarRow } from '../../ui/widgets/StarRow';
import { tierPicture } from './look';

const SIZE = 150;
/** Stages count down as the player rises: the first is shown as 5. */
const STAGES_FROM = 6;

/** A tier's badge, with the number of the stage on its plate. */
export class TierBadge extends Node {
  private readonly _ui = this.addChild(
    build(
      box({ width: SIZE, height: SIZE }, [
        image({ name: 'img_level_bg', width: SIZE, height: SIZE }),
        image({ name: 'img_lv', centerX: 0, y: 112, width: 124, height: 36 }),
        fontClip({ name: 'lb_level', skin: 'Arena/stages.png', sheet: '0123456789', x: 94, centerY: 55 }),
      ]),
    ),
  );

  constructor() {
    super();
    this.size(SIZE, SIZE);
  }

  /** A standing: the row of the level table here, and its stars in the row that belongs to the badge. */
  show({ id, star }: { id: number; star: number }, stars: StarRow) {
    const level = Global.model.tabBase.tbArenaLevelData[id];
    this.visible = stars.visible = !!level;
    if (!level) return;
    this._ui.img_level_bg.skin = tierPicture(level.levelBg);
    this._ui.img_lv.skin = tierPicture(`badge0${level.level}_num`);
    this._ui.lb_level.value = String(STAGES_FROM - level.stage);
    stars.stars = level.star;
    stars.show(star);
  }
}

export const tierBadge = control<TierBadge, NodeProps>(TierBadge);

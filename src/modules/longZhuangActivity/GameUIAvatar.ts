import { Global } from '../../core/Global';
import type { Node } from '../../kit/display/Node';
import { FigureBox } from '../../ui/widgets/FigureBox';
import type { PlayerLooks } from '../../world/entity/ModelIDUtil';

/** Ranks tell only how somebody looks; the first job's model then stands for him. */
const ANY_JOB = 1;

function defaultAvatar(): number[] {
  const { user } = Global.model;
  const parts = user.getGameSetVo('Listdefaultdisplay')?.value.split(';') ?? [];
  // A part has one look for all, or one for each sex.
  return parts.map((part) => Number(part.split(',')[user.data.sex] ?? part));
}

/** A player's figure that fills a plain box of a layout. A new layout takes `figureBox` instead. */
export class GameUIAvatar {
  readonly figureBox = new FigureBox();

  constructor(box: Node) {
    box.addChild(this.figureBox).size(box.width, box.height);
  }

  showPlayerByObj({ vocation, ...looks }: Omit<PlayerLooks, 'vocation'> & { readonly vocation?: number }) {
    this.figureBox.showPlayer({ ...looks, vocation: vocation || ANY_JOB });
  }

  /** Without a record, the figure that stands on an empty place of a ranking. */
  showPlayerByPlayerInfo(player?: PlayerLooks) {
    const [avatorBodyId, avatorWeaponId, avatorWingId] = player ? [] : defaultAvatar();
    this.showPlayerByObj(
      player ?? { sex: Global.model.user.data.sex, avatorBodyId, avatorWeaponId, avatorWingId },
    );
  }
}

import type { BossDamageData } from '#proto/copymap';
import { Global } from '../../core/Global';
import { amountText } from '../../core/helpers/amountText';
import { Trace } from '../../core/Trace';
import { box, image, label, view } from '../../kit/display/layout';
import { color, gap, text } from '../../ui/theme';

const MEDALS = 3;
export const damageRow = { width: 261, height: gap.thumb } as const;
const line = { ...text.hint, color: color.text, height: damageRow.height, valign: 'middle' } as const;

const place = (damageRight: number) =>
  box(damageRow, [
    image({ name: 'img_rank', x: 2, y: 7, width: 30, height: 30 }),
    label({ name: 'lb_rank', ...line, x: 2, width: 30, align: 'center' }),
    label({ name: 'lb_name', ...line, x: 36 }),
    label({ name: 'lb_damage', ...line, color: color.bright, right: damageRight, width: 90, align: 'right' }),
  ]);

export const FieldBossTrackItemUI = view(
  'ui.modules.FieldBoss.FieldBossTrackItemUI',
  box(damageRow, [
    place(gap.thumb + 2),
    image({ name: 'btn_fight', skin: 'Common/gj2.png', right: 1, y: 1, width: 42, height: 42 }),
  ]),
);

export const FieldBossTrackRightItemUI = view(
  'ui.modules.FieldBoss.FieldBossTrackRightItemUI',
  box(damageRow, [place(gap.item)]),
);

function showPlace(
  cell: InstanceType<typeof FieldBossTrackRightItemUI>,
  { desc, damage, rank }: BossDamageData,
) {
  const hasMedal = rank < MEDALS;
  cell.img_rank.skin = hasMedal ? `Common/rankIcon0${rank + 1}.png` : '';
  cell.lb_rank.text = hasMedal ? '' : String(rank + 1);
  cell.lb_name.text = desc;
  cell.lb_damage.text = amountText(damage);
}

/** A rival for the boss, and the button that attacks him. */
export class FieldBossTrackCompetitorsRender extends FieldBossTrackItemUI {
  private _playerId = '';

  constructor() {
    super();
    this.btn_fight.on('click', this, () => Global.model.scene.selectPlayToFight(this._playerId));
  }

  set dataSource(entry: BossDamageData | undefined) {
    if (!entry) return;
    const { scene, user, familyHelp } = Global.model;
    const { id, desc } = entry;
    if (!desc) Trace.error(`Player ${id} has no name in the damage ranking`);
    this._playerId = id;
    showPlace(this, entry);
    this.btn_fight.skin = scene.hurtMeIDs.includes(id) ? 'Common/gj1.png' : 'Common/gj2.png';
    this.btn_fight.visible = id !== user.data.commonData.id && id !== familyHelp.helpPlayerId;
  }
}

/** A guild member who helps. */
export class FieldBossTrackRightItemRender extends FieldBossTrackRightItemUI {
  set dataSource(entry: BossDamageData | undefined) {
    if (entry) showPlace(this, entry);
  }
}

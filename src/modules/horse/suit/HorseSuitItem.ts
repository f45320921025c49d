/*
 * Draws one node of the constellation: a ball with its grade, a ring, and a bobbing button in
 * place of the grade when the node is reached but lies beyond the current suit. The owner hands
 * show a whole page and an index, since a node's look depends on its predecessor and on whether it
 * is the last. Each call works the state out afresh from the horse model, so a cell can be reused
 * for another node.
 */
import { Global } from '../../../core/Global';
import { box, image, label, view } from '../../../kit/display/layout';
import { Tween } from '../../../kit/time/Tween';
import { text } from '../../../ui/theme';
import type { TbHorseSuit } from '../TbHorseSuit';

const SIZE = 90;
const size = { width: SIZE, height: SIZE } as const;
const middle = { centerX: 0, centerY: 0 } as const;
/** All but a page's last. */
const SMALL = 0.7;
/**
 * The button rests at `from`, and show puts it back there before a new bob starts.
 */
const BOB = { from: 30, to: 20, ms: 500 };

const HorseSuitItemUI = view(
  'ui.modules.Horse.HorseSuitItemUI',
  box({ ...size, anchorX: 0.5, anchorY: 0.5 }, [
    box({ name: 'qiuSp', ...size, x: SIZE / 2, y: SIZE / 2, anchorX: 0.5, anchorY: 0.5 }, [
      image({ name: 'bg', skin: 'HorseSuit/yq3.png', ...middle }),
      image({ name: 'select', skin: 'HorseSuit/ring.png', ...middle }),
      image({ name: 'qiu', skin: 'HorseSuit/yqx3.png', ...middle }),
    ]),
    label({ name: 'lv', ...text.overlay, ...size, align: 'center', valign: 'middle' }),
    image({ name: 'btn', skin: 'HorseSuit/djjh.png', centerX: 0, y: BOB.from }),
  ]),
);

/** A node of the constellation. */
export class HorseSuitItem extends HorseSuitItemUI {
  tbData: TbHorseSuit | undefined;
  /** It is the next goal: its page's first that is not reached. */
  isSelect = false;

  constructor() {
    super();
    this.on('over', this, () => (this.select.visible = true));
    // Leaving restores the ring to what show decided, so the next goal keeps its ring after a
    // hover.
    this.on('out', this, () => (this.select.visible = this.isSelect));
    // The bob repeats without end, so it has to be stopped when the cell leaves the display; the
    // next show starts it again.
    this.on('undisplay', this, () => Tween.stopAll(this.btn));
  }

  show(nodes: readonly TbHorseSuit[], index: number) {
    const { totalLv, curSuitId } = Global.model.horse;
    const row = (this.tbData = nodes[index]);
    const isReached = row.isReachedAt(totalLv);
    // Index 0 has no predecessor and qualifies by itself. If the first of three nodes is reached
    // and the others are not, index 1 alone is selected.
    this.isSelect = !isReached && (!index || nodes[index - 1].isReachedAt(totalLv));
    const unreached = this.isSelect ? '' : '3';
    // The suffix picks the skins: yq2 for a reached node, yq for the next goal, yq3 for the rest.
    const look = isReached ? '2' : unreached;
    this.pos(row.position.x, row.position.y);
    this.bg.skin = `HorseSuit/yq${look}.png`;
    this.qiu.skin = `HorseSuit/yqx${look}.png`;
    this.select.visible = this.isSelect;
    this.qiuSp.scale = index === nodes.length - 1 ? 1 : SMALL;
    this.lv.text = String(row.grade);
    // Ids are compared as an order here: a reached node at or below the current suit's id shows
    // its grade instead.
    this.btn.visible = isReached && row.id > curSuitId;
    this.lv.visible = !this.btn.visible;
    // Every refresh comes through here, so the running tween goes first; otherwise endless tweens
    // would pile up on one button.
    Tween.stopAll(this.btn);
    this.btn.y = BOB.from;
    if (this.btn.visible) Tween.to(this.btn, { y: BOB.to }, BOB.ms, { repeat: Infinity, yoyo: true });
  }
}

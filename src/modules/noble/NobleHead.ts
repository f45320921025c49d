/*
 * Draws the strip on top of the noble pages, and picks the picture of a crown for a level. The
 * layout is fixed; refresh reads the level, the level table and the total recharge anew at each
 * call, so an owner must call it when one of them changes.
 */
import { Global } from '../../core/Global';
import { box, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { progressBox } from '../../ui/frame/taskPage';
import { fontSize, gap, text } from '../../ui/theme';
import { UIProgressBar } from '../../ui/UIProgressBar';
import type { NobleVo } from './tables';

const HEIGHT = 120;
const LEVELS_PER_CROWN = 3;

/**
 * Three levels share a picture: 1 to 3 give crown 1, and level 4 gives ceil(4 / 3) = 2. Level 0
 * would give 0, and is raised to 1.
 */
export const crownOf = (lv: number) => `Noble/crown${Math.max(Math.ceil(lv / LEVELS_PER_CROWN), 1)}.png`;

export const belowNobleHead = HEIGHT + gap.item;

const NobleHeadUI = view(
  'ui.modules.Noble.NobleHeadUI',
  box({ width: pageSize.width, height: HEIGHT }, [
    image({ skin: 'bigImage/Noble/head.jpg', width: pageSize.width, height: HEIGHT }),
    image({ name: 'img_crown', x: gap.wide, y: 6, width: 108, height: 108 }),
    label({ name: 'lb_level', ...text.title, x: 150, y: 22 }),
    label({ name: 'lb_next', ...text.overlay, fontSize: fontSize.body, x: 290, y: 30 }),
    progressBox({ name: 'box_progress', x: 150, y: 72, width: 520 }),
  ]),
);

/** The head of both pages: the player's crown, and how far the next level is. */
export class NobleHead extends NobleHeadUI {
  private readonly _bar = new UIProgressBar(this.box_progress);

  refresh() {
    const { noble, user } = Global.model;
    const { NobleLv: lv, NobleConfigObj: levels } = noble;
    const paid = user.userData?.allRecharge ?? 0;
    const next: NobleVo | undefined = levels[lv + 1];
    this.img_crown.skin = crownOf(lv);
    // Level 0 borrows the first crown, so grey is what tells it from level 1.
    this.img_crown.gray = !lv;
    this.lb_level.text = `贵宾 ${lv} 级`;
    this.lb_next.text = next
      ? `再充值 ${Math.max(next.needRecharge - paid, 0)} 元宝，即可升至贵宾 ${next.lv} 级`
      : '已是最高等级';
    // Past the last level there is no next row; the bar then measures against the current level's
    // own requirement, or 0 if that row is missing too.
    this._bar.changeValue(paid, (next ?? levels[lv])?.needRecharge ?? 0);
  }
}

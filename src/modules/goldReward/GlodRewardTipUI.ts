/*
 * Lays out the small list of wanted bosses that folds to its title line. GlodRewardTipMediator
 * sets the heights and shows either the list with its picture title or the one line of lb_next.
 */
import { box, button, image, label, list, view } from '../../kit/display/layout';
import { color, fontSize, gap, text } from '../../ui/theme';

const WIDTH = 251;
/**
 * Open, the box is head + list + foot high; folded it is the head alone, 42. The list grows with
 * its bosses up to four rows.
 */
export const BOUNTY = { head: 42, row: 32, foot: 42, rows: 4 } as const;

const small = { ...text.body, fontSize: fontSize.small, height: BOUNTY.row, valign: 'middle' } as const;

const boss = box({ width: WIDTH - 2 * gap.item, height: BOUNTY.row, mouseEnabled: true }, [
  image({ skin: 'Common/row.png', left: 0, right: 0, top: 0, bottom: 0 }),
  label({ name: 'bossName', ...small, x: gap.item }),
  label({ name: 'goTxt', ...small, color: color.enough, right: gap.item }),
]);

/**
 * The height of 146 is replaced at each folding or unfolding. The background is bound to all four
 * sides and goBtn to the bottom, so both follow it. img_fold gets its skin at the same time.
 */
export const GlodRewardTipUI = view(
  'ui.tips.GlodRewardTipUI',
  box({ width: WIDTH, height: 146, mouseEnabled: true }, [
    image({ skin: 'Tipscommon/Bg.png', left: 0, right: 0, top: 0, bottom: 0, alpha: 0.9 }),
    box({ name: 'box_title', width: WIDTH, height: BOUNTY.head }, [
      image({ name: 'img_title', skin: 'Tipscommon/bountyTitle.png', centerX: 0, y: 6 }),
      label({ name: 'lb_next', ...small, height: BOUNTY.head, x: 38 }),
      image({ name: 'img_fold', x: gap.item, y: 10 }),
    ]),
    list({
      name: 'list',
      cell: boss,
      x: gap.item,
      y: BOUNTY.head,
      width: WIDTH - 2 * gap.item,
      spaceY: gap.tight,
    }),
    label({
      name: 'goBtn',
      ...small,
      color: color.enough,
      underline: true,
      align: 'center',
      width: 160,
      centerX: 0,
      bottom: 6,
    }),
    button({ name: 'closeBtn', skin: 'Common/btn_close.png', right: -6, y: -6, width: 40, height: 40 }),
  ]),
);

/*
 * Lays out the window of the suit tooltip, a title above a list of `SuitRow`. List and window get
 * their final heights from `NorSuitTipsMediator`.
 */
import { box, dialog, image, list } from '../../../kit/display/layout';
import { gap } from '../../../ui/theme';
import { SUIT_ROW, SuitRow } from './SuitRow';

/** Around the rows, above and below together. */
export const SUITS_RIM = 60;
/**
 * Used for the list's spacing and again in the mediator's sum of heights, which must agree.
 */
export const SUITS_APART = 10;

export const SuitTipsUI = dialog(
  'ui.tips.SuitTipsUI',
  box({ width: SUIT_ROW.width + 2 * gap.wide, height: 172, mouseThrough: true }, [
    image({ name: 'img_bg', skin: 'Tipscommon/Bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
    image({
      name: 'img_textbg',
      skin: 'Common/panel.png',
      left: gap.item,
      right: gap.item,
      top: 38,
      bottom: gap.item,
    }),
    image({ skin: 'Tipscommon/suitTitle.png', centerX: 0, y: gap.tight }),
    list({
      name: 'list',
      cell: SuitRow,
      x: gap.wide,
      y: 46,
      width: SUIT_ROW.width + gap.edge,
      spaceY: SUITS_APART,
    }),
  ]),
);

/*
 * Lays out the upgrade dialog: a card for the present level, an arrow, a card for the next level,
 * and the price with its button below. Both cards are built from the same constants, so their rows
 * line up.
 */
import { box, dialog, fontClip, image, label } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { priced } from '../../../ui/widgets/Price';

const { top, side, bottom } = dialogInset;
/**
 * The cards differ only in the side they are anchored to.
 */
const card = { y: top, width: 250, height: 290 } as const;
/**
 * The sheet includes "/" because `convertFontImg` writes the ten with it. Aligned right in a width
 * of 124, a number of any length ends where the picture at x 124 begins.
 */
const numeral = {
  skin: 'Family/numerals.png',
  sheet: '0123456789/',
  y: 162,
  width: 124,
  align: 'right',
} as const;
/**
 * Captions start at x 48 and their values at x 150, which gives two columns in either card.
 */
const caption = { ...text.caption, x: 48 } as const;
const value = { ...text.value, x: 150 } as const;

/**
 * The captions and the picture beside the numeral have names only in the right card, since the
 * mediator has to hide them when there is no next level.
 */
export const FamilyUpgradeUI = dialog(
  'ui.modules.Family.FamilyUpgradeUI',
  box({ width: 630, height: 468 }, [
    dialogFrame('Family/upgradeTitle.png'),
    box({ x: side, ...card }, [
      image({ skin: 'Family/levelNow.png' }),
      fontClip({ name: 'fc_lv1', ...numeral }),
      image({ skin: 'Family/ji.png', x: 124, y: 162 }),
      label({ text: '成员上限', ...caption, y: 216 }),
      label({ name: 'lb_count1', ...value, y: 216 }),
      label({ text: '堂主上限', ...caption, y: 248 }),
      label({ name: 'lb_tangCount1', ...value, y: 248 }),
    ]),
    image({ skin: 'Common/jiantou.png', centerX: 0, y: 180, width: 44, height: 36 }),
    box({ right: side, ...card }, [
      image({ skin: 'Family/levelNext.png' }),
      fontClip({ name: 'fc_lv2', ...numeral }),
      image({ name: 'img_ex2', skin: 'Family/ji.png', x: 124, y: 162 }),
      label({ name: 'lb_text1', text: '成员上限', ...caption, y: 216 }),
      label({ name: 'lb_count2', ...value, color: color.enough, y: 216 }),
      label({ name: 'lb_text2', text: '堂主上限', ...caption, y: 248 }),
      label({ name: 'lb_tangCount2', ...value, color: color.enough, y: 248 }),
    ]),
    priced(
      { centerX: 0, bottom },
      { name: 'price', caption: '宗门资金：', withHeld: true },
      mainButton({ name: 'btn_upGrade', singleClick: true, label: '升 级' }),
    ),
  ]),
);

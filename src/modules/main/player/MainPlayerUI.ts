/*
 * Lays out the player's corner: portrait, level, power, gold and a row of small tags. The PK and
 * buff tags are only drawn by their buttons; the boxes vipMarkBtn and buffMarkBtn lie over them
 * and take the presses, which the mediator passes on as the button's selected state.
 */
import { box, button, fontClip, image, label, view } from '../../../kit/display/layout';
import { mainPlaces } from '../../../ui/main/mainPlaces';
import { color, fontSize, gap, text } from '../../../ui/theme';

/**
 * Both tags share this row. The touch boxes begin 2 pixels further left and reach from y 70 to 120
 * around the tag's 78 to 108. At 72 wide they cover x 110 to 182 and 182 to 254, so they meet
 * without overlapping, and img_state begins where the second ends.
 */
const tag = { y: 78, width: 68, height: 30 };
/** A thumb needs more than the tag shows. */
const touch = { y: 70, width: 72, height: 50 };

export const MainPlayerUI = view(
  'ui.main.MainOnPhone.MainPlayerUI',
  box({ ...mainPlaces.player, mouseThrough: true }, [
    image({ skin: 'NewGameMain/headPlate.png', x: 56, y: 4 }),
    image({ name: 'img_role', x: 12, y: 10, width: 88, height: 88 }),
    image({ skin: 'NewGameMain/headFrame.png', x: 4, y: 2 }),
    image({ skin: 'NewGameMain/levelPlate.png', x: 8, y: 88 }),
    label({
      name: 'lb_lv',
      ...text.overlay,
      color: color.bright,
      x: 8,
      y: 88,
      width: 96,
      height: 26,
      align: 'center',
      valign: 'middle',
    }),

    image({ skin: 'NewGameMain/combat.png', x: 110, y: 9 }),
    fontClip({ name: 'fc_combatnum', skin: 'NewGameMain/combatnum.png', x: 162, y: 7 }),

    image({ skin: 'Common/Main_Money02.png', x: 114, y: 44, width: 28, height: 28 }),
    label({
      name: 'lb_num2',
      ...text.overlay,
      color: color.bright,
      fontSize: fontSize.body,
      x: 146,
      y: 45,
      height: 26,
      valign: 'middle',
    }),
    button({ name: 'btn_add2', skin: 'NewGameMain/btn_topUp.png', x: 262, y: 36 }),

    button({ name: 'img_pk', skin: 'NewGameMain/PkStateBtn01.png', x: 112, ...tag }),
    box({ name: 'vipMarkBtn', x: 110, ...touch }),
    button({ name: 'btn_jingjian', skin: 'NewGameMain/btn_buff.png', x: 184, ...tag }),
    box({ name: 'buffMarkBtn', x: 182, ...touch }),
    image({
      name: 'img_state',
      skin: 'NewGameMain/btn_noble.png',
      x: 254,
      y: 72,
      width: 72,
      height: gap.thumb,
    }),
  ]),
);

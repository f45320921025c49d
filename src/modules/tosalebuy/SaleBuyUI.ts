/*
 * Lays out the card that suggests selling a piece: its cell, its power, the reason, and the
 * controls to go on, to silence it or to close it. `ToSaleMediator` reaches the parts by their
 * names, so a name changed here must change there too.
 */
import { box, button, checkBox, embed, fontClip, image, label, view } from '../../kit/display/layout';
import { Showpiece } from '../../ui/cells/Showpiece';
import { color, fontSize, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';

const size = { width: 219, height: 288 } as const;

/**
 * `img_power` and `fc_num` have no `x`, because `showPiece` centres the pair by the width of the
 * digits.
 */
export const SaleBuyUI = view(
  'ui.modules.ToSaleBuy.SaleBuyUI',
  box(size, [
    image({ skin: 'ToSaleBuy/card.png', ...size }),
    embed(Showpiece, { name: 'box_prop', centerX: 0, y: -2 }),
    image({ name: 'img_power', skin: 'ToSaleBuy/power.png', y: 138 }),
    fontClip({
      name: 'fc_num',
      skin: 'Common/num_gold.png',
      sheet: '0123456789+-',
      y: 140,
      scale: 0.7,
    }),
    label({
      name: 'lb_desc',
      ...text.hint,
      color: color.text,
      x: 10,
      y: 172,
      width: 199,
      align: 'center',
      wordWrap: true,
    }),
    mainButton({ name: 'btn_go', centerX: 0, y: 198, height: 46 }),
    checkBox({
      name: 'check_not_show',
      skin: 'Common/checkbox.png',
      label: '本次登入不再提示',
      labelSize: fontSize.small,
      labelColors: color.caption,
      x: 26,
      y: 249,
    }),
    button({ name: 'btn_close', skin: 'Common/btn_close.png', right: -6, y: -6, width: 44, height: 44 }),
  ]),
);

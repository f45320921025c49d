/*
 * Lays out the revival dialog: advice, killer, seconds left and a button with its price.
 * `FieldBossReviveModule` writes to these parts by name.
 */
import { box, dialog, fontClip, image, label, richText } from '../../kit/display/layout';
import { color, fontSize, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { priced } from '../../ui/widgets/Price';

const size = { width: 600, height: 470 } as const;
const centred = { width: size.width, align: 'center' } as const;

/**
 * The sentence below the seconds is three labels, so that its middle can have another colour.
 * Their offsets count full-width characters: the first text has 6, so the second starts at 6 font
 * sizes, and its 3 more put the third at 9. A longer text must move those after it.
 */
export const FieldBossReviveUI = dialog(
  'ui.modules.FieldBossRevive.FieldBossReviveUI',
  box(size, [
    image({ skin: 'bigImage/Relive/ground.png', ...size }),
    image({ skin: 'Relive/head.png', centerX: 0, y: 0 }),
    label({ name: 'lb_advice', ...text.caption, color: color.gold, ...centred, y: 176 }),
    richText({ name: 'htn_kill', ...text.body, fontSize: fontSize.heading, ...centred, y: 212 }),
    fontClip({ name: 'fc_num', skin: 'Relive/seconds.png', sheet: '0123456789', ...centred, y: 246 }),
    box({ x: 183, y: 318 }, [
      label({ ...text.caption, text: '倒计时后将在' }),
      label({ ...text.caption, color: color.enough, text: '副本内', x: 6 * fontSize.body }),
      label({ ...text.caption, text: '自动复活', x: 9 * fontSize.body }),
    ]),
    priced(
      { centerX: 0, y: 354 },
      { name: 'box_money' },
      mainButton({ name: 'btn_revive', label: '立刻复活', width: 180 }),
    ),
  ]),
);

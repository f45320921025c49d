/*
 * Lays out the tip card for a boss that is about to revive: title, head, name, state line, a
 * button to go there and one to close. `BossBattleTipModule` fills the parts by name.
 */
import { box, button, image, label, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import { goldButton } from '../../../ui/widgets/controls';
import { countDown } from '../../../ui/widgets/CountDown';

const size = { width: 200, height: 256 } as const;
/**
 * Centres over the card's own 200, not over the side column as `centred` in `pageParts` does.
 */
const centred = { width: size.width, align: 'center' } as const;

export const BossBattleTipUI = view(
  'ui.modules.BattleBoss.BossBattleTipUI',
  box({ ...size, mouseEnabled: true }, [
    image({ skin: 'BossBattleTip/bg.png', ...size }),
    box({ name: 'box_title', y: 14, width: size.width }, [
      image({ name: 'title', skin: 'BossBattleTip/grbs.png', centerX: 0 }),
    ]),
    image({ name: 'img_head', centerX: 0, y: 52, width: 84, height: 84 }),
    label({ name: 'lb_name', ...text.heading, ...centred, y: 142 }),
    countDown({ name: 'lb_state', ...text.hint, ...centred, y: 172 }),
    box({ name: 'box_use', x: 35, y: 198 }, [
      goldButton({ name: 'btn_use', label: '前 往', width: 130, height: gap.thumb }),
    ]),
    button({
      name: 'but_close',
      skin: 'Common/guanbi.png',
      right: -10,
      y: -10,
      width: gap.thumb,
      height: gap.thumb,
    }),
  ]),
);

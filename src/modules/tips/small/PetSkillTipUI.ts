/*
 * Lays out the description of a skill on a panel, with a button for getting it below.
 * SkilltipsMediator stretches the panel and the window to the text.
 */
import { box, dialog, image, label, richText } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';

const { top, side, bottom } = dialogInset;
const WIDTH = 420;
/**
 * The text keeps this distance from both edges of the window, so it stays gap.edge inside its
 * panel.
 */
const inner = side + gap.edge;

/**
 * The button and lb_open share the foot of the window, and so must not show together.
 */
export const PetSkillTipUI = dialog(
  'ui.modules.Pet.PetSkillTipUI',
  box({ width: WIDTH, height: 300 }, [
    dialogFrame('Tipscommon/skillTitle.png'),
    image({ name: 'img_bg_con', skin: 'Common/panel.png', left: side, right: side, y: top, height: 140 }),
    label({ name: 'lb_name', ...text.heading, centerX: 0, y: top + gap.edge }),
    image({ skin: 'Common/line.png', centerX: 0, y: top + 46 }),
    richText({
      name: 'txtInfo',
      ...text.body,
      x: inner,
      y: top + 66,
      width: WIDTH - 2 * inner,
      leading: 10,
      wordWrap: true,
    }),
    mainButton({ name: 'btn_buy', centerX: 0, bottom }),
    label({ name: 'lb_open', ...text.body, color: color.short, centerX: 0, bottom: bottom + gap.edge }),
  ]),
);

import { box, dialog, image, label } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';

const { top, side, bottom } = dialogInset;
const WIDTH = 540;
const [LEFT, RIGHT] = [74, 310];

const cost = <const I extends string, const L extends string>(icon: I, amount: L, x: number) =>
  box({ x: x + 34, y: 268 }, [
    image({ name: icon, width: 28, height: 28 }),
    label({ name: amount, ...text.value, x: 28 + gap.tight, height: 28, valign: 'middle' }),
  ]);

export const FamilyBossGuwuUI = dialog(
  'ui.modules.Family.FamilyBossGuwuUI',
  box({ width: WIDTH, height: 380 }, [
    dialogFrame('FamilyActive/inspireTitle.png'),
    image({ skin: 'FamilyActive/inspire.png', x: side, y: top }),
    label({ name: 'lb_add', ...text.heading, color: color.enough, y: 202, width: WIDTH, align: 'center' }),
    label({ name: 'lb_left', ...text.hint, y: 236, width: WIDTH, align: 'center' }),
    cost('img_money01', 'lb_gold', LEFT),
    cost('img_money02', 'lb_diamond', RIGHT),
    sideButton({ name: 'btn1', singleClick: true, label: '铜钱鼓舞', x: LEFT, bottom }),
    mainButton({ name: 'btn2', singleClick: true, label: '元宝鼓舞', x: RIGHT, bottom }),
  ]),
);

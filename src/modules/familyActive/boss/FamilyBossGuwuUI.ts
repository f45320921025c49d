/*
 * Lays out the inspire dialog: a picture, the bonus, the inspires left and two priced buttons side
 * by side, which `FamilyBossGuwuMediator` fills and wires.
 */
import { box, dialog, image, label } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { priced } from '../../../ui/widgets/Price';

const { top, side, bottom } = dialogInset;
/**
 * The outer width, insets included. Both labels span all of it, so their centred text stays in the
 * middle of the frame whatever its length.
 */
const WIDTH = 540;

/**
 * The two offers keep the same distance of 74 from their edges, which makes them mirror each
 * other.
 */
export const FamilyBossGuwuUI = dialog(
  'ui.modules.Family.FamilyBossGuwuUI',
  box({ width: WIDTH, height: 380 }, [
    dialogFrame('FamilyActive/inspireTitle.png'),
    image({ skin: 'FamilyActive/inspire.png', x: side, y: top }),
    label({ name: 'lb_add', ...text.heading, color: color.enough, y: 202, width: WIDTH, align: 'center' }),
    label({ name: 'lb_left', ...text.hint, y: 236, width: WIDTH, align: 'center' }),
    priced(
      { x: 74, bottom },
      { name: 'lb_gold' },
      sideButton({ name: 'btn1', singleClick: true, label: '铜钱鼓舞' }),
    ),
    priced(
      { right: 74, bottom },
      { name: 'lb_diamond' },
      mainButton({ name: 'btn2', singleClick: true, label: '元宝鼓舞' }),
    ),
  ]),
);

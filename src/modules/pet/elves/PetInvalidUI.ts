import { box, button, dialog, image, label } from '../../../kit/display/layout';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { countDown } from '../../../ui/widgets/CountDown';
import { figureBox } from '../../../ui/widgets/FigureBox';
import { leavingNote } from '../../../ui/widgets/leavingNote';
import { trialClock } from './showElves';

const size = { width: 831, height: 463 } as const;
const side = { x: 440, width: 340 } as const;
const line = { width: side.width, height: 48 } as const;

export const PetInvalidUI = dialog(
  'ui.modules.PetInvalid.PetInvalidUI',
  box(size, [
    image({ skin: 'bigImage/PetInvalid/tiyandi.png', ...size }),
    figureBox({ name: 'box_pet', x: 30, y: 30, width: 400, height: 410, turn: -16 }),
    box({ ...side, y: 50, height: 200 }, [
      image({ skin: 'PetInvalid/font.png', centerX: 0 }),
      label({
        ...text.overlay,
        fontSize: fontSize.heading,
        color: color.bright,
        text: '寸步不离，如影随形\n满地宝物，替你拾取',
        y: 106,
        width: side.width,
        align: 'center',
        leading: gap.edge,
      }),
    ]),
    box({ name: 'box_exp', ...side, y: 272, height: 140 }, [
      image({ skin: 'Common/band.png', ...line }),
      box({ name: 'box_geniusexp', ...line }, [
        image({ name: 'img_time', skin: 'PetInvalid/tiyandaojishi.png', x: 50, centerY: 0 }),
        countDown({ name: 'lb_time', format: trialClock, fontSize: fontSize.heading, x: 190, centerY: 0 }),
      ]),
      box({ name: 'box_expinvalid', ...line }, [
        image({ skin: 'PetInvalid/tiyanguoqi.png', centerX: 0, centerY: 0 }),
      ]),
      mainButton({ name: 'btnTry', label: '立即体验', width: 184, centerX: 0, bottom: 0 }),
      mainButton({ name: 'btn_go', label: '永久拥有', centerX: 0, bottom: 0 }),
    ]),
    leavingNote({ ...side, y: 420 }),
    button({ name: 'btn_close', skin: 'Common/btn_close.png', right: -10, y: -10, width: 52, height: 52 }),
  ]),
);

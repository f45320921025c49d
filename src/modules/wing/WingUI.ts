/*
 * Lays out the wing page: the stage with figure and grade digits, the raise panel, the star box
 * and the pills. Pages reach the parts through their `name`, so renaming one here breaks the code
 * that fills it. What is meant for handling the wing sits together in box_own, which covers the
 * whole page but lets clicks on its empty area through to the parts below.
 */
import { box, button, fontClip, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { raiseAreas, raiseHeading, raisePanel, raiseStage } from '../../ui/frame/raisePage';
import { gap, text } from '../../ui/theme';
import { sideButton } from '../../ui/widgets/controls';
import { figureBox } from '../../ui/widgets/FigureBox';
import { lineup } from '../../ui/widgets/Lineup';
import { starRow } from '../../ui/widgets/StarRow';

const { stage, extra } = raiseAreas;
const wear = { x: 230, y: 456, width: 130, height: 46 } as const;
/**
 * Centred on the wear button's height: 6 above its top at 456 makes 450, and 58 is its 46 plus 6
 * on either side. Change the two together.
 */
const arrow = { y: wear.y - 6, width: 48, height: 58 } as const;

export const WingUI = view(
  'ui.modules.Equipment.WingUI',
  box(pageSize, [
    raiseStage('bigImage/Wing/stage.jpg'),
    figureBox({
      name: 'figure',
      x: 60,
      y: 116,
      width: stage.width - 120,
      height: 390,
      pedestal: false,
      zoom: 1.15,
    }),
    lineup({ name: 'box_jie', x: 490, y: gap.wide }, [
      fontClip({ name: 'fc_2', skin: 'Wing/shuzi.png', sheet: '0123456789', value: 1 }),
      image({ skin: 'Common/jie.png' }),
    ]),
    raisePanel('升 级', 'btn_Rise'),
    box({ ...extra, name: 'box_stars', y: 362, height: 90 }, [
      raiseHeading('星级提升'),
      starRow({ name: 'stars', centerX: 0, y: 48 }),
    ]),
    image({ skin: 'Wing/pills.png', x: extra.x, y: 212 }),
    box({ name: 'box_own', ...pageSize, mouseThrough: true }, [
      button({
        name: 'btn_arter',
        skin: 'Common/btn_left.png',
        x: wear.x - gap.edge - arrow.width,
        ...arrow,
      }),
      button({
        name: 'btn_front',
        skin: 'Common/btn_right.png',
        x: wear.x + wear.width + gap.edge,
        ...arrow,
      }),
      sideButton({ name: 'btn_equip', label: '穿 戴', ...wear }),
      button({ name: 'btn_danyao', skin: 'Wing/btn_pills.png', x: extra.x + 310, y: 220 }),
      label({ text: '丹 药', ...text.overlay, x: extra.x + 310, y: 312, width: 92, align: 'center' }),
    ]),
  ]),
);

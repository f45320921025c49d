/*
 * Lays out the blades' page: the list of levels on the left, the stage with picture, digits and
 * power in the middle, the upgrade panel and the souls on the right. It only places things; parts
 * that carry a name are there to be filled or listened to by code.
 */
import { box, button, fontClip, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { raiseAreas, raiseHeading, raisePanel } from '../../ui/frame/raisePage';
import { color, gap, text } from '../../ui/theme';
import { sideButton } from '../../ui/widgets/controls';
import { lineup } from '../../ui/widgets/Lineup';
import { powerPlate } from '../../ui/widgets/PowerPlate';
import { DualBladesRender } from './DualBladesRender';

/**
 * Starts 6 past the list, which is 226 wide, and shares its height of 580.
 */
const stage = { x: 232, width: 359, height: 580 } as const;
/**
 * Spread into both digit clips, so that they keep the same look and both start at 0.
 */
const digits = { skin: 'Common/num_gold.png', sheet: '0123456789+-', value: 0 } as const;

/**
 * The two digit groups sit 44 to either side of the centre. The second starts hidden and stays so
 * until code shows it.
 */
export const DualBladesUI = view(
  'ui.modules.Equipment.DualBladesUI',
  box(pageSize, [
    list({
      name: 'list_blade',
      cell: DualBladesRender,
      width: 226,
      height: 580,
      repeatX: 1,
      spaceY: 4,
      elastic: 80,
    }),
    box(stage, [
      image({ skin: 'bigImage/DualBlades/bg.jpg', width: stage.width, height: stage.height }),
      box({ name: 'box_arms', x: stage.width / 2, y: 290 }),
      image({ name: 'img_name', centerX: 0, y: gap.wide }),
      lineup({ centerX: -44, y: 462 }, [
        fontClip({ name: 'fc_lv', ...digits }),
        image({ skin: 'Common/jie.png' }),
      ]),
      lineup({ name: 'box_fcnum', centerX: 44, y: 462, visible: false }, [
        fontClip({ name: 'fc_lvnum', ...digits }),
        image({ skin: 'DualBlades/chong.png' }),
      ]),
      powerPlate({ name: 'power', centerX: 0, bottom: gap.wide }),
      button({ name: 'box_help', skin: 'Common/btn_help.png', x: gap.edge, y: gap.edge }),
    ]),
    raisePanel('升 级'),
    box({ ...raiseAreas.extra, y: 190, height: 260 }, [
      raiseHeading('刀魂'),
      image({ skin: 'DualBlades/souls.png', y: 44 }),
      sideButton({ name: 'btn_soul', label: '刀 魂', centerX: 0, y: 200 }),
    ]),
    label({
      name: 'lb_getjmd',
      text: '获取材料',
      ...text.body,
      color: color.link,
      underline: true,
      x: 630,
      y: 502,
    }),
  ]),
);

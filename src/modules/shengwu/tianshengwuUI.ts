/*
 * Lays out the relic page: the figure with its stage and stars on the left, and a panel with
 * attributes, skills and costs on the right. The mediator reaches the parts by their names, so a
 * renamed part must be renamed there too. Three nested boxes are switched as a whole: box_main
 * without a record, box_own for another player, and box_cost at the top, where lb_full takes its
 * place.
 */
import { box, fontClip, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { raiseAreas, raiseHeading, raiseHelp, raiseStage } from '../../ui/frame/raisePage';
import { color, gap, text } from '../../ui/theme';
import { attributeTable } from '../../ui/widgets/AttributeTable';
import { mainButton } from '../../ui/widgets/controls';
import { figureBox } from '../../ui/widgets/FigureBox';
import { lineup } from '../../ui/widgets/Lineup';
import { skillSlots } from '../../ui/widgets/SkillSlots';
import { starRow } from '../../ui/widgets/StarRow';
import { GetWayRender } from './GetWayRender';

const panel = { width: 452, height: pageSize.height } as const;
/**
 * The same edge is left free on both sides of the panel.
 */
const inner = { x: gap.edge, width: panel.width - 2 * gap.edge } as const;
/**
 * Full width of the green bar. The mediator scales by it, and the frame around it is 6 wider,
 * which leaves 3 on each side.
 */
export const BAR = 365;
/**
 * Shared by lb_award and lb_use, which lie on top of each other; the mediator shows one at a time.
 */
const link = {
  ...text.body,
  color: color.link,
  underline: true,
  x: 44,
  y: 190,
  height: gap.thumb,
  valign: 'middle',
} as const;

/**
 * Texts and pictures given here are only the first state; fill and showCost replace those that
 * depend on the relic. lb_full starts hidden, so that it does not cover the costs before the first
 * fill.
 */
export const tianshengwuUI = view(
  'ui.modules.Shengwu.tianshengwuUI',
  box(pageSize, [
    box({ name: 'box_main', ...pageSize }, [
      raiseStage('bigImage/Shengwu/relic1.jpg'),
      figureBox({ name: 'figure', ...raiseAreas.figure, height: 380 }),
      lineup({ name: 'box_jie', x: 480, y: gap.wide }, [
        fontClip({ name: 'fc_jie', skin: 'Common/num_gold.png', sheet: '0123456789+-', value: 1 }),
        image({ skin: 'Common/jie.png' }),
      ]),
      box({ y: 466, width: raiseAreas.stage.width }, [starRow({ name: 'stars', centerX: 0 })]),
      raiseHelp(),
      box({ right: 0, ...panel }, [
        image({ skin: 'Common/panel.png', ...panel }),
        raiseHeading('属性加成', gap.edge),
        attributeTable({ name: 'attributes', ...inner, y: 54 }),
        skillSlots({ name: 'list_skill', centerX: 0, y: 226 }),
        box({ name: 'box_own', y: 326, width: panel.width, height: 254 }, [
          // At the top nothing takes fragments any more.
          box({ name: 'box_cost', width: panel.width, height: 254, mouseThrough: true }, [
            raiseHeading('获取途径'),
            list({
              name: 'list_item',
              cell: GetWayRender,
              ...inner,
              y: 36,
              height: 108,
              repeatX: 1,
              spaceY: gap.item,
              selectEnable: false,
            }),
            box({ name: 'box_bar', centerX: 0, y: 148, width: BAR + 6, height: 26 }, [
              image({ skin: 'Common/barBg.png', width: BAR + 6, height: 26 }),
              image({ name: 'img_bar', skin: 'Common/barGreen.png', x: 3, y: 3, width: BAR, height: 20 }),
              label({ name: 'lb_num', ...text.overlay, centerX: 0, centerY: 0 }),
            ]),
            label({ name: 'lb_award', text: '获得碎片', ...link }),
            label({ name: 'lb_use', ...link }),
            mainButton({ name: 'btn_level', label: '升 级', right: 40, y: 186 }),
          ]),
          label({ name: 'lb_full', text: '已达最高阶', ...text.title, centerX: 0, y: 178, visible: false }),
        ]),
      ]),
    ]),
  ]),
);

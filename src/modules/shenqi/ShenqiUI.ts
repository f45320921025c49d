import { box, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { attributeTable } from '../../ui/widgets/AttributeTable';
import { mainButton } from '../../ui/widgets/controls';
import { countDown } from '../../ui/widgets/CountDown';
import { figureBox } from '../../ui/widgets/FigureBox';
import { powerPlate } from '../../ui/widgets/PowerPlate';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { ShenqiItemRender } from './ShenqiItemRender';

const { height } = pageSize;
const stage = { width: 505, height } as const;
const panel = { width: 316, height } as const;
const inner = { x: gap.edge, width: panel.width - 2 * gap.edge } as const;

const heading = (words: string, y: number) =>
  box({ ...inner, y, height: 32 }, [
    image({ skin: 'Common/band.png', width: inner.width, height: 32 }),
    label({ text: words, ...text.heading, centerX: 0, centerY: 0 }),
  ]);

export const ShenqiUI = view(
  'ui.modules.Shenqi.ShenqiUI',
  box(pageSize, [
    list({
      name: 'list_icon',
      cell: ShenqiItemRender,
      width: 220,
      height,
      repeatX: 1,
      spaceY: gap.item,
      scrollBarSkin: 'Common/vscroll.png',
    }),
    box({ x: 222, ...stage }, [
      image({ name: 'img_bg', skin: 'bigImage/Shenqi/bg.jpg', ...stage }),
      image({ name: 'img_name', centerX: 0, y: gap.wide }),
      image({ name: 'img_dec', centerX: 0, y: 470 }),
      powerPlate({ name: 'box_power', centerX: 0, bottom: gap.edge }),
    ]),
    box({ name: 'box_icon', x: 474, y: 276 }, [
      figureBox({ name: 'figure', x: -190, y: -190, width: 380, height: 380 }),
    ]),
    box({ right: 0, ...panel }, [
      image({ skin: 'Common/panel.png', ...panel }),
      heading('神器属性', gap.edge),
      attributeTable({ name: 'box_attribute', ...inner, y: 58 }),
      heading('神器传说', 176),
      label({ name: 'lb_sm', ...text.body, x: gap.wide, y: 222, width: 268, wordWrap: true, leading: 10 }),
      image({ skin: 'Common/line.png', ...inner, y: 480 }),
      mainButton({
        name: 'btn_geticon',
        singleClick: true,
        label: '激 活',
        centerX: 0,
        y: 504,
        visible: false,
      }),
      image({ name: 'img_has_active', skin: 'ButtonTitle/yijihuo.png', centerX: 0, y: 506, visible: false }),
      box({ name: 'box_getmoney', y: 380, width: panel.width, height: 200, visible: false }, [
        rewardRow({ name: 'rewards', ...inner }),
        countDown({ name: 'lb_num', format: 'minutes', ...text.caption, centerX: 0, y: 74 }),
        mainButton({ name: 'btn_getmoney', singleClick: true, label: '领 取', centerX: 0, y: 124 }),
      ]),
    ]),
  ]),
);

import { box, fontClip, image, label, list, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { progressBox } from '../../../ui/frame/taskPage';
import { gap, text } from '../../../ui/theme';
import { attributeTable } from '../../../ui/widgets/AttributeTable';
import { mainButton } from '../../../ui/widgets/controls';
import { lineup } from '../../../ui/widgets/Lineup';
import { powerPlate } from '../../../ui/widgets/PowerPlate';
import { rewardRow } from '../../../ui/widgets/RewardRow';
import { DailyActivitityRender } from './DailyActivitityRender';
import { DailyAwardRender } from './DailyAwardRender';

const OFFICE = 340;
const day = { x: OFFICE + gap.item, width: pageSize.width - OFFICE - gap.item } as const;
const bar = { x: 124, y: 84, width: 530 } as const;
/** The chests stand over the bar, each at its share of it. */
export const CHESTS_WIDTH = bar.width;
const digits = { skin: 'Common/num_gold.png', sheet: '0123456789+-' } as const;

export const DailyActivitityUI = view(
  'ui.modules.Daily.DailyActivitityUI',
  box(pageSize, [
    box({ width: OFFICE, height: pageSize.height }, [
      image({ skin: 'bigImage/Daily/office.jpg', width: OFFICE, height: pageSize.height }),
      image({ skin: 'Common/panel.png', x: 4, y: 306, width: OFFICE - 8, height: 270 }),
      image({ name: 'img_icon', centerX: 0, y: 8, width: 210, height: 210 }),
      lineup({ centerX: 0, y: 212 }, [
        fontClip({ name: 'fc_title', ...digits }),
        image({ skin: 'Daily/grade.png' }),
        image({ name: 'img_title' }),
      ]),
      powerPlate({ name: 'box_power', centerX: 0, y: 260 }),
      attributeTable({ name: 'attributes', x: gap.item, y: 320, width: OFFICE - 2 * gap.item }),
      label({ ...text.caption, text: '累计活跃度', y: 402, width: OFFICE, align: 'center' }),
      progressBox({ name: 'box_total', x: gap.wide, y: 428, width: OFFICE - 2 * gap.wide }),
      label({ name: 'lb_huoyueduValue', ...text.overlay, y: 430, width: OFFICE, align: 'center' }),
      box({ name: 'box_award', x: gap.edge, y: 468 }, [
        label({ ...text.caption, text: '晋升奖励' }),
        rewardRow({ name: 'list_award_medal', y: 28, width: 150, align: 'left' }),
      ]),
      mainButton({ name: 'btn_up', singleClick: true, label: '晋 升', right: gap.edge, y: 502, width: 144 }),
    ]),
    box({ ...day, height: 140 }, [
      image({ skin: 'Common/panel.png', width: day.width, height: 140 }),
      image({ skin: 'Daily/today.png', x: 8, y: 6 }),
      fontClip({ name: 'fc_num', ...digits, x: 8, y: 42, width: 104, align: 'center' }),
      label({ ...text.value, text: '今日活跃', x: 8, y: 110, width: 104, align: 'center' }),
      progressBox({ name: 'box_today', ...bar }),
      list({ name: 'list_award', cell: DailyAwardRender, y: 14, repeatY: 1, selectEnable: false }),
    ]),
    list({
      name: 'list_task',
      cell: DailyActivitityRender,
      ...day,
      y: 148,
      height: pageSize.height - 148,
      repeatX: 2,
      spaceX: 4,
      spaceY: 4,
      scrollBarSkin: 'Common/vscroll.png',
      elastic: 80,
      selectEnable: false,
    }),
  ]),
);

/*
 * Lays out the activity page: a picture on top, a panel below it with captions on the left and
 * values beside them, and buttons at the edges. EmpyrealActivityMediator reaches the parts by
 * their `name`, so the names here and the fields there must change together.
 */
import { box, button, image, label, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { rewardRow } from '../../../ui/widgets/RewardRow';

/**
 * Shared left edge of the values and of the reward row, so that they line up beside the captions.
 */
const VALUE = 168;

/**
 * The picture ends at 320 and the panel runs from 328 to 580 (328 + 252). `lb_daily` is the one
 * caption with a name, because it is hidden together with its value.
 */
export const EmpyrealActivityUI = view(
  'ui.modules.CrossHall.EmpyrealActivityUI',
  box(pageSize, [
    image({ skin: 'bigImage/CrossHall/tower.png', width: pageSize.width, height: 320 }),
    button({ name: 'btn_help', skin: 'Common/btn_help.png', right: gap.edge, y: gap.edge }),
    image({ skin: 'Common/panel.png', y: 328, width: pageSize.width, height: 252 }),
    label({ ...text.caption, text: '玩法介绍：', x: gap.wide, y: 352 }),
    label({
      name: 'lb_dec',
      ...text.body,
      x: VALUE,
      y: 352,
      width: 860,
      wordWrap: true,
    }),
    label({ ...text.caption, text: '跨服活动时间：', x: gap.wide, y: 392 }),
    label({ name: 'lb_dectime', ...text.value, x: VALUE, y: 392 }),
    label({ name: 'lb_daily', ...text.caption, text: '跨服日常时间：', x: gap.wide, y: 432 }),
    label({ name: 'lb_dailytime', ...text.value, x: VALUE, y: 432 }),
    label({ ...text.caption, text: '活动奖励：', x: gap.wide, y: 504 }),
    rewardRow({ name: 'list_award', x: VALUE, y: 482, width: 480, align: 'left', names: true }),
    sideButton({ name: 'btn_rank', label: '排行榜', right: 196, bottom: gap.wide }),
    mainButton({ name: 'btn_go', label: '前往跨服', right: gap.wide, bottom: gap.wide }),
  ]),
);

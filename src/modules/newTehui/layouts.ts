/*
 * Lays out the page of cumulative targets and its rows, shared by recharge and consumption. The
 * defaults are those of consumption, and the recharge page replaces the picture. The list names no
 * cell, so each page must set its own row type before the list is filled.
 */
import { box, image, label, list, richText, view } from '../../kit/display/layout';
import { activityBody, activityHead } from '../../ui/activity/activityLayout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../ui/theme';
import { claimButton } from '../../ui/widgets/ClaimButton';
import { goldButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';

const { width } = pageSize;
const ROW = 78;
/**
 * Height taken from the list to leave room at the bottom for the sum and the recharge button.
 */
const FOOT = 60;

/**
 * The rewards end at 692, just before the progress text at 700. The button, 48 high at 15, stands
 * in the middle of the 78 of the row.
 */
export const CumulativeConsumeItemUI = view(
  'ui.modules.NewTehui.CumulativeConsumeItemUI',
  box({ width, height: ROW }, [
    image({ skin: 'Common/row.png', width, height: ROW }),
    label({ name: 'lb_text1', ...text.caption, x: gap.wide, y: 29 }),
    label({ name: 'lb_num', ...text.heading, x: 108, y: 27 }),
    rewardRow({ name: 'list_award', x: 280, y: 8, width: 412, align: 'left' }),
    richText({ name: 'html_value', ...text.body, x: 700, y: 29, width: 180, align: 'right' }),
    claimButton({ name: 'btn_get', right: gap.edge, y: 15, width: 132, height: 48 }),
  ]),
);

/**
 * The caption of the sum is left without text here, because each page writes its own.
 */
export const CumulativeConsumeUI = view(
  'ui.modules.NewTehui.CumulativeConsumeUI',
  box(pageSize, [
    ...activityHead('bigImage/NewTehui/consume.png'),
    list({ name: 'list_item', ...activityBody, height: activityBody.height - FOOT, spaceY: gap.tight }),
    label({ name: 'lb_text1', ...text.caption, x: gap.wide, bottom: 16 }),
    label({ name: 'lb_num', ...text.heading, color: color.gold, x: 190, bottom: 14 }),
    goldButton({ name: 'btn_charge', label: '前往充值', right: gap.edge, bottom: 0 }),
  ]),
);

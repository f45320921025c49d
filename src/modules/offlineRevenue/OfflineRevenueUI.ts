/*
 * Lays out the page of offline earnings: a picture on top, and below it a panel with time,
 * progress bar, rewards, rule and claim button. OfflineRevenueMediator fills the named parts.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { progressBox } from '../../ui/frame/taskPage';
import { gap, text } from '../../ui/theme';
import { claimButton } from '../../ui/widgets/ClaimButton';
import { rewardRow } from '../../ui/widgets/RewardRow';

const HEAD = 260;
/**
 * Full page width, so that centred text sits in the middle of the page.
 */
const centred = { width: pageSize.width, align: 'center' } as const;

/**
 * The text lb_none lies where the reward row is; the mediator shows it only while there are no
 * items.
 */
export const OfflineRevenueUI = view(
  'ui.modules.OfflineRevenue.OfflineRevenueUI',
  box(pageSize, [
    image({ skin: 'bigImage/OfflineRevenue/head.jpg', width: pageSize.width, height: HEAD }),
    image({ skin: 'Common/panel.png', left: 0, right: 0, top: HEAD + gap.item, bottom: 0 }),
    label({ name: 'lb_time', ...text.heading, ...centred, y: 296 }),
    progressBox({ name: 'box_progress', x: 265, y: 338, width: 520 }),
    rewardRow({ name: 'list_reward', y: 396, width: pageSize.width, names: true }),
    label({ name: 'lb_none', ...text.caption, ...centred, y: 416, text: '下线歇息片刻，归来便有收获' }),
    label({ name: 'lb_rule', ...text.hint, x: gap.wide, y: 528 }),
    claimButton({ name: 'claim', right: gap.wide, bottom: gap.edge, width: 156, height: 52 }),
  ]),
);

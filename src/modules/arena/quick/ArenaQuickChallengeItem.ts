/*
 * Draws one row of a quick challenge's results and fills it whenever a fight is assigned to
 * `dataSource`. The layout gives the fixed places, and the class sets the outcome, the rewards and
 * the tier.
 */
import type { ArenaFastChallengeData } from '#proto/arena';
import { box, image, label, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import { rewardRow } from '../../../ui/widgets/RewardRow';
import { starRow } from '../../../ui/widgets/StarRow';
import { tierBadge } from '../TierBadge';

/**
 * The results' window takes its own width and the height of its list from this size.
 */
export const quickRow = { width: 780, height: 95 } as const;

export const ArenaQuickChallengRenderUI = view(
  'ui.modules.Daily.ArenaQuickChallengRenderUI',
  box(quickRow, [
    image({ skin: 'Common/row.png', ...quickRow }),
    label({ name: 'timeTxt', ...text.heading, x: gap.wide, centerY: 0 }),
    image({ name: 'resultImg', skin: 'Arena/resultFont01.png', x: 124, centerY: 0 }),
    rewardRow({ name: 'list_item', x: 236, y: 16, width: 230 }),
    tierBadge({ name: 'badge', x: 486, y: 2, scale: 0.6 }),
    starRow({ name: 'box_star', stars: 3, x: 590, centerY: 0 }),
  ]),
);

/** One fight of a quick challenge, and the standing after it. */
export class ArenaQuickChallengeItem extends ArenaQuickChallengRenderUI {
  set dataSource(fight: ArenaFastChallengeData | undefined) {
    // Without a fight the row keeps what it last showed.
    if (!fight) return;
    // A win shows picture 01, a defeat 02.
    this.resultImg.skin = `Arena/resultFont0${fight.isSuccess ? 1 : 2}.png`;
    this.list_item.showItems(fight.rewardItems.join(';'));
    // The badge gets the star row too, so that tier and stars are set from the same fight.
    this.badge.show(fight, this.box_star);
  }
}

/*
 * Draws the rows of the two reward lists, one kind for the season's tiers and one for the fights
 * of a day. Each class extends its layout and fills it when a table row is assigned to
 * `dataSource`. The daily row also reads the player's progress from the arena's model, so it has
 * to be assigned again when that changes.
 */
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { box, image, label, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import { claimButton, claimStatus } from '../../../ui/widgets/ClaimButton';
import { rewardRow } from '../../../ui/widgets/RewardRow';
import { tierPicture } from '../look';
import type { TbArenaChallenge, TbArenaLevel } from '../tables';

const TEXT_FIGHTS = 3838;

/**
 * The rewards' window derives its width and the height of its lists from this.
 */
export const rewardRowSize = { width: 700, height: 90 } as const;

export const ArenaRewardItemUI = view(
  'ui.modules.Daily.ArenaRewardItemUI',
  box(rewardRowSize, [
    image({ skin: 'Common/row.png', ...rewardRowSize }),
    image({ name: 'img_icon', x: gap.wide, y: 2, width: 86, height: 86 }),
    image({ name: 'lb_name', x: 130, centerY: 0 }),
    rewardRow({ name: 'list_item', x: 400, y: 14, width: 260 }),
  ]),
);

/** What a tier wins when the season ends. */
export class ArenaRewardItem extends ArenaRewardItemUI {
  set dataSource(row: TbArenaLevel | undefined) {
    if (!row) return;
    // The tier's number is part of the picture's name: level 2 gives `Badge02` and `badgeName02`.
    // The zero is fixed, so the names suit levels of one digit.
    this.img_icon.skin = tierPicture(`Badge0${row.level}`);
    // The name is a picture as well, not a text.
    this.lb_name.skin = tierPicture(`badgeName0${row.level}`);
    this.list_item.showItems(row.awardParam);
  }
}

export const ArenaEveryDayRewardItemUI = view(
  'ui.modules.Daily.ArenaEveryDayRewardItemUI',
  box(rewardRowSize, [
    image({ skin: 'Common/row.png', ...rewardRowSize }),
    label({ name: 'des', ...text.value, x: gap.wide, centerY: 0 }),
    rewardRow({ name: 'list_item', x: 270, y: 14, width: 230 }),
    claimButton({ name: 'btn_sweep', right: gap.wide, centerY: 0 }),
  ]),
);

/** What so many fights of a day win. */
export class ArenaEveryDayRewardItem extends ArenaEveryDayRewardItemUI {
  set dataSource(row: TbArenaChallenge | undefined) {
    if (!row) return;
    const { conts } = row;
    const { alreadyNum, alreadyRewardReward } = Global.model.arena;
    // Progress stops at the goal: for 5 fights, 3 fought show (3/5) and 7 show (5/5).
    this.des.text = `${Lang.get(TEXT_FIGHTS, conts)}(${Math.min(alreadyNum, conts)}/${conts})`;
    this.list_item.showItems(row.awardParam);
    this.btn_sweep.show({
      status: claimStatus(alreadyNum >= conts, alreadyRewardReward.includes(conts)),
      // The server is told the same number, which names the reward to claim.
      claim: () => Global.model.arenaProxy.send_2607(conts),
    });
  }
}

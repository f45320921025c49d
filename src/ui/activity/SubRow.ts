/*
 * Shows one reward of a timed event as a list row. Assigning `dataSource` starts it all: the
 * setter asks the subclass's `describe` for the words, then fills labels, rewards and button from
 * those and from the reward's state. What the subclass returns for going elsewhere travels through
 * `claimOf` to the button, along with the status and the claim to run.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../frame/CommonModuleUI';
import { color, gap, text } from '../theme';
import type { Claim } from '../widgets/ClaimButton';
import { claimButton } from '../widgets/ClaimButton';
import { rewardRow } from '../widgets/RewardRow';
import { claimOf, isClaimable, isClaimed, type SubState } from './claims';

const SubRowUI = view(
  'ui.common.ActivitySubRowUI',
  box({ width: pageSize.width, height: 86 }, [
    image({ name: 'img_bg', skin: 'Common/row.png', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ name: 'lb_title', ...text.heading, x: gap.wide, y: 14 }),
    label({ name: 'lb_num', ...text.body, x: gap.wide, y: 50 }),
    rewardRow({ name: 'list_award', right: 176, y: 12, width: 272, align: 'right' }),
    claimButton({ name: 'btn_get', right: gap.edge, y: 19, width: 132, height: 48 }),
  ]),
);

export interface SubText extends Pick<Claim, 'go' | 'goLabel' | 'goSkin'> {
  readonly title: string;
  readonly note?: string;
  /** Makes the note green or red. */
  readonly isReached?: boolean;
}

/** A reward of an event as a row of a list: what it takes, what it gives, and its button. */
export abstract class SubRow extends SubRowUI {
  private _sub: SubState | undefined;

  protected abstract describe(sub: SubState): SubText;

  get dataSource(): SubState | undefined {
    return this._sub;
  }
  set dataSource(sub: SubState | undefined) {
    this._sub = sub;
    // An empty row keeps the texts and button it had; only the stored value is cleared.
    if (!sub) return;
    const { title, note = '', isReached, ...way } = this.describe(sub);
    this.img_bg.skin = isClaimable(sub) ? 'Common/rowLight.png' : 'Common/row.png';
    this.lb_title.text = title;
    this.lb_title.y = note ? 14 : 30;
    this.lb_num.text = note;
    // Three cases: no `isReached` gives the neutral caption colour, while true and false go
    // through `reachedColor`.
    this.lb_num.color = isReached === undefined ? color.caption : reachedColor(isReached);
    this.list_award.showItems(sub.subData.awardItems);
    this.list_award.received = isClaimed(sub);
    this.btn_get.show(claimOf(sub, way));
  }
}

export const reachedColor = (isReached: boolean) => (isReached ? color.enough : color.short);

/** A reward's progress towards the number in `otherparam`, and never beyond it. */
export function progressOf({ rewardCount, subData }: SubState) {
  // Text that doesn't start with a number gives 0, which any count from 0 up reaches. With a
  // target of 50, a count of 70 is returned as 50 and reached.
  const target = parseFloat(subData.otherparam) || 0;
  return { count: Math.min(rewardCount, target), target, isReached: rewardCount >= target };
}

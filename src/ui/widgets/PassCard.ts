import { Global } from '../../core/Global';
import { type Kinds, type Params, readRewards } from '../../core/helpers/goods';
import { box, image, label, view } from '../../kit/display/layout';
import { color, gap, text } from '../theme';
import { claimButton, claimStatus } from './ClaimButton';
import { countDown } from './CountDown';
import { rewardRow } from './RewardRow';

/** A card that is bought for some days, as a `PassCard` shows it. */
export interface Pass {
  /** Its head, 300 × 170, which says its name. */
  readonly banner: string;
  readonly grants: readonly string[];
  /** How long one purchase lasts. */
  readonly days: number;
  /** Server time; 0 for who has never held it. */
  readonly endTime: number;
  /** What it gives once a day, as a table's two columns. */
  readonly daily: readonly [kinds: Kinds, params: Params];
  readonly isClaimed: boolean;
  claim(): void;
  /** The card has run out while it is shown. */
  ended(): void;
}

export const passCardSize = { width: 312, height: 500 } as const;
/** Where its window puts the button that buys it, from the card's corner. */
export const passCardFoot = { x: 66, y: 436, width: 180, height: 52 } as const;

const { width } = passCardSize;
const line = { y: 404, width, align: 'center' } as const;

const PassCardUI = view(
  'ui.common.PassCardUI',
  box(passCardSize, [
    image({ skin: 'Common/panel.png', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ name: 'img_banner', x: 6, y: 6, width: 300, height: 170 }),
    label({ name: 'lb_grants', ...text.body, x: gap.wide, y: 182, leading: 1 }),
    image({ skin: 'Common/row.png', x: gap.item, y: 318, width: width - 2 * gap.item, height: 78 }),
    rewardRow({ name: 'list_daily', x: gap.edge, y: 326, width: 140, align: 'left' }),
    claimButton({ name: 'claim', x: 162, y: 335, width: 138, height: gap.thumb }),
    countDown({ name: 'lb_time', pattern: '剩余 {time}', color: color.enough, ...line }),
    label({ name: 'lb_state', ...text.caption, ...line }),
  ]),
);

/** A privilege, the week card or the month card: what it grants, its daily gift, and the time left. */
export class PassCard extends PassCardUI {
  show(pass: Pass) {
    const { endTime, days, daily, isClaimed } = pass;
    const runs = endTime > Global.serverTime;
    this.img_banner.skin = pass.banner;
    this.lb_grants.text = pass.grants.map((grant) => `◆ ${grant}`).join('\n');
    this.list_daily.show(...daily);
    this.list_daily.received = runs && isClaimed;
    this.claim.show({
      status: claimStatus(runs, runs && isClaimed),
      gains: readRewards(...daily),
      claim: pass.claim,
      goLabel: '每日礼包',
    });
    this.lb_state.text = runs ? '' : `${endTime ? '已过期' : '未开通'} · 每次 ${days} 天`;
    if (runs) this.lb_time.until(endTime, pass.ended);
    else this.lb_time.stop();
  }
}

import { Global } from '../../core/Global';
import type { Load } from '../../core/helpers/room';
import { Lang } from '../../core/Lang';
import { build, control, image } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { fontSize } from '../theme';
import { mainButton } from './controls';
import { BUTTON, setInviting } from './setInviting';

const TEXT_CLAIM = 2010;
const TEXT_RUNNING = 3317;

/** Numbered as the server numbers the rewards of its activities. */
export const ClaimStatus = { RUNNING: 0, CLAIMABLE: 1, CLAIMED: 2 } as const;

/** For features whose server tells the two apart. */
export function claimStatus(isReached: boolean, isClaimed: boolean): number {
  if (isClaimed) return ClaimStatus.CLAIMED;
  return isReached ? ClaimStatus.CLAIMABLE : ClaimStatus.RUNNING;
}

export interface Claim {
  /** One of `ClaimStatus`. */
  readonly status: number;
  /** Asks the server; runs only when the bag has room. */
  readonly claim: () => void;
  /** What has to find room in the bag. */
  readonly gains?: readonly Load[];
  /** Leads to where it is earned. Without it the button is grey while the goal is not reached. */
  readonly go?: () => void;
  /** The caption until it is claimable, in place of "前往" or "进行中". */
  readonly goLabel?: string;
  /** Of the button that leads on, in place of the blue one. */
  readonly goSkin?: string;
}

/** The button of a reward: grey or "前往" while it is being earned, glowing when it can be claimed, then a stamp. */
export class ClaimButton extends Node {
  readonly button = this.addChild(
    build(mainButton({ name: 'btn_claim', singleClick: true, labelSize: fontSize.body })),
  );
  private readonly _stamp = this.addChild(
    build(image({ skin: 'Common/labelReceived.png', centerX: 0, centerY: 0 })),
  );
  private _claim: Claim | undefined;

  constructor() {
    super();
    this.size(BUTTON.width, BUTTON.height);
    this.button.on('click', this, this.pressed);
    this.on('display', this, this.redraw);
    this.redraw();
  }

  get status(): number {
    return this._claim?.status ?? ClaimStatus.RUNNING;
  }

  show(claim: Claim) {
    this._claim = claim;
    this.redraw();
  }

  protected override sizeChanged() {
    this.button.size(this.width, this.height);
    super.sizeChanged();
  }

  private redraw() {
    const { button, status } = this;
    const isClaimable = status === ClaimStatus.CLAIMABLE;
    const leadsOn = !isClaimable && !!this._claim?.go;
    this._stamp.visible = status === ClaimStatus.CLAIMED;
    button.visible = !this._stamp.visible;
    button.disabled = !isClaimable && !leadsOn;
    button.skin = leadsOn ? (this._claim?.goSkin ?? 'Common/btn_blue.png') : 'Common/btn_red.png';
    if (!this._claim) return setInviting(button, false);
    const { goLabel = leadsOn ? '前往' : Lang.get(TEXT_RUNNING) } = this._claim;
    button.label = isClaimable ? Lang.get(TEXT_CLAIM) : goLabel;
    setInviting(button, this.onStage && isClaimable);
  }

  private pressed() {
    if (!this._claim) return;
    const { status, claim, gains = [], go } = this._claim;
    if (status === ClaimStatus.RUNNING) go?.();
    else if (status === ClaimStatus.CLAIMABLE && Global.model.props.checkBagCellNum(gains)) claim();
  }
}

export const claimButton = control<ClaimButton, NodeProps>(ClaimButton);

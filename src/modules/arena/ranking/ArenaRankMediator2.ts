/*
 * Puts the shared ranking into a dialog with a frame and a close button. Requests, events and the
 * filling of the list are inherited from `ArenaRanking`; only the view is made here.
 */
import { box, dialog } from '../../../kit/display/layout';
import { CloseHandle } from '../../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { arenaAtlas } from '../look';
import { ArenaRanking, arenaRanking } from './ArenaRankPage';

const { top, side, bottom } = dialogInset;
const [WIDTH, HEIGHT] = [780, 476];

/**
 * The frame's insets are added around the ranking, which itself keeps 780 by 476.
 */
export const ArenaRankUI = dialog(
  'ui.modules.ArenaRank.ArenaRankUI',
  box({ width: WIDTH + 2 * side, height: top + HEIGHT + bottom }, [
    dialogFrame('Arena/rankTitle.png'),
    arenaRanking(side, top, WIDTH, HEIGHT),
  ]),
);

/** The ranking as a dialog over the arena's page. */
export class ArenaRankMediator2 extends ArenaRanking<InstanceType<typeof ArenaRankUI>> {
  protected override _loadAssets = arenaAtlas();

  override get mdrName() {
    // Differs from the class name, which ends in 2.
    return 'ArenaRankMediator';
  }

  protected override initMdr() {
    this._view = new ArenaRankUI();
    this.mobileScaleShow(this._view);
    new CloseHandle(this, this._view.btn_close);
  }
}

import { Global } from '../../core/Global';
import { timer } from '../../kit/time/Timer';
import { UIModule } from '../../ui/frame/UIModule';
import { rankTabs } from './rankTabs';

/** Milliseconds between the requests for the tabs that are not seen yet. */
const SPREAD = 200;

const page = async () => (await import('./RankMediator')).RankMediator;

/** The ranking window. */
export class PeakRankModule extends UIModule {
  protected override readonly pages = rankTabs.map(() => page);

  protected override pageParams(index: number) {
    return rankTabs[index];
  }

  protected override registerN() {
    rankTabs.forEach(({ kind }, i) =>
      timer.once(i * SPREAD, this, () => Global.model.rankProxy.sendPeakRankInfo(kind)),
    );
  }

  override hide() {
    timer.clearAll(this);
    super.hide();
  }
}

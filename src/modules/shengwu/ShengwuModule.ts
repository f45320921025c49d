/*
 * Frames the relic window with one tab per type, opening on the tab with a red point. Tab 0 passes
 * type 1 to the page, which is loaded when first needed.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';
import { myself } from '../../ui/Wearer';
import type { ShownRelic } from './ShengwuMediator';
import { fragments } from './tables';

const page = async () => (await import('./ShengwuMediator')).ShengwuMediator;

/** One tab for each type of relic. */
export class ShengwuModule extends UIModule {
  protected override readonly pages = fragments.map(() => page);

  protected override get firstPage() {
    return this.redPointIndex;
  }

  protected override pageParams(tab: number): ShownRelic {
    return { type: tab + 1, wearer: myself };
  }

  protected override registerN() {
    this.subscribe(EventEnum.SHENGWU_INFO, () => (Global.model.shengwu.getinfo = 1));
  }

  /** From the first answer on, the server tells each change by itself. */
  protected override opened() {
    const { shengwu, shengwuProxy } = Global.model;
    // While getinfo is 0 the server is asked; its answer raises SHENGWU_INFO, which sets it to 1,
    // so later openings send nothing.
    this.inquire(() => shengwu.getinfo || shengwuProxy.Shengwuinit());
  }
}

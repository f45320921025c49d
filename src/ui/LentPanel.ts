import type { Node } from '../kit/display/Node';
import { AppModule } from './AppModule';
import type { HostedView } from './HostedView';
import { loadCode } from './loadAtlases';
import type { WindowClass } from './UIBase';
import { lentPage } from './windows';

type Panel = HostedView<Node>;

/** Puts a page that another feature lends (`pages` of its door) into a box of one's own page. */
export class LentPanel {
  /** These don't wait, so that a new connection finds the panel's selection to give back. */
  private readonly _known = new Map<string, WindowClass<Panel>>();
  private _shown: Panel | undefined;
  /** Counts the calls, so that one whose code comes late shows nothing. */
  private _call = 0;

  /** By the name of its class. */
  async show(name: string, container: Node) {
    this.hide();
    const call = this._call;
    const type = this._known.get(name) ?? (await fetchPanel(name));
    if (!type) return;
    this._known.set(name, type);
    if (call === this._call) this._shown = AppModule.getInstance().showView(type, [container]);
  }

  hide() {
    this._call++;
    this._shown?.hide();
    this._shown = undefined;
  }
}

async function fetchPanel(name: string): Promise<WindowClass<Panel> | undefined> {
  const load = lentPage(name);
  return load && ((await loadCode(load, `the panel ${name}`)) as WindowClass<Panel> | undefined);
}

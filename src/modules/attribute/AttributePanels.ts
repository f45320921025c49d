import type { Node } from '../../kit/display/Node';
import { AppModule } from '../../ui/AppModule';
import type { HostedView } from '../../ui/HostedView';
import { loadCode } from '../../ui/loadAtlases';
import type { WindowClass } from '../../ui/UIBase';

type Panel = HostedView<Node>;
type PanelLoader = () => Promise<WindowClass<Panel>>;

const ownPanel = async () => (await import('./AttributeModule')).AttributeModule;
const viewedPanel = async () => (await import('./AttributePlayerModule')).AttributePlayerModule;

/** How the pages of other features put the panel of attributes, 333 × 580, into a box of theirs. */
export class AttributePanels {
  /** These don't wait, so that a new connection finds the panel's selection to give back. */
  private readonly _known = new Map<PanelLoader, WindowClass<Panel>>();
  private _shown: Panel | undefined;
  /** Counts the calls, so that one whose code comes late shows nothing. */
  private _call = 0;

  showOwn(container: Node) {
    return this.show(ownPanel, container);
  }

  /** Of the player whose record `viewPlayer` holds. */
  showViewed(container: Node) {
    return this.show(viewedPanel, container);
  }

  hide() {
    this._call++;
    this._shown?.hide();
    this._shown = undefined;
  }

  private async show(load: PanelLoader, container: Node) {
    this.hide();
    const call = this._call;
    const type = this._known.get(load) ?? (await loadCode(load, 'the panel of attributes'));
    if (!type) return;
    this._known.set(load, type);
    if (call === this._call) this._shown = AppModule.getInstance().showView(type, [container]);
  }
}

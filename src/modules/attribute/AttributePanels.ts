import type { Node } from '../../kit/display/Node';
import { AppModule } from '../../ui/AppModule';
import type { HostedView } from '../../ui/HostedView';
import { loadCode } from '../../ui/loadAtlases';
import type { WindowClass } from '../../ui/UIBase';

type Panel = HostedView<Node>;

/** How the pages of other features put the panel of attributes, 333 × 580, into a box of theirs. */
export class AttributePanels {
  private _shown: Panel | undefined;
  /** Counts the calls, so that one whose code comes late shows nothing. */
  private _call = 0;

  showOwn(container: Node) {
    return this.show(async () => (await import('./AttributeModule')).AttributeModule, container);
  }

  /** Of the player whose record `viewPlayer` holds. */
  showViewed(container: Node) {
    return this.show(async () => (await import('./AttributePlayerModule')).AttributePlayerModule, container);
  }

  hide() {
    this._call++;
    this._shown?.hide();
    this._shown = undefined;
  }

  private async show(load: () => Promise<WindowClass<Panel>>, container: Node) {
    this.hide();
    const call = this._call;
    const type = await loadCode(load, 'the panel of attributes');
    if (type && call === this._call) this._shown = AppModule.getInstance().showView(type, [container]);
  }
}

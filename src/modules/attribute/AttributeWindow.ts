/*
 * Shows the player's name and figure on the left and his attribute panel on the right. The window
 * owns that panel and passes its showing and hiding on to it, with `box_ui` as the host. The
 * figure is drawn anew when his avatar changes, while the panel looks after its own updates.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { box, dialog, image, label } from '../../kit/display/layout';
import { CloseHandle } from '../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { figureBox } from '../../ui/widgets/FigureBox';
import { panelSize } from './AttributeMainUI';
import { AttributeModule } from './AttributeModule';

const { top, side } = dialogInset;
/**
 * As high as the panel, so that both halves end level. The figure and the band are centred on its
 * 400: 20 + 360 + 20 and 30 + 340 + 30.
 */
const stage = { x: side, y: top, width: 400, height: panelSize.height };

const AttributeWindowUI = dialog(
  'ui.modules.AttributeDisplay.AttributeWindowUI',
  box({ width: 800, height: 664 }, [
    dialogFrame('Attribute/title.png'),
    image({ skin: 'bigImage/Attribute/stage.png', ...stage }),
    figureBox({ name: 'figure', x: side + 20, y: top + 90, width: 360, height: 470 }),
    image({ skin: 'Common/band.png', x: side + 30, y: top + 24, width: 340, height: 44 }),
    label({
      name: 'lb_player',
      ...text.title,
      x: side,
      y: top + 24,
      width: stage.width,
      height: 44,
      align: 'center',
      valign: 'middle',
    }),
    box({ name: 'box_ui', right: side, y: top, ...panelSize }),
  ]),
);

/** The player's panel of attributes as a window of its own, beside his figure. */
export class AttributeWindow extends UIBase<InstanceType<typeof AttributeWindowUI>> {
  /** Not the shared one: a page below this window may be showing that. */
  private readonly _panel = new AttributeModule();

  protected override initMdr() {
    this._view = new AttributeWindowUI();
    new CloseHandle(this, this._view.btn_close);
  }

  protected override registerN() {
    // Looks up the figure when the event comes, and leaves the name and the panel as they are.
    this.subscribe(EventEnum.UPDATE_MY_AVATAR, () => this._view.figure.showMe());
  }

  protected override opened() {
    const { _view: ui } = this;
    ui.lb_player.text = Global.model.user.playerName;
    ui.figure.showMe();
    // The box is the same at every opening, so the panel sees no change of parent.
    this._panel.show([ui.box_ui]);
  }

  override hide() {
    // The panel is a view of its own with its own page and subscriptions, so it is closed along
    // with the window.
    this._panel.hide();
    super.hide();
  }
}

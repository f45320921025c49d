/*
 * Shows a small panel that names the player of the latest lucky boom notice. `LuckyBoomProxy`
 * stores the notice in `noticeArr` before it sends `LUCKYBOOM_NOTICE`, so the text can be built
 * from the model both on opening and on the event.
 */
import { ColorUtils } from '../../../core/ColorUtils';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { playerText } from '../../../core/helpers/playerText';
import { StringUtils } from '../../../core/helpers/StringUtils';
import { box, embed, image, richText, view } from '../../../kit/display/layout';
import { PropsView } from '../../../ui/cells/PropsView';
import { CloseHandle } from '../../../ui/CloseHandle';
import { closeButton } from '../../../ui/frame/dialogFrame';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { fontSize, gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';

const size = { width: 380, height: 94 } as const;

const OtherSpecialEquipUI = view(
  'ui.modules.LuckyBoom.OtherSpecialEquipUI',
  box(size, [
    image({ skin: 'Common/panel.png', ...size }),
    embed(PropsView, { name: 'box', x: gap.edge, y: gap.edge }),
    richText({ name: 'luckTxt', fontSize: fontSize.small, x: 92, width: 240, centerY: 0 }),
    closeButton('but_close'),
  ]),
);

/** Tells of another player's lucky boom. Nothing opens it; the last one stands in `noticeArr`. */
export class OtherSpecialEquipModule extends UIBase<InstanceType<typeof OtherSpecialEquipUI>> {
  constructor() {
    // On the top layer, unlike the main lucky boom window, which lies on the ordinary one.
    super(layers.layTopContainer);
  }

  protected override initMdr() {
    const ui = (this._view = new OtherSpecialEquipUI());
    this.mobileScaleShow(ui);
    ui.box.hasName = ui.box.showTip = false;
    new CloseHandle(this, ui.but_close);
  }

  protected override registerN() {
    LayoutManager.add(this._view, 2, 1, -150, -120);
    // The handler that fills the panel on opening serves here too: a notice that comes while it is
    // up replaces the text in place.
    this.subscribe(EventEnum.LUCKYBOOM_NOTICE, this.opened);
  }

  protected override opened() {
    const [playerName] = Global.model.luckyBoom.noticeArr;
    // The name goes through `playerText` before it is joined to the markup, since the whole string
    // is set as html.
    const words = StringUtils.color(`${playerText(playerName)}击败了：`, ColorUtils.Color_ff9535);
    this._view.luckTxt.html = `<img src="LuckyBoom/gongxi.png" width="51" height="28"/>${words}`;
  }
}

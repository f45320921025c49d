/*
 * Shows a command as a row and sends it as a chat line. dataSource fills the row, send combines
 * the command with the typed parameters through fillCommand, and the result goes to the chat
 * sender.
 */
import { Global } from '../../core/Global';
import { fillCommand, FIRST_PARAM } from './fillCommand';
import { GmInfoItemUI } from './GmInfoItemUI';
import type { GmCommandBaseVo } from './tables';
import { tell } from './tell';

/** A command with the field for its parameters. */
export class GmCommandInfoRender extends GmInfoItemUI {
  private _row: GmCommandBaseVo | undefined;

  constructor() {
    super();
    this.button.on('click', this, this.send);
  }

  set dataSource(row: GmCommandBaseVo | undefined) {
    // An empty assignment keeps the last row and its texts.
    if (!row) return;
    this._row = row;
    this.lb_Info.text = row.title;
    this.lb_parem.visible =
      this.img_input.visible =
      this.txt_input.visible =
        row.command.includes(FIRST_PARAM);
    // Parameters sent earlier win over the table's default.
    this.txt_input.text = row.dynamicParam || row.param;
  }

  private send() {
    const row = this._row;
    if (!row) return;
    // An emptied field falls back to the default.
    const params = this.txt_input.text || row.param;
    const content = fillCommand(row.command, params);
    if (content === undefined) return tell('参数不匹配');
    // Remembered only once the parameters fit.
    row.dynamicParam = params;
    tell(content);
    Global.model.chatSender.sendChat({ content });
  }
}

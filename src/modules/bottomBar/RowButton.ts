import { IconButton } from '../../ui/main/IconButton';

/** A place in a row of the bottom bar. */
export class RowButton extends IconButton {
  private _exInfo = '';

  constructor() {
    super();
    // The guide knows a click by the name of what is hit.
    this.image.mouseEnabled = true;
  }

  /** The keyword or system that it stands for now; empty while it is not needed. */
  get exInfo() {
    return this._exInfo;
  }
  set exInfo(entry: string) {
    this._exInfo = entry;
    this.visible = !!entry;
    // Places change hands, so the picture is what can be found by name: "btn2", "btn_assist".
    this.image.name = Number(entry) ? `btn${entry}` : `btn_${entry}`;
  }
}

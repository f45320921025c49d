import { i16, i32, str, stored, u8 } from './fieldTypes';
import { record } from './record';

/** A number for the desktop, and after ";" one for phones, which counts where there is one. */
const place = stored<string, number>(
  str,
  (raw) => {
    const [desktop, phone] = raw.split(';');
    return Number(phone || desktop);
  },
  String,
);

/** The `markInfo` of a button that has only just come. Once he has looked it is gone for good, unlike other marks. */
export const NEW_MARK = '2;NewGameMain/markNew.png;44;0;1';

/** A button of the main menu. */
export class TbMainMenu extends record(
  {
    /** Also the system that it opens. */
    id: i16,
    /** 0: in no group; its own id: the head of one; else the head's. */
    groupID: i16,
    posType: place,
    lines: place,
    sort: place,
    /** Kind of button. */
    fType: u8,
    /** 0: never in the menu at the top right. */
    onShow: i32,
    icon: str,
    /** The window or link that it opens. */
    modName: str,
    /** Kind, name, x, y and scale of its mark; empty for none. */
    markInfo: str,
    /** Name, x and y. */
    effect: str,
  },
  {
    markInfoList: (row) => row.markInfo.split(';'),
    effectArr: (row) => row.effect.split(','),
  },
) {
  /** Takes the place of `icon`; set while the game runs. */
  dynamicIcon = '';
  /** The operation activity that stands behind it. */
  data: unknown = undefined;
}

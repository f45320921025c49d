import { i8, names, str, u16 } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** A notice of the server. */
export class TipBaseVo extends record({ id: u16, type: i8, content: str }) {}

/** What the game tells or asks the player. */
export class TipVo extends record({
  id: u16,
  /** 1: a question, 2: a floating line, 3: a notice that scrolls by, 4: a line at the lower left. */
  type: i8,
  /** Rich text. */
  content: str,
  /** The box "don't ask again": 0 none, 1 empty, 2 ticked. */
  defaultTrue: i8,
  /** Buttons: 1 yes, 2 no, 3 both. */
  btnFlag: i8,
  /** Numbers of the pictures on the buttons. */
  yesLabel: str,
  noLabel: str,
  /** The link that yes follows. */
  yesLink: names('link', str),
}) {}

import { i32, i8, names, str } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** A gift pack of skills. */
export class TbPetSkillsGiftBagBase extends record({
  /** Page of its window. */
  id: i32,
  sysKey: str,
  name_url: str,
  icon_url: str,
  describe_url: str,
  buyTitle: str,
  buyIcon: str,
  buyInfo: str,
  /** Packs that belong together. */
  buyGroupInfo: str,
  /** Its button on the main screen; empty for none. */
  sysIcon: str,
  sysSort: i8,
  noticeID: i32,
  noticeSort: i32,
  /** Its `TbPetSkillsGiftBagBuy`. */
  buyID: i32,
  link: names('link', i32),
  power: i32,
}) {}

import { i32, str } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** What a gift pack of skills costs and holds. */
export class TbPetSkillsGiftBagBuy extends record(
  {
    id: i32,
    costType: str,
    costValue: str,
    addValue: str,
    power: i32,
    petId: i32,
  },
  {},
) {}

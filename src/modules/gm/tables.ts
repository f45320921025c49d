import { str } from '../../core/tables/fieldTypes';
import { inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A command of the developers' window. */
export class GmCommandBaseVo extends record({ mainType: str, title: str, command: str, param: str }) {
  /** The parameters that it was last sent with. */
  declare dynamicParam?: string;
}

export const gmTables = {
  gmCommands: inOrder('Gm_1', GmCommandBaseVo),
};

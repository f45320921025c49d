import { CS327_DragonEquipUpSchema, CS328_DragonChangeSchema } from '#proto/item';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

/** None of its requests has a reply: the bag and the worn pieces change. */
export class DragonEquipProxy extends Single {
  DragonUp(pos: number) {
    ClientSocket.send(CS327_DragonEquipUpSchema, { orderBy: 1, pos });
  }

  DragonExchang(itemId: string) {
    ClientSocket.send(CS328_DragonChangeSchema, { itemId });
  }
}

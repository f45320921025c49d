import * as pet from '#proto/pet';
import { Global } from '../../../core/Global';
import { ClientSocket } from '../../../net/ClientSocket';
import { PetProxy as Used } from '../PetProxy';

/** `PetProxy` with the requests that no page sends. */
export class PetProxy extends Used {
  sendPetChangeAvatar(grade: number) {
    ClientSocket.send(pet.CS523_PetChangeAvatarSchema, { step: grade });
  }

  /** Asks for the other mode. */
  sendPetAttackMode() {
    ClientSocket.send(pet.CS532_PetAttackModeSchema, {
      attackMode: Number(!Global.model.pet.curPetVo.attackMode),
    });
  }
}

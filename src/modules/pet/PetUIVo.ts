import { Global } from '../../core/Global';

/** The fighting pet. */
export class PetUIVo {
  /** One of `PetAttackMode`. */
  attackMode = 0;
  /** The step whose look it shows. */
  avtGrade = 0;

  /** Its kind; 0 until a pet has fought. */
  get ID(): number {
    return Global.model.user.userData?.petId ?? 0;
  }
}

/*
 * Adds two requests to the proxy in use. Each is sent by its schema alone, without any fields, and
 * returns nothing to the caller.
 */
import * as family from '#proto/family';
import { ClientSocket } from '../../../net/ClientSocket';
import { FamilyActiveProxy as Used } from '../FamilyActiveProxy';

/** `FamilyActiveProxy` with the requests that no window sends. */
export class FamilyActiveProxy extends Used {
  send893_familyFengmoInfo() {
    ClientSocket.send(family.CS893_FamilyFengMoInfoSchema);
  }

  send901_familyFengMoNextLayer() {
    ClientSocket.send(family.CS901_FamilyFengMoNextLayerSchema);
  }
}

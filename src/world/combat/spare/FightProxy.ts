/*
 * Sends two more requests to the server, one that stops a skill and one that changes the posture.
 * Each hands its schema and plain fields to ClientSocket, and only the stop is logged first.
 */
import type { MessageInitShape } from '@bufbuild/protobuf';
import { CS352_StopUseSkillSchema, CS400_ChangePostureSchema } from '#proto/skill';
import { Trace } from '../../../core/Trace';
import { ClientSocket } from '../../../net/ClientSocket';
import { LOG, FightProxy as Used } from '../cast/FightProxy';

/** `FightProxy` with the requests that no cast sends. */
export class FightProxy extends Used {
  send352(stop: MessageInitShape<typeof CS352_StopUseSkillSchema>) {
    Trace.log(LOG, `>>>352打断技能>>>>>>${JSON.stringify(stop)}`);
    ClientSocket.send(CS352_StopUseSkillSchema, stop);
  }

  send400(posture: number) {
    ClientSocket.send(CS400_ChangePostureSchema, { posture });
  }
}

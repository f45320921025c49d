/*
 * Sends a craft request and, once an answer arrives, tells the client through the `PROP_MIX`
 * event. `init` has to run before the first answer, since it registers the handler.
 */
import { CS2160_SynthesisSchema, SC2160_SynthesisSchema } from '#proto/item';
import { EventEnum } from '../../../core/EventEnum';
import { MessageManager } from '../../../core/MessageManager';
import { Single, single } from '../../../core/single';
import { ClientSocket } from '../../../net/ClientSocket';

export class SynthesisProxy extends Single {
  static get instance(): SynthesisProxy {
    return single(SynthesisProxy);
  }

  init() {
    ClientSocket.listen(SC2160_SynthesisSchema, this, this.SynthesisResult);
  }

  /** `id` is the product's template. */
  Synthesis(id: string, num: number) {
    ClientSocket.send(CS2160_SynthesisSchema, { id, num });
  }

  /** It comes after a refusal, too. */
  private SynthesisResult() {
    // The event carries nothing of the answer, so it alone can't tell success from refusal.
    MessageManager.event(EventEnum.PROP_MIX);
  }
}

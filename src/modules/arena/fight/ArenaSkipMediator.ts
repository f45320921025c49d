/*
 * Puts a button on the HUD layer that asks the server to skip the fight. A click sends the request
 * and changes nothing here: the button stays until ArenaCopy hides it on exit, and the result
 * arrives as a message of its own.
 */
import { CS2609_ArenaSkipFightSchema } from '#proto/arena';
import { box, view } from '../../../kit/display/layout';
import { ClientSocket } from '../../../net/ClientSocket';
import { layers } from '../../../ui/layers';
import { UIBase } from '../../../ui/UIBase';
import { goldButton } from '../../../ui/widgets/controls';

const size = { width: 156, height: 52 } as const;

export const ArenaSkipUI = view(
  'ui.modules.Daily.ArenaSkipUI',
  box({ ...size, top: 10, right: 33 }, [goldButton({ name: 'btn_skip', label: '跳过战斗', ...size })]),
);

/** Has the server decide the fight at once. */
export class ArenaSkipMediator extends UIBase<InstanceType<typeof ArenaSkipUI>> {
  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'ArenaSkipMediator';
  }

  protected override initMdr() {
    this._view = new ArenaSkipUI();
    this._view.btn_skip.on('click', this, () => ClientSocket.send(CS2609_ArenaSkipFightSchema));
  }
}

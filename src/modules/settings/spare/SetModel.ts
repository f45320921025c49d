import { Global } from '../../../core/Global';
import { SetModel as Used } from '../SetModel';

/** `SetModel` with the models for other players who are shown simply. */
export class SetModel extends Used {
  /** Models that stand for the weapons and bodies of other players while those are shown simply. */
  get simplePlayerArms(): string[] {
    return simpleLooks(0);
  }

  get simplePlayerBody(): string[] {
    return simpleLooks(1);
  }
}

function simpleLooks(part: number): string[] {
  return Global.model.user.getGameSetVo('renwujianzhuang')?.value.split(';')[part]?.split('|') ?? [];
}

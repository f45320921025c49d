import type { CommandData } from './CommandManager';
import { FightProxy } from './FightProxy';

/** Tells the server that the player chants, so that others see it. */
export class ActionChantBeginCommand {
  execute({ sId, tp: { x, y }, targets }: CommandData['ACTION_CHANT_BEGIN']) {
    FightProxy.instance.send368({
      skillId: sId,
      point: { x: Math.round(x), y: Math.round(y) },
      receiveId: targets.map(({ key }) => key),
    });
  }
}

/** No message tells of a chant's end: the cast that follows it does. */
export class ActionChantEndCommand {
  execute(_data: CommandData['ACTION_CHANT_END']) {}
}

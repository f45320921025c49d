import type { SC351_UseSkill } from '#proto/skill';
import type { Place } from '../../../core/helpers/tiles';
import { names } from '../../../core/names';
import { Trace } from '../../../core/Trace';
import type { GameEntity } from '../../entity/GameEntity';

export const BattleCommandKeys = names([
  'DEATH',
  'SKILL_RESULT_351',
  'ACTION_CHANT_BEGIN',
  'ACTION_CHANT_END',
  'HORSE_CHANGE_RIDE',
]);

/** What each command is given. */
export interface CommandData {
  DEATH: { readonly targetId: string; readonly sourceId: string };
  SKILL_RESULT_351: SC351_UseSkill;
  ACTION_CHANT_BEGIN: { readonly sId: string; readonly tp: Place; readonly targets: readonly GameEntity[] };
  ACTION_CHANT_END: { readonly sId: string };
  /** Whether the player rides from now on. */
  HORSE_CHANGE_RIDE: boolean;
}

export type Key = keyof CommandData;
type CommandClass<K extends Key> = new () => { execute(data: CommandData[K]): void };

/** The steps of combat that others call by their key. Each call has a command of its own. */
export class CommandManager {
  protected static readonly _commands: { [K in Key]?: CommandClass<K> } = {};

  static register<K extends Key>(key: K, command: CommandClass<K>) {
    const commands: { [P in K]?: CommandClass<P> } = this._commands;
    if (commands[key]) Trace.warn(`重复注册Command:${key}`);
    commands[key] = command;
  }

  static call<K extends Key>(key: K, data: CommandData[K]) {
    const Command = this._commands[key];
    if (Command) new Command().execute(data);
    else Trace.warn(`警告：未找到Command:${key}`);
  }
}

/*
 * Deletes a key from the table of commands that the base class holds.
 */
import { type Key, CommandManager as Used } from '../cast/CommandManager';

/** `CommandManager` that also forgets. */
export class CommandManager extends Used {
  static unregister(key: Key) {
    delete this._commands[key];
  }
}

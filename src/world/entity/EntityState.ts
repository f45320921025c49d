import { names } from '../../core/names';

/** What an entity is doing. */
export const EntityState = names(['NO', 'IDLE', 'MOVE', 'ATTACK', 'DIE', 'JUMP', 'FIND']);
export type EntityState = keyof typeof EntityState;

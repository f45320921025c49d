import type { Read } from '../../core/tables/readLater';
import { turnplateActivityTables } from './tables';

export const tables = turnplateActivityTables;
export const pages = {
  TurnplateActivityMediator: async () =>
    (await import('./TurnplateActivityMediator')).TurnplateActivityMediator,
};

declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}

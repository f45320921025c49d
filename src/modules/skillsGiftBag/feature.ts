/*
 * Offers the gift pack tables and the window's page, imported when asked for, and adds the tables'
 * types to `TabBaseModel`.
 */
import type { Read } from '../../core/tables/readLater';
import { skillsGiftBagTables } from './tables';
export const tables = skillsGiftBagTables;
export const pages = {
  SkillsGiftBagMediator: async () => (await import('./SkillsGiftBagMediator')).SkillsGiftBagMediator,
};

declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}

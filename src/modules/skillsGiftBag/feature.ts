import { skillsGiftBagTables } from './tables';
import type { Read } from '../../core/tables/readLater';
export const tables = skillsGiftBagTables;
export const pages = {
  SkillsGiftBagMediator: async () => (await import('./SkillsGiftBagMediator')).SkillsGiftBagMediator,
};

declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}

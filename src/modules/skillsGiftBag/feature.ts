export const pages = {
  SkillsGiftBagMediator: async () => (await import('./SkillsGiftBagMediator')).SkillsGiftBagMediator,
};

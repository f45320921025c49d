export const pages = {
  TurnplateActivityMediator: async () =>
    (await import('./TurnplateActivityMediator')).TurnplateActivityMediator,
};

/** Kinds of skills (`type` of their row) that combat treats apart. */
export const SkillType = {
  /** An execution: only its caster's own client shows anything of it. */
  CHUJUE_SKILL: 20,
} as const;

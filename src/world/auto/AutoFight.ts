/** What casts share with walks and with the motions of a skill. */
export class AutoFight {
  /** The skill that was asked for again while it ran: its motion flows into the next cast. */
  comboSkill: string | undefined;
}

// What client and realm agree on.
import { PkModeEnum } from '#proto/base';
import { GameEnum } from '../../core/GameEnum';
import { MINUTE } from '../../core/timeUnits';

/** Its windows. */
export const FamilyHelpSend = 'FamilyHelp_send';
export const FamilyHelpThanksReceive = 'FamilyHelp_thanks';

export const HelpJoin = { LEAVE: 0, JOIN: 1 } as const;

/** Milliseconds that a request waits for an asker who has left its map. */
export const PATIENCE = 3 * MINUTE;

export const HelpTip = {
  OWN_REQUEST: 883,
  ASKER_AWAY: 884,
  MATE: 888,
  RULES: 893,
  ASKED: 904,
  ASKED_ALREADY: 905,
  HELPS_ANOTHER: 906,
  // Only the realm says these.
  NO_BOSS: 19_140,
  REQUEST_GONE: 19_141,
  ASKS_HIMSELF: 19_142,
  HELPER_COMES: 19_143,
  SENT_HOME: 19_144,
  ON_HIS_OWN: 19_145,
} as const;

/**
 * What keeps who asks for help or gives it from striking somebody at its boss: none of them strikes another, and in a free
 * fight none strikes the boss without the one who has asked.
 */
export function truceAt(help: {
  readonly mode: PkModeEnum;
  readonly isWithMate: boolean;
  readonly isWithMonster: boolean;
  readonly isAskerThere: boolean;
}) {
  if (help.isWithMate) return HelpTip.MATE;
  const isKeptBack = help.mode === PkModeEnum.NOLIMIT && help.isWithMonster && !help.isAskerThere;
  return isKeptBack ? HelpTip.ASKER_AWAY : undefined;
}

/** The column of a boss in the settings that have one for each kind. */
export const bossKindOf = ({ type }: { type: number }) => (type === GameEnum.BATTLE_RARE_BOSS1 ? 0 : 1);

/** Settings and records of the post station are cut at this sign, which no name may have. */
const SEPARATOR = '#';

export const columnOf = (setting: string, column: number) => setting.split(SEPARATOR)[column] ?? '';

// ---------------------------------------------------------------- what records of the post station hold

export interface HelpPerson {
  readonly id: string;
  readonly lv: number;
  readonly name: string;
  readonly sex: number;
  readonly job: number;
}

const PERSON_FIELDS = 5;

const fieldsOf = ({ id, lv, name, sex, job }: HelpPerson) => [id, lv, name, sex, job];
const personOf = ([id, lv, name = '', sex, job]: readonly string[]): HelpPerson => ({
  id,
  name,
  lv: Number(lv),
  sex: Number(sex),
  job: Number(job),
});

export const writeThanks = (bossId: string, helpers: readonly HelpPerson[]) =>
  [bossId, ...helpers.flatMap(fieldsOf)].join(SEPARATOR);

/** Thanks that are owed. */
export function readThanks(store: string) {
  const fields = store.split(SEPARATOR);
  const helpers: HelpPerson[] = [];
  for (let i = 1; i < fields.length; i += PERSON_FIELDS) helpers.push(personOf(fields.slice(i)));
  return { bossId: fields[0], helpers };
}

export const writeLetter = (sender: HelpPerson, textId: number) =>
  [...fieldsOf(sender), textId].join(SEPARATOR);

/** Thanks that have come. */
export function readLetter(store: string) {
  const fields = store.split(SEPARATOR);
  return { sender: personOf(fields), textId: Number(fields[PERSON_FIELDS]) };
}

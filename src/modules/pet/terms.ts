// Rules of pets, elves and goddess that client and realm must agree on.

/** Windows that no other feature opens. */
export const RED_PACKET_DROP = 'RedPacketDrop_popup';
export const PET = 'Pet';

/** The skill of the elves that runs out. */
export const SKILLID_ELVES_DROP = '400004';

/** The system of the pets. */
export const ID_PET = 230;

/** What has changed, as `PET_UPDATE` and `PET_NV_SHEN_UPDATE` tell it; a page redraws its stars by it. */
export const UpdateKind = { OTHER: 0, INFO: 1, LEVEL_UP: 2, AVATAR: 3 } as const;

/** Ids of the goddess's skill rows, by what their `effect` adds. */
export const GoddessSkill = { SUMMON_RATE: 1, SUMMON_COUNT: 2 } as const;

export const petLinks = { raisePet: 49, raiseGoddess: 23_100, ownElves: 202, trialOver: 504 } as const;

/** The setting "petGrade", which switches on the elves' levelling: "code;code,value;value". */
export function readPetGrade(text: string): [codes: string, values: string] {
  const [codes, values = ''] = text.split(',');
  return [codes, values];
}

export const TIP_NO_ELVES = 23_101;

/** A slot of a set of the goddess, as the server tells it. */
export const isFilled = (itemId: string | undefined) => !!itemId && itemId !== '0';
/** Of a skill that is still locked. */
export const TEXT_CONDITION_UNMET = 3808;

/** The window that tells of an elf's trial. */
export const PET_INVALID = 'PetInvalid_popup';

/** The pet that brings a freeze level of its own, and how much. */
export const FROST_PET = { petId: 2, level: 1000 } as const;

/** Its window. */
export const TARGET_SYSTEM = 'TargetSystem_popup';

/** The system of the targets. */
export const ID_TARGET_SYSTEM = 175;

/** Seconds until he looks there. */
const TO_NOTICE = 3;
/** Characters. */
const READ_IN_A_SECOND = 4;

export const secondsToRead = ({ length }: string) => TO_NOTICE + Math.ceil(length / READ_IN_A_SECOND);

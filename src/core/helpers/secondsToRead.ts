const LEAST = 5;
/** Characters. */
const READ_IN_A_SECOND = 5;

export const secondsToRead = ({ length }: string) => Math.max(LEAST, Math.ceil(length / READ_IN_A_SECOND));

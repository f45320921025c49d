/** Its window. */
export const NEW_ACTIVITY = 'NewActivity_open';

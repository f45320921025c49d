/** Lit by the server while a mail is unread or holds something. */
export const MAIL_DOT = 'Email_New';

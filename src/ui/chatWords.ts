export interface ChatWord {
  /** With what follows the word's "#", "_" or space. */
  run(param: string): void;
  /** The server gets the text too. */
  isSent?: boolean;
}

declare module '../core/contributions' {
  interface Contributions {
    /** Words by which a chat line is for the client itself. Each begins with "@". */
    chatWords: Record<`@${string}`, ChatWord>;
  }
}

const notes = Object.keys(import.meta.glob('./*/*.txt'));

/** What has nothing to tell needs no note, but must not fall silent. */
export const isNoted = (file: string) => notes.includes(`./${file}`);

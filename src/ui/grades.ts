declare module '../core/contributions' {
  interface Contributions {
    /** Of a system whose steps are rows of a table: the grade that players know, from the id of a step's row. */
    grades: Record<string, (stepId: number) => number | undefined>;
    /** What a system calls its grades. */
    gradeNames: Record<string, (grade: number) => string | undefined>;
  }
}

export {};

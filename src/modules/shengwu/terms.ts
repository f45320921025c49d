/** Its window. */
export const Shengwu = 'Shengwu';

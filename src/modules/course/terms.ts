/** Its window. */
export const COURSE = 'CourseTask';

/** The system of the careers. */
export const ID_COURSE = 173;

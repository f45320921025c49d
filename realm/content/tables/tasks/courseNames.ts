/** By number, from 1. Who has finished a course wears its name over his head. */
export const courseNames = ['初出茅庐', '崭露头角', '小有名气', '威震一方', '名动江湖', '一代宗师'];

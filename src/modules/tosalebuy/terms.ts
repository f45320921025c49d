/** The system that suggests a sale. */
export const ID_TO_SALE_BUY = 49;

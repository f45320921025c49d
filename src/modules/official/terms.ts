/** The system of the red packets. */
export const ID_HONGBAO = 265;

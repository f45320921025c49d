import { names } from '../../core/names';
/** Its window. */
export const TO_SALE_BUY = 'ToSaleBuy_tip';

/** The system that suggests a sale. */
export const ID_TO_SALE_BUY = 49;

/** The settings of the suggestion. */
export const SaleSetting = names(['salePhase', 'recommendLimiting', 'saleCD', 'toSaleCloseCD']);

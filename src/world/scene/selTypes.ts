// Why somebody is selected; 0 for any other reason.

export const SEL_TYPE_CLICK = 1;

// How the platform calls its services.
export const TEXT_NK = 'Nookery';
export const TEXT_INVOICE_HELPER = '发票开具助手';

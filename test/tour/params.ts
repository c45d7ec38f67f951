/** What a screen is usually opened with; without it a screen is opened with nothing, which it must survive too. */
export const usualParams: Record<string, Record<string, unknown>> = {};

/** What the camera screens take photos for. */
export const CameraPageType = {
  UNKNOWN: 'unknown',
  /** Shipping labels of orders that were imported. */
  IMPORT_ORDER: 'import_order',
  /** An order, to fill the form from. */
  AI_ORDER: 'ai_order',
} as const;
export type CameraPageType = (typeof CameraPageType)[keyof typeof CameraPageType];

/**
 * Types just create and the grid of modules that it returns.
 */
declare module 'qrcode' {
  interface Code {
    modules: {size: number; get(row: number, column: number): number};
  }
  const QRCode: {create(text: string, options?: {errorCorrectionLevel?: 'L' | 'M' | 'Q' | 'H'}): Code};
  export default QRCode;
}

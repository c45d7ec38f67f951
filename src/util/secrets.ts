import {isPlainObject} from './lists';

const NAMES =
  'token|hc_token|hy_token|password|pay_password|pay_pass|transaction|user_pwd|confirm_pwd|sub_password|api_key|bd_client_secret|app_dev_pwd|UserSig|myIMsign|im_sign|' +
  'member_pass|idcard|idcard_base64|face|face_base64|faceBase64|yyzz_image_base64|' +
  'captcha|mobile_captcha|old_captcha|sms_code|code_auth';
const MASK = '***';

const isSecret = new RegExp(`^(?:${NAMES})$`, 'i');
// In plain text the name of a secret stands as a word of its own or after an encoded sign, as in "%26token%3D".
const NAME = `(?:(?<![A-Za-z0-9_])|(?<=%(?:25)*[0-9A-F]{2}))(${NAMES})`;
const quoted = new RegExp(`${NAME}(\\\\*["'])?(\\s*[:=]\\s*)(\\\\*["'])[^]*?(?:(?<!\\\\)\\4|$)`, 'gi');
const bare = new RegExp(`${NAME}(\\\\*["'])?(\\s*[:=]\\s*|%(?:25)*3D)[^&\\s"\\\\]+`, 'gi');
// JSON encoded for a query, which is how a web chat gets its login.
const encoded = new RegExp(`${NAME}(%(?:25)*22%(?:25)*3A%(?:25)*22).+?(?=(?<!%(?:25)*5C)%(?:25)*22|$)`, 'gi');

function maskText(text: string, above: object[]): string {
  if (/^\s*[[{]/.test(text)) {
    try {
      return JSON.stringify(maskValue(JSON.parse(text), above));
    } catch {
      // Not JSON after all, or cut short: read as running text.
    }
  }
  return text
    .replace(encoded, `$1$2${MASK}`)
    .replace(quoted, (_, name, end = '', sign, quote) => `${name}${end}${sign}${quote}${MASK}${quote}`)
    .replace(bare, (_, name, end = '', sign) => `${name}${end}${sign}${MASK}`);
}

function maskValue(value: unknown, above: object[]): unknown {
  if (typeof value === 'string') return maskText(value, above);
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  if (value instanceof Error) return maskText(value.stack || String(value), above);
  if (above.includes(value)) return '[...]';
  const path = [...above, value];
  if (Array.isArray(value)) return value.map(entry => maskValue(entry, path));
  return Object.fromEntries(
    Object.entries(value).map(([name, entry]) => [
      name,
      // An empty secret is not masked, so that the log shows a missing login.
      isSecret.test(name) && entry ? MASK : maskValue(entry, path),
    ]),
  );
}

/** A copy for logs without passwords and tokens, also in JSON text and queries within it. */
export const maskSecrets = (value: unknown) => maskValue(value, []);

/** Masks secrets in all that the app logs from now on, also in release builds: addresses and errors may hold logins. */
export function maskLogs(): void {
  for (const level of ['log', 'info', 'warn', 'error'] as const) {
    const write = console[level].bind(console);
    const masked = (word: unknown) =>
      typeof word === 'object' && !(word instanceof Error) && !isPlainObject(word) ? word : maskSecrets(word);
    console[level] = (...words) => write(...words.map(masked));
  }
}

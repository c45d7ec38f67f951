export interface PlatformRecords {
  /** Unix seconds of the world's first start; seeded times are relative to it. */
  start: number;
  /** The last id given out. */
  last_id: number;
  sms_codes: Record<string, string>;
  /** Uploaded pictures and files as data addresses, by file name. */
  uploads: Record<string, string>;
  /** Fields that a developer or a test lays over the app's configuration, such as `launch_adv`. */
  configuration: Record<string, unknown>;
  /** The same for the homes' adverts, such as `banner_adv` or `windowAdv`. */
  home: Record<string, unknown>;
}

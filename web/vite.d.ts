interface ImportMeta {
  /** The files that match, each read when its function is called. */
  glob<T>(pattern: string): Record<string, () => Promise<T>>;
}

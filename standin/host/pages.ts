/** Opens one of the app's own screens, as the phone's host does. Loaded when needed: the host stands before the app. */
export async function openPage(name: string, params: Record<string, unknown> = {}): Promise<void> {
  const {PushToPage} = await import('../../src/navigation');
  PushToPage(name as never, params as never);
}

/** What the app itself opens above every screen. */
export const RootModals = () => null;

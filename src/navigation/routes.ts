/** Every screen with its parameters: the tables of all areas fill it in. */
// biome-ignore lint/suspicious/noEmptyInterface: only an interface can be filled in elsewhere
export interface Routes {}
export type RouteName = keyof Routes;
export type RouteParamsOf<N extends RouteName> = Routes[N];

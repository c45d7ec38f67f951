/** Where searches look while the phone has not told its place: the middle of the platform's home city. */
export const homePosition = {x_axis: '120.155070', y_axis: '30.274085'};

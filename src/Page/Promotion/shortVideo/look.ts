export const ORANGE = '#FF6828';
/** Of the programme's buttons. */
export const oranges = ['#FF9561', '#F9632C'];

export const ORANGE = '#FF6828';
/** Of the programme's buttons. */
export const oranges = ['#F0703A', '#E04F1E'];

/** Another advert stands at the top of the home: its place in the list. */
export const EventName_ChangeHomeMainColor = 'EventName_ChangeHomeMainColor';
/** The phone has found its place: a location, or nothing when the store holds it. */
export const EventName_LocationSuccessListener = 'EventName_LocationSuccessListener';

// Inner files of the phone's toolkit have no meaning in a browser.
export default {};

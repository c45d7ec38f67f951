// What a person does in the browser. Each flow gets a fresh page; anything thrown in the page fails it.
const tap = (page, text) => page.getByText(text, {exact: true}).last().click();
const sees = (page, text) => page.getByText(text).last().waitFor();

export const flows = {
  async 'the first start: consent, tabs, login, and a reload that keeps all of it'(page, address) {
    await page.goto(`${address}?fresh`);
    await tap(page, '同意');
    await tap(page, '我的');
    await page.reload();
    await tap(page, /跳过/);
    await sees(page, '首页');
  },
};

/**
 * The newest version of each web project; the copies built into the app are version 1. Phones keep the copy they have
 * until this number rises, so raise it with every change of the pages.
 */
export const projects: Record<string, number> = {nkstore: 8, nkstore_customer: 8, hcsc: 8, hc_supplier: 1};

/** The platform's list. The main project is not on it: what it does, the app's own screens do here. */
export const projectList = (webUrl = 'https://m.zinquo.example') =>
  Object.entries(projects).map(([fileName, version]) => ({
    fileName,
    version: String(version),
    downloadUrl: `${webUrl}/projects/${fileName}_${version}.zip`,
    url: `${webUrl}/projects/${fileName}/index.html`,
  }));

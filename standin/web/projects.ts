/** The newest version of each web project; the copies built into the app are version 1. */
export const projects: Record<string, number> = {nkstore: 2, nkstore_customer: 2, hcsc: 2, hc_supplier: 1};

/** The platform's list. The main project is not on it: what it does, the app's own screens do here. */
export const projectList = (webUrl = 'https://m.zinquo.example') =>
  Object.entries(projects).map(([fileName, version]) => ({
    fileName,
    version: String(version),
    downloadUrl: `${webUrl}/projects/${fileName}_${version}.zip`,
    url: `${webUrl}/projects/${fileName}/index.html`,
  }));

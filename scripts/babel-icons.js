/**
 * Splits a named import from the icon library into one default import for each icon's file. The
 * folder is listed once, as the plugin loads, into a map of simplified names; the visitor looks
 * the imported names up there.
 */
const fs = require('node:fs');
const path = require('node:path');

const SET = 'lucide-react-native';
/**
 * Both sides of the lookup pass through this, so `ArrowLeft` and `arrow-left` meet as `arrowleft`.
 */
const plain = name => name.replace(/[-_]/g, '').toLowerCase();
const files = new Map(
  fs
    .readdirSync(path.join(path.dirname(require.resolve(SET)), 'icons'))
    .filter(file => file.endsWith('.js') && file !== 'index.js')
    .map(file => [plain(file.slice(0, -3)), file.slice(0, -3)]),
);

/** Takes each icon from its own file: neither the phone's bundle nor a test loads the other thousand. */
module.exports = ({types: t}) => ({
  visitor: {
    ImportDeclaration(declaration) {
      const {source, specifiers, importKind} = declaration.node;
      if (source.value !== SET || importKind === 'type') return;
      const own = [];
      const rest = [];
      for (const specifier of specifiers) {
        const file =
          t.isImportSpecifier(specifier) &&
          specifier.importKind !== 'type' &&
          files.get(plain(specifier.imported.name));
        if (file)
          own.push(
            t.importDeclaration([t.importDefaultSpecifier(specifier.local)], t.stringLiteral(`${SET}/icons/${file}`)),
          );
        else rest.push(specifier);
      }
      // A name without a file stays in an import from the package; that one finds nothing to split
      // when visited again.
      if (own.length) declaration.replaceWithMultiple(rest.length ? [...own, t.importDeclaration(rest, source)] : own);
    },
  },
});

/**
 * Reads the TypeScript sources in `src/host` without running them and gives, for each host module,
 * the parameter kinds of its operations. All files are parsed and their types collected before any
 * is resolved, because a type can refer to one declared in another file.
 */
const {readdirSync, readFileSync} = require('node:fs');
const {join} = require('node:path');
const {parseSync} = require('@babel/core');

const folder = join(__dirname, '../../src/host');
const kinds = {
  TSStringKeyword: 'string',
  TSNumberKeyword: 'number',
  TSBooleanKeyword: 'boolean',
  TSFunctionType: 'function',
  TSArrayType: 'list',
  TSTypeOperator: 'list',
  TSUnknownKeyword: 'any',
};

/**
 * What the operations of the phone take, as the types in `src/host` say: `{ZinquoFiles: {size: ['string', 'promise']}}`.
 * What may be left out has a "?". Types are gone when the app runs, so tests and builds read them before.
 */
module.exports = function signatures() {
  // Keyed by the bare name across all files, so of two types with the same name the one read later
  // stays.
  const types = {};
  const modules = [];
  for (const file of readdirSync(folder).filter(name => /^\w+\.ts$/.test(name))) {
    const code = readFileSync(join(folder, file), 'utf8');
    modules.push(...code.matchAll(/moduleOf<(\w+)>\('(\w+)'\)/g));
    const {program} = parseSync(code, {configFile: false, babelrc: false, parserOpts: {plugins: ['typescript']}});
    for (const {declaration, ...statement} of program.body) {
      // An exported type sits in the `declaration` of its export statement; one that is not
      // exported is the statement itself.
      const type = declaration ?? statement;
      if (/^TS(Interface|TypeAlias)Declaration$/.test(type.type)) types[type.id.name] = type;
    }
  }
  // Members of a union are reduced to their kinds first: 'a' | 'b' folds into 'string', while
  // string | number leaves two kinds and becomes 'any'.
  const kindOf = type => {
    if (type.type === 'TSLiteralType') return typeof type.literal.value;
    if (type.type === 'TSUnionType') {
      const [kind, ...others] = new Set(type.types.map(kindOf));
      return others.length ? 'any' : kind;
    }
    // An alias is followed to the type it stands for. An interface has no `typeAnnotation` of its
    // own and ends as 'object'.
    const named = types[type.typeName?.name]?.typeAnnotation;
    return named ? kindOf(named) : (kinds[type.type] ?? 'object');
  };
  // Inherited operations are merged first, so an interface's own operation replaces one of the
  // same name from its base.
  const operationsOf = ({extends: base = [], body}) =>
    Object.assign(
      {},
      ...base.map(({expression}) => operationsOf(types[expression.name])),
      ...body.body.map(({key, parameters, typeAnnotation: {typeAnnotation: answer}}) => ({
        [key.name]: [
          ...parameters.map(
            ({optional, typeAnnotation}) => kindOf(typeAnnotation.typeAnnotation) + (optional ? '?' : ''),
          ),
          ...(answer.typeName?.name === 'Promise' ? ['promise'] : []),
        ],
      })),
    );
  return Object.fromEntries(modules.map(([, type, name]) => [name, operationsOf(types[type])]));
};

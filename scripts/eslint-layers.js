const fs = require('node:fs');
const path = require('node:path');

/** From the ground up: a file imports from its own layer and from those before it. */
const LAYERS = ['platform', 'core', 'ui', 'modules', 'container', 'queries', 'features', 'routes'];

/** Which features each feature imports, read once for all files. */
let featureImports;

function readFeatureImports(root) {
  const imports = {};
  for (const file of fs.readdirSync(root, { recursive: true })) {
    if (!/\.tsx?$/.test(file) || file.includes('.test.')) continue;
    const [feature] = file.split(path.sep);
    const text = fs.readFileSync(path.join(root, file), 'utf8');
    const targets = Array.from(text.matchAll(/'#\/features\/([^/']+)/g), ([, target]) => target);
    imports[feature] = new Set([...(imports[feature] ?? []), ...targets]);
  }
  return imports;
}

/** The way by which one feature imports the other, if there is one. */
function findWay(from, to, passed = new Set()) {
  if (from === to) return [to];
  passed.add(from);
  for (const next of featureImports[from] ?? []) {
    const way = passed.has(next) ? undefined : findWay(next, to, passed);
    if (way) return [from, ...way];
  }
}

/** @type {import('eslint').Rule.RuleModule} */
module.exports = {
  meta: {
    type: 'problem',
    schema: [],
    messages: {
      upwards: '{{from}}/ stands below {{to}}/ and cannot import from it.',
      inside: 'Import what {{module}} offers in its index.ts, not its inside.',
      shell: 'The shell holds the features together: none of them imports it.',
      circle: 'Features import each other in a circle: {{way}}.',
      parent: "Write imports from other folders as '#/...'.",
    },
  },
  create(context) {
    const [root, from, folder] = path.relative(context.cwd, context.filename).split(path.sep);
    if (root !== 'src' || from === 'testing') return {};

    const isTest = context.filename.includes('.test.');
    const check = (node) => {
      const source = node.source?.value;
      if (typeof source !== 'string') return;
      if (source.startsWith('..')) context.report({ node, messageId: 'parent' });
      if (!source.startsWith('#/')) return;
      const [to, target, ...inside] = source.slice(2).split('/');
      if (LAYERS.indexOf(to) > LAYERS.indexOf(from)) {
        context.report({ node, messageId: 'upwards', data: { from, to } });
      }
      if (to === 'modules' && inside.length > 0 && !(from === 'modules' && folder === target)) {
        context.report({ node, messageId: 'inside', data: { module: `modules/${target}` } });
      }
      if (to !== 'features' || from !== 'features' || target === folder || isTest) return;
      if (target === 'shell') return context.report({ node, messageId: 'shell' });
      featureImports ??= readFeatureImports(path.join(context.cwd, 'src/features'));
      const way = findWay(target, folder);
      if (way) context.report({ node, messageId: 'circle', data: { way: [folder, ...way].join(' → ') } });
    };
    return { ImportDeclaration: check, ExportNamedDeclaration: check, ExportAllDeclaration: check };
  },
};

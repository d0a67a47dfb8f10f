const path = require('node:path');

/** From the ground up: a file imports from its own layer and from those before it. */
const LAYERS = ['platform', 'core', 'ui', 'modules', 'container', 'features', 'routes'];

/** @type {import('eslint').Rule.RuleModule} */
module.exports = {
  meta: {
    type: 'problem',
    schema: [],
    messages: {
      upwards: '{{from}}/ stands below {{to}}/ and cannot import from it.',
      inside: 'Import what {{module}} offers in its index.ts, not its inside.',
      parent: "Write imports from other folders as '#/...'.",
    },
  },
  create(context) {
    const [root, from, module] = path.relative(context.cwd, context.filename).split(path.sep);
    if (root !== 'src' || from === 'testing') return {};

    const check = (node) => {
      const source = node.source?.value;
      if (typeof source !== 'string') return;
      if (source.startsWith('..')) context.report({ node, messageId: 'parent' });
      if (!source.startsWith('#/')) return;
      const [to, target, ...inside] = source.slice(2).split('/');
      if (LAYERS.indexOf(to) > LAYERS.indexOf(from)) {
        context.report({ node, messageId: 'upwards', data: { from, to } });
      }
      if (to === 'modules' && inside.length > 0 && !(from === 'modules' && module === target)) {
        context.report({ node, messageId: 'inside', data: { module: `modules/${target}` } });
      }
    };
    return { ImportDeclaration: check, ExportNamedDeclaration: check, ExportAllDeclaration: check };
  },
};

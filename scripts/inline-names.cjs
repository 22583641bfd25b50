/**
 * Babel plugin: the crash reporter imports a few names from a table of a thousand, which Metro would bundle whole. Each
 * import is replaced by its value.
 */
const TABLE = '@sentry/conventions/attributes';

module.exports = ({ types }) => ({
  visitor: {
    ImportDeclaration(path) {
      if (path.node.source.value !== TABLE) return;
      const table = require(TABLE);
      const names = path.node.specifiers.map(({ imported, local }) => {
        path.scope.removeBinding(local.name);
        return types.variableDeclarator(local, types.valueToNode(table[imported.name]));
      });
      const [declaration] = path.replaceWith(types.variableDeclaration('const', names));
      path.scope.registerDeclaration(declaration);
    },
  },
});

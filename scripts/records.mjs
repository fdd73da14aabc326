// Finds records that are copied by spreading, `Object.assign`, `fill` or `set`. Such a copy would lack all
// members, because they stand on the record's class. The members have to be named instead.
import { readFileSync } from 'node:fs';
import { isCallExpression, isSpreadAssignment } from 'typescript/ast/is';
import { API, SymbolFlags } from 'typescript/sync';
import { root } from './lib/install.mjs';

/** The values whose members this piece of code copies. */
function copied(node) {
  if (isSpreadAssignment(node)) return [node.expression];
  const copies = isCallExpression(node) && /^(Object\.assign|fill|set)$/.test(node.expression.getText());
  return copies ? node.arguments.slice(1) : [];
}

const below = (node) => {
  const found = copied(node);
  node.forEachChild((child) => void found.push(...below(child)));
  return found;
};

const api = new API({ cwd: root });
const { program, checker } = api.createSnapshot({ openProjects: [`${root}tsconfig.json`] }).getProjects()[0];
/** Whether the type is a record. Values for a record, `Partial<CMD_X>`, are plain data. */
const isRecord = (type) => {
  const table = checker.getPropertyOfType(type, 'fieldType');
  return table && !(table.flags & SymbolFlags.Optional);
};
for (const file of program.getRootFileNames()) {
  if (!/\.\.\.|Object\.assign|\b(fill|set)\(/.test(readFileSync(file, 'utf8'))) continue;
  const values = below(program.getSourceFile(file));
  const types = values.length ? checker.getTypeAtLocation(values) : [];
  for (const [n, type] of types.entries()) {
    if (!isRecord(type)) continue;
    console.error(`${file.slice(root.length)}: a copy of ${values[n].getText()} lacks its members`);
    process.exitCode = 1;
  }
}
api.close();

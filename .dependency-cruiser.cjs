// Lowest layer first: a file may import from its own row and from the rows before it.
const layers = [
  ['types', 'constants'],
  ['Assets'],
  ['platform'],
  ['chainkit'],
  ['utils'],
  ['i18n'],
  ['security'],
  ['store'],
  ['chain'],
  ['design'],
  ['transactions'],
  ['dapps', 'ledger'],
  ['components'],
  ['screens'],
  ['navigation', 'app'],
]
/**
 * Gives the pattern for paths in any of the named folders: row(['dapps', 'ledger']) is
 * ^src/(dapps|ledger)/. The slash at the end keeps 'chain' from matching src/chainkit.
 */
const row = names => `^src/(${names.join('|')})/`

// The layer rules are made from the rows above: each row but the last may not import from any row
// after it, so i = 0 bars types and constants from Assets up to app. The last row has nothing
// after it and gets no rule. A new folder under src needs a place in the rows, or no layer rule
// covers it. In screens-apart, $1 is the folder that the from pattern captured.
module.exports = {
  forbidden: [
    { name: 'no-circular', severity: 'error', from: {}, to: { circular: true } },
    ...layers.slice(0, -1).map((names, i) => ({
      name: `layer-${names.join('-')}`,
      severity: 'error',
      from: { path: row(names) },
      to: { path: row(layers.slice(i + 1).flat()) },
    })),
    {
      name: 'assets-import-nothing',
      severity: 'error',
      from: { path: '^src/Assets/' },
      to: { path: '^src/(?!Assets/)' },
    },
    {
      name: 'screens-apart',
      comment: 'Features meet through routes, not through imports of each other.',
      severity: 'error',
      from: { path: '^src/screens/([^/]+)/' },
      to: { path: '^src/screens/', pathNot: '^src/screens/$1/' },
    },
    {
      name: 'app-not-localnet',
      comment: 'Tests may start the local network in their own process.',
      severity: 'error',
      from: { path: '^src/', pathNot: '\\.test\\.' },
      to: { path: '^(localnet|e2e|bench|scripts)/' },
    },
    { name: 'not-to-test', severity: 'error', from: { pathNot: '\\.test\\.' }, to: { path: '\\.test\\.' } },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: { extensions: ['.ts', '.tsx', '.web.ts', '.web.tsx', '.js', '.json'] },
  },
}

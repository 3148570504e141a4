/** One shape of a drawing on the 24 by 24 grid. `solid` shapes are filled as well as stroked. */
export type Shape = readonly [tag: string, attributes: Readonly<Record<string, string>>, solid?: 'solid']

/** The name of a glyph in the open icon set, or a drawing of our own in the same style. */
export type GlyphSource = string | readonly Shape[]

/**
 * Icons whose name here is also their name in the set. Splitting at any run of whitespace lets the
 * list wrap over lines, but a space at its very start or end would add an empty name.
 */
const sameName = `alert-circle alert-triangle arrow-down arrow-left arrow-left-right arrow-right arrow-up
  arrow-up-down bell bell-ring blocks bluetooth-connected check check-check check-circle check-circle-2
  chevron-down chevron-left chevron-right chevron-up chevrons-up-down circle cloud coins copy credit-card delete
  dollar-sign download edit-2 euro external-link eye eye-off file-spreadsheet fingerprint gift globe
  grip-horizontal grip-vertical help-circle history home image info key landmark laptop layout-grid leaf link
  list-end lock menu message-square minus-circle more-horizontal more-vertical pencil plus plus-circle qr-code
  refresh-cw scan-face search send settings settings-2 share-2 shield-alert shield-check sort-desc star timer
  trash trash-2 unlock upload user-plus users vote wallet x x-circle`.split(/\s+/)

/**
 * Covers outlines that are only stroked; a filled path has to be written out with `solid`, as in
 * `star-on`.
 */
const path = (d: string): Shape => ['path', { d }]

/**
 * The key becomes the glyph's public name, and the value says where its shape comes from: `retry:
 * 'rotate-cw'` yields `icon-retry` drawn from the set's `rotate-cw`. The spread comes first, so an
 * entry below replaces a listed name with the same key. Renaming a key changes the `IconName` type
 * and can move the code points of other glyphs, whereas changing a value alters the drawing alone.
 * Run the icon font script after an edit, since the font and the glyph map are generated from this
 * table.
 */
export const glyphSources: Readonly<Record<string, GlyphSource>> = {
  ...Object.fromEntries(sameName.map(name => [name, name])),
  apps: [
    ['rect', { x: '3', y: '3', width: '7', height: '7', rx: '1.5' }],
    ['rect', { x: '3', y: '14', width: '7', height: '7', rx: '1.5' }],
    ['rect', { x: '14', y: '14', width: '7', height: '7', rx: '1.5' }],
    path('M17.5 3v7'),
    path('M14 6.5h7'),
  ],
  'arrow-link': 'arrow-up-right',
  block: [
    path('m12 2.5 8.25 4.75v9.5L12 21.5l-8.25-4.75v-9.5z'),
    path('M3.75 7.25 12 12l8.25-4.75'),
    path('M12 12v9.5'),
  ],
  convert: 'repeat',
  disconnect: 'unplug',
  editBox: 'square-pen',
  ethereum: [
    path('m12 2 6.5 10.25L12 16l-6.5-3.75z'),
    path('M5.5 12.25 12 9.5l6.5 2.75'),
    path('m6.5 16.25 5.5 5.75 5.5-5.75'),
  ],
  explorer: 'compass',
  'google-drive': [
    path('M8.75 3h6.5L22 14.75 18.75 20.5H5.25L2 14.75z'),
    path('M8.75 3 15.5 14.75H22'),
    path('M15.25 3 5.25 20.5'),
    path('M8.5 14.75h7'),
  ],
  mobile: 'smartphone',
  pincode: 'rectangle-ellipsis',
  'radio-default': [['circle', { cx: '12', cy: '12', r: '9' }]],
  'radio-selected': [
    ['circle', { cx: '12', cy: '12', r: '9' }],
    ['circle', { cx: '12', cy: '12', r: '4' }, 'solid'],
  ],
  retry: 'rotate-cw',
  'star-on': [
    [
      'path',
      {
        d: 'M11.525 2.295a.53.53 0 0 1 .95 0l2.31 4.679a2.123 2.123 0 0 0 1.595 1.16l5.166.756a.53.53 0 0 1 .294.904l-3.736 3.638a2.123 2.123 0 0 0-.611 1.878l.882 5.14a.53.53 0 0 1-.771.56l-4.618-2.428a2.122 2.122 0 0 0-1.973 0L6.396 21.01a.53.53 0 0 1-.77-.56l.881-5.139a2.122 2.122 0 0 0-.611-1.879L2.16 9.795a.53.53 0 0 1 .294-.906l5.165-.755a2.122 2.122 0 0 0 1.597-1.16z',
      },
      'solid',
    ],
  ],
  thunder: 'zap',
  transaction: [
    ['circle', { cx: '12', cy: '12', r: '10' }],
    path('M7.5 10h8.5l-2.5-2.5'),
    path('M16.5 14H8l2.5 2.5'),
  ],
}

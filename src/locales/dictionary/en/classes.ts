/** What the teachers of training classes read. */
export const classes: Record<string, string> = {
  'jux.live.state.01': 'Not started',
  'jux.live.state.03': 'In progress',
  'jux.live.state.04': 'Ended',
  'jux.common.110653': 'Change',
  'jux.share.stuside.delete': 'Delete',
  'jux.train.110421': 'Class',
  'jux.train.manage.110633': 'By',
  'jux.common.property.publishtime': 'Published',
  'jux.train.110418': 'Classes',
  'jux.common.property.110420': 'In sum',
}

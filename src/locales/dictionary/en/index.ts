/*
 * Joins the English dictionaries of the separate areas into the single object that keys are looked
 * up in.
 */
import { assistant } from './assistant'
import { centre } from './centre'
import { classes } from './classes'
import { engine } from './engine'
import { general } from './general'
import { shared } from './shared'
import { spoken } from './spoken'
import { study } from './study'
import { widgets } from './widgets'

/**
 * A later spread overrides an earlier one, so `general` wins over all the others if a key stands
 * twice. The dictionary test rules that out for keys beginning with 'jux.', but not for keys such
 * as '添加视频'. A new dictionary file has no effect here until it is both imported and spread.
 */
export const english = { ...assistant, ...centre, ...classes, ...engine, ...shared, ...spoken, ...study, ...widgets, ...general }

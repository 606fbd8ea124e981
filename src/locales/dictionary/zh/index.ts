/*
 * Joins the Chinese texts of the single areas into one flat dictionary, whose type also serves as
 * the shape of every shipped language.
 */
import { assistant } from './assistant'
import { centre } from './centre'
import { classes } from './classes'
import { coach } from './coach'
import { director } from './director'
import { engine } from './engine'
import { general } from './general'
import { medals } from './medals'
import { packages } from './packages'
import { shared } from './shared'
import { sparring } from './sparring'
import { spoken } from './spoken'
import { student } from './student'
import { study } from './study'
import { widgets } from './widgets'

/**
 * With object spread the later entry wins, so for a key found twice the text in general, spread
 * last, replaces the others.
 */
export const chinese = {
  ...assistant,
  ...centre,
  ...classes,
  ...coach,
  ...director,
  ...engine,
  ...medals,
  ...packages,
  ...shared,
  ...sparring,
  ...spoken,
  ...student,
  ...study,
  ...widgets,
  ...general,
}

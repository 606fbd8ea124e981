import { assistant } from './assistant'
import { centre } from './centre'
import { classes } from './classes'
import { coach } from './coach'
import { engine } from './engine'
import { general } from './general'
import { medals } from './medals'
import { shared } from './shared'
import { sparring } from './sparring'
import { spoken } from './spoken'
import { study } from './study'
import { widgets } from './widgets'

export const chinese = { ...assistant, ...centre, ...classes, ...coach, ...engine, ...medals, ...shared, ...sparring, ...spoken, ...study, ...widgets, ...general }

import { home } from './home'
import { members } from './members'
import { messages } from './messages'
import { rules } from './rules'
import { texts } from './texts'

/** In the order in which they are seeded: later ones may read what earlier ones made. */
export const features = [members, home, messages, rules, texts]

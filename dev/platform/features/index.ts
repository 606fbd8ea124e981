import { addresses } from './addresses'
import { approvals } from './approvals'
import { home } from './home'
import { login } from './login'
import { mall } from './mall'
import { members } from './members'
import { messages } from './messages'
import { personalInfo } from './personalInfo'
import { rules } from './rules'
import { subordinates } from './subordinates'
import { signOn } from './signOn'
import { texts } from './texts'

/** In the order in which they are seeded: later ones may read what earlier ones made. */
export const features = [members, login, personalInfo, addresses, mall, subordinates, approvals, home, messages, rules, texts, signOn]

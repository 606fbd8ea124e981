/*
 * Loads the global styles, where later sheets win at equal specificity, then starts the app.
 */
import './styles/base.css'
import './styles/richText.css'
import './styles/skin.css'
import { setup } from './setup'

void setup()

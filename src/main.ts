import './styles/base.css'
import { setup } from './setup'

void setup()

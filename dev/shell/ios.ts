import './app'
import { startShell } from './frame'

startShell('Mozilla/5.0 (iPhone; CPU iPhone OS 15_6 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148', { version: '15.6', model: 'iPhone13,2' })

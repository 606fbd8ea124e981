/** Role-play with a sparring partner. */
export const sparring: Record<string, string> = {
  'jux.102829': 'Playback', 'jux.103282': 'Try again', 'jux.103329': 'Written', 'jux.103935': 'Closes in', 'jux.104663': '1.0x', 'jux.124979': '0.8x', 'jux.124978': '1.5x',
  'jux.598381732605071360': '1.2x', 'jux.105105': 'It couldn’t be saved', 'jux.110459': 'out of ', 'jux.117250': 'Material', 'jux.450545478665375744': 'In short',
  'jux.450545519526285312': 'What to do better', 'jux.479120394138292224': 'Speed', 'jux.527640437159235584': 'Practise again', 'jux.527643820293230592': 'My practice',
  'jux.527644289640042496': 'This practice wasn’t finished: it has no report', 'jux.583522248191774720': 'The situation', 'jux.583522983230967808': 'Your goal',
  'jux.583538581293895680': 'Done when', 'jux.583529006490587136': 'Passed', 'jux.583529109620133888': 'Not passed', 'jux.583530416963719168': 'A newer report is being written…',
  'jux.583537542419320832': 'Your coach', 'jux.583537700087402496': 'Could be better', 'jux.584506483719409664': 'Asked the coach', 'jux.584509374966403072': 'You have finished',
  'jux.584509510329176064': 'Your report is being written. Read what you said in the meantime', 'jux.584517094561943552': 'Answer within 10 seconds, or the practice ends',
  'jux.584517389077581824': 'You haven’t answered for a long time: the practice has ended', 'jux.584522855602065408': 'What you have reached', 'jux.584523948562190336': 'Your abilities',
  'jux.587052197754310656': 'Wait for the reply first', 'jux.587532392093323264': 'The practice isn’t finished. Leave it? What you have answered gets a report',
  'jux.598390764191485952': 'About speaking', 'jux.598390847909793792': 'Recording may not work in this messenger. Open the app or your phone’s browser to practise.',
  'jux.598391139179040768': 'Open the app', 'jux.605230532137193472': 'Your task',
}

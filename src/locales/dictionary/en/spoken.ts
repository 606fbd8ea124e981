/**
 * Maps "jux." keys to the English texts for spoken practice and tests: answering, waiting for the
 * analysis, sending trouble, ranks and the end of a practice. Numbered placeholders are filled in
 * by position, so '{0} min {1} s' with 3 and 20 reads "3 min 20 s", and swapping them would swap
 * minutes and seconds. ' {count:point|points}' picks its word by the number, and its leading
 * space, like the trailing one in 'Your rank: ', separates the text from a neighbouring value. The
 * type accepts any string as a key, so the compiler won't notice a mistyped or missing one.
 */
export const spoken: Record<string, string> = {
  'jux.103793': 'See the result', 'jux.104257': 'Type here', 'jux.105088': 'Ranking', 'jux.105127': 'Please say something first', 'jux.105149': 'Nobody is ranked yet', 'jux.105169': 'Back', 'jux.107951': 'Test',
  'jux.254884772470460416': 'Try again', 'jux.285911961777082368': 'Couldn’t be written', 'jux.450531350622113792': 'Analysis', 'jux.450546085186899968': 'What to do better', 'jux.450546233103224832': 'See the analysis',
  'jux.494415863332605952': 'Tap to answer', 'jux.525143961774460928': 'Practice', 'jux.527637179611090944': 'Close the analysis', 'jux.527637281599787008': 'See the analysis', 'jux.527637358733037568': 'Looking at your answer…',
  'jux.527637728725176320': 'Being written…', 'jux.527637790201090048': 'All right, let’s go on.', 'jux.527638356826394624': 'You are offline: your answer hasn’t been sent yet', 'jux.527638409225834496': 'That was very short. Please go on',
  'jux.527638449415655424': 'You are offline. Check your network and try again', 'jux.527639032423911424': 'An answer lasts 5 minutes at most', 'jux.527639124337889280': 'How one could say it', 'jux.527639679454023680': 'The analysis can be read when the test is over',
  'jux.527639836312604672': '{0} min {1} s', 'jux.527640027333791744': '{0} s', 'jux.527640384101289984': 'Your practice', 'jux.527641680317386752': 'You have finished this practice', 'jux.527641854808821760': 'This practice goes on on another device. It has ended here',
  'jux.527641982949003264': 'Your answer couldn’t be sent. Send it again?', 'jux.527642133444825088': 'The next question is on its way…', 'jux.527642284368465920': 'The time for this answer is over, and so is the practice', 'jux.527644142478692352': 'No practice yet',
  'jux.527647400022642688': 'Your rank: ', 'jux.557779735413919744': 'Written by AI: please judge for yourself', 'jux.585686590597238784': ' {count:point|points}', 'jux.598380498938630144': 'Courseware',
}

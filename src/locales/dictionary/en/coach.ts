/** What the practice coach says. */
export const coach: Record<string, string> = {
  'jux.103794': 'Next', 'jux.103803': 'Accuracy', 'jux.103806': 'Open', 'jux.103811': 'Your answer', 'jux.103841': 'Correct answer', 'jux.103846': 'Previous',
  'jux.103855': 'Write your answer', 'jux.103902': 'Choose', 'jux.103913': 'Your answers', 'jux.104125': 'again', 'jux.104379': 'All', 'jux.105061': 'In progress',
  'jux.105111': 'Wrong', 'jux.105187': 'Ends', 'jux.112231': 'Answered', 'jux.125104': 'Questions', 'jux.198080': 'Not right yet', 'jux.203019': 'Right', 'jux.203118': 'Right',
  'jux.334188927021879296': 'Still', 'jux.334193324942561280': ' right', 'jux.396977125988634624': 'Answered', 'jux.397895823989542912': 'There are no questions to practise right now',
  'jux.420084380808122368': 'Not begun yet', 'jux.433027098639208448': 'Your answers', 'jux.433028815569162240': 'In all', 'jux.525937606706466816': 'Wrong', 'jux.527689048660250624': 'Weak',
  'jux.527689087126212608': 'Fair', 'jux.527689115450347520': 'Good', 'jux.527693150546956288': 'Guidance', 'jux.527695099564527616': 'AI report', 'jux.527695154346332160': 'Write anew',
  'jux.527695227436273664': 'Practise first: then the AI writes your report', 'jux.527695340418240512': 'The AI is writing your report', 'jux.527695489810960384': 'Practise',
  'jux.527695624422952960': 'Practise this one again', 'jux.527696678401216512': 'How many questions?', 'jux.527696785142059008': 'There {0:is|are} {0} {0:question|questions} at most',
  'jux.527699085898158080': 'AI analysis', 'jux.527699573322420224': '{0} {0:question|questions}', 'jux.527700060423720960': 'Reported', 'jux.527700106452013056': 'Report a problem',
  'jux.527700344088694784': 'This project has ended', 'jux.527700443904741376': 'The questions have changed. Please begin anew.',
  'jux.527700493145870336': 'This project doesn’t exist, or isn’t open to you', 'jux.527700623441924096': 'You have finished this round. Another one?',
  'jux.527700687908376576': 'The AI is busy. Please try again in a moment.', 'jux.527700733022310400': 'Thank you for telling us',
  'jux.527700832959991808': 'Some questions are still open. Leave all the same?', 'jux.527700923733118976': 'Wrong answers',
  'jux.527721730924482560': 'There are no questions on this point yet', 'jux.543931369231880192': 'Written by AI: please check what matters',
  'jux.543944008108478464': 'This clears your answers. Begin anew?', 'jux.549830010945540096': 'What is wrong with this question? You can add pictures.',
  'jux.587159622356439040': 'All done. Clear your answers and practise again?', 'jux.590034741013647360': 'A new report replaces this one. Go on', 'jux.590742688303812608': 'Written',
}

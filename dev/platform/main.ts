/*
 * Starts the platform on PORT, or on 5180 if that is unset or not a number, then prints its
 * address and the accounts; a taken port ends the process with a hint.
 */
import { accounts } from './features/members/accounts'
import { startPlatform } from './server'

const port = Number(process.env.PORT) || 5180
const { origin } = await startPlatform({ port }).catch((error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE') throw error
  console.error(`Port ${port} is taken. Choose another one: PORT=${port + 1} npm start`)
  process.exit(1)
})

console.log(`
  The client is ready:  ${origin}

  Accounts to try (password "${accounts[0].password}"):
${accounts.map(({ account, name, role }) => `    ${account.padEnd(10)} ${name}  ${role}`).join('\n')}
`)

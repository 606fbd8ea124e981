import { accounts } from './features/members/accounts'
import { startPlatform } from './server'

const { origin } = await startPlatform({ port: Number(process.env.PORT) || 5180 })

console.log(`
  The client is ready:  ${origin}

  Accounts to try (password "${accounts[0].password}"):
${accounts.map(({ account, name, role }) => `    ${account.padEnd(10)} ${name}  ${role}`).join('\n')}
`)

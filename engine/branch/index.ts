declare global { interface Window { engineAppBranch?: object } }
window.engineAppBranch = {}
export {}

declare global { interface Window { engineAppCenter?: object } }
window.engineAppCenter = {}
export {}

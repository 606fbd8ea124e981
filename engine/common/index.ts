declare global { interface Window { engineCommon?: object } }
window.engineCommon = {}
export {}

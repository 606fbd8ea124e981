import { defineComponent, h } from 'vue'
import { useStore } from 'vuex'

/** Shows that engine and application share one copy of the framework: the store comes by injection. */
const EngineMark = defineComponent({
  name: 'EngineMark',
  setup() {
    const store = useStore()
    return () => h('strong', { 'data-signed-in': store.state.login.isLogin }, window.companyName)
  },
})

const engineApp = { EngineMark }
declare global { interface Window { engineApp?: typeof engineApp } }
window.engineApp = engineApp

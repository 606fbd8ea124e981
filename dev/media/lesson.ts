/** What the stand-in lesson says, sentence by sentence, under the heading of its slide. */
export const lesson: { heading: string; sentences: [zh: string, en: string][] }[] = [
  {
    heading: '门店消防安全',
    sentences: [
      ['欢迎学习门店消防安全。', 'Welcome to fire safety in the store.'],
      [
        '这节课用三分钟讲清四件事：预防、报警、灭火、疏散。',
        'In three minutes we cover four things: prevent, report, put out, leave.',
      ],
      ['每位同事都应该记住，人的安全永远排在第一位。', 'Everybody should remember: people always come first.'],
    ],
  },
  {
    heading: '一、预防',
    sentences: [
      ['大多数门店火灾都从小事开始。', 'Most fires in stores begin with something small.'],
      ['插线板不要串联，也不要放在纸箱旁边。', 'Never chain power strips, and keep them away from cardboard.'],
      ['打烊之前，关掉展示灯、热水壶和充电器。', 'Before closing, switch off display lights, kettles and chargers.'],
      ['仓库的货物离灯具至少半米。', 'Keep goods in the stockroom half a metre away from lamps.'],
      [
        '每周检查一次灭火器，指针应当停在绿色区域。',
        'Check the extinguishers weekly: the needle should rest in the green.',
      ],
    ],
  },
  {
    heading: '二、报警',
    sentences: [
      [
        '看到烟或者闻到焦味，先大声提醒身边的人。',
        'If you see smoke or smell burning, warn the people around you loudly.',
      ],
      [
        '然后拨打火警电话，说清楚地址、楼层和起火的东西。',
        'Then call the fire service: give the address, the floor and what is burning.',
      ],
      ['不要先挂电话，等对方确认之后再离开。', "Don't hang up first; wait until they confirm."],
      ['同时请一位同事到路口接应消防车。', 'Ask a colleague to meet the fire engine at the street.'],
    ],
  },
  {
    heading: '三、灭火',
    sentences: [
      ['只有火很小，而且身后有出口，才可以尝试灭火。', 'Only fight a fire that is small, with an exit behind you.'],
      ['提起灭火器，拔掉保险销，握住喷管。', 'Lift the extinguisher, pull the pin and hold the hose.'],
      ['站在上风位置，对准火焰的根部喷射。', 'Stand upwind and aim at the base of the flames.'],
      ['电器着火先断电，千万不要用水。', 'For electrical fires cut the power first, and never use water.'],
      ['十秒钟之内没有控制住，就立刻撤离。', "If it isn't under control within ten seconds, leave at once."],
    ],
  },
  {
    heading: '四、疏散',
    sentences: [
      ['带着顾客走安全出口，不要乘坐电梯。', 'Lead customers to the emergency exit and never take the lift.'],
      [
        '烟雾很浓的时候，弯腰低姿，用湿布捂住口鼻。',
        'In thick smoke stay low and cover your mouth and nose with a wet cloth.',
      ],
      ['离开房间时随手关门，可以拖慢火势。', 'Close doors behind you: it slows the fire down.'],
      ['到达集合点以后，由店长清点人数。', 'At the meeting point the store manager counts everybody.'],
      ['没有得到允许，任何人都不能返回店里。', 'Nobody goes back in without permission.'],
    ],
  },
  {
    heading: '今天就做',
    sentences: [
      ['最后，请在今天下班之前完成三个动作。', 'Finally, please do three things before you go home today.'],
      [
        '找到离你最近的灭火器，走一遍逃生路线，记住集合点。',
        'Find the nearest extinguisher, walk the escape route, remember the meeting point.',
      ],
      ['谢谢学习，祝你工作平安。', 'Thank you for studying, and stay safe.'],
    ],
  },
]

/** Signs on a field of 64×64. Lines are drawn by the cover; class "t" is a tint, "s" is solid. */
export const signs: Record<string, string> = {
  course:
    '<path class="t" d="M10 14h44v32H10z"/><rect x="10" y="14" width="44" height="32" rx="4"/><path class="s" d="M28 23v14l12-7z"/><path d="M22 54h20"/>',
  subject:
    '<path class="t" d="M32 10 56 22 32 34 8 22z"/><path d="M32 10 56 22 32 34 8 22zM8 32l24 12 24-12M8 42l24 12 24-12"/>',
  news: '<path class="t" d="M10 12h34v40H10z"/><path d="M44 22h10v24a6 6 0 0 1-6 6H16a6 6 0 0 1-6-6V12h34v34a6 6 0 0 0 4 6M18 22h18M18 30h18M18 38h10"/>',
  match: '<path class="t" d="M16 12h32l-6 11 6 11H16z"/><path d="M16 56V12h32l-6 11 6 11H16"/>',
  trophy:
    '<path class="t" d="M20 10h24v16a12 12 0 0 1-24 0z"/><path d="M20 10h24v16a12 12 0 0 1-24 0zM20 15H10c0 9 4 14 11 14M44 15h10c0 9-4 14-11 14M32 38v10M22 54h20M26 48h12"/>',
  job: '<rect class="t" x="8" y="20" width="48" height="32" rx="5"/><rect x="8" y="20" width="48" height="32" rx="5"/><path d="M24 20v-4a4 4 0 0 1 4-4h8a4 4 0 0 1 4 4v4M8 34h48M32 31v6"/>',
  research:
    '<rect class="t" x="14" y="14" width="36" height="42" rx="5"/><path d="M24 14h-5a5 5 0 0 0-5 5v32a5 5 0 0 0 5 5h26a5 5 0 0 0 5-5V19a5 5 0 0 0-5-5h-5"/><rect x="24" y="9" width="16" height="10" rx="3"/><path d="m21 31 3 3 5-6M35 31h8M21 44l3 3 5-6M35 44h8"/>',
  subResearch:
    '<rect class="t" x="14" y="14" width="36" height="42" rx="5"/><path d="M24 14h-5a5 5 0 0 0-5 5v32a5 5 0 0 0 5 5h26a5 5 0 0 0 5-5V19a5 5 0 0 0-5-5h-5"/><rect x="24" y="9" width="16" height="10" rx="3"/><path d="M23 47v-8M32 47V29M41 47V35"/>',
  assess:
    '<path class="t" d="M8 44a24 24 0 0 1 48 0z"/><path d="M8 44a24 24 0 0 1 48 0M32 44l10-14M15 33l3 2M32 20v4M49 33l-3 2"/><circle class="s" cx="32" cy="44" r="4"/>',
  url: '<path d="M28 36a10 10 0 0 0 14 0l9-9a10 10 0 0 0-14-14l-4 4M36 28a10 10 0 0 0-14 0l-9 9a10 10 0 0 0 14 14l4-4"/>',
  class:
    '<circle class="t" cx="32" cy="20" r="8"/><circle cx="32" cy="20" r="8"/><circle cx="13" cy="26" r="5"/><circle cx="51" cy="26" r="5"/><path class="t" d="M18 52c0-10 6-16 14-16s14 6 14 16z"/><path d="M18 52c0-10 6-16 14-16s14 6 14 16zM6 46c0-6 3-10 8-10M58 46c0-6-3-10-8-10"/>',
  topic:
    '<path class="t" d="M8 12h48v32H30L18 54V44H8z"/><path d="M13 12h38a5 5 0 0 1 5 5v22a5 5 0 0 1-5 5H30L18 54V44h-5a5 5 0 0 1-5-5V17a5 5 0 0 1 5-5zM29 20l-4 16M39 20l-4 16M22 25h20M21 32h20"/>',
  banner:
    '<rect class="t" x="8" y="14" width="48" height="36" rx="5"/><rect x="8" y="14" width="48" height="36" rx="5"/><circle class="s" cx="20" cy="25" r="4"/><path d="m8 45 15-13 9 8 10-11 14 13"/>',
  bigBanner:
    '<path class="t" d="M4 50 22 24l10 14 12-20 16 32z"/><path d="M4 50 22 24l10 14 12-20 16 32zM10 14h.1M18 10h6"/>',
  navigation:
    '<circle class="t" cx="32" cy="32" r="23"/><circle cx="32" cy="32" r="23"/><path class="s" d="m42 22-6 14-14 6 6-14z"/>',
  gradeImg:
    '<path class="t" d="m32 8 7 6 9-1 2 9 8 5-4 8 4 8-8 5-2 9-9-1-7 6-7-6-9 1-2-9-8-5 4-8-4-8 8-5 2-9 9 1z"/><path d="m32 8 7 6 9-1 2 9 8 5-4 8 4 8-8 5-2 9-9-1-7 6-7-6-9 1-2-9-8-5 4-8-4-8 8-5 2-9 9 1z"/><path class="s" d="m32 24 3.5 7 7.5 1-5.500 5.500 1.300 7.500-6.800-3.500-6.800 3.500 1.300-7.500L21 32l7.500-1z"/>',
  activity:
    '<rect class="t" x="9" y="14" width="46" height="40" rx="5"/><rect x="9" y="14" width="46" height="40" rx="5"/><path d="M9 26h46M21 9v9M43 9v9"/><path class="s" d="m32 30 2.600 5.400 5.900.8-4.300 4.100 1 5.900-5.200-2.800-5.200 2.800 1-5.900-4.300-4.100 5.900-.8z"/>',
  gensee:
    '<rect class="t" x="7" y="18" width="34" height="28" rx="5"/><rect x="7" y="18" width="34" height="28" rx="5"/><path d="m41 29 16-8v22l-16-8"/><circle class="s" cx="17" cy="27" r="3"/>',
  newLive:
    '<circle class="s" cx="32" cy="28" r="5"/><path d="M22 38a14 14 0 0 1 0-20M42 38a14 14 0 0 0 0-20M15 45a24 24 0 0 1 0-34M49 45a24 24 0 0 0 0-34M32 33v23M24 56h16"/>',
  exam: '<path class="t" d="M14 8h24l10 10v38H14z"/><path d="M48 30V18L38 8H18a4 4 0 0 0-4 4v40a4 4 0 0 0 4 4h12M38 8v10h10M22 24h10M22 33h14M22 42h8"/><path class="s" d="m36 56 2-8 14-14 6 6-14 14z"/>',
  subExam:
    '<path class="t" d="M14 8h24l10 10v38H14z"/><path d="M48 28V18L38 8H18a4 4 0 0 0-4 4v40a4 4 0 0 0 4 4h10M38 8v10h10M22 24h10M22 33h8"/><circle class="t" cx="44" cy="46" r="12"/><circle cx="44" cy="46" r="12"/><path d="M44 39v7l5 3"/>',
  mode_tip:
    '<path class="t" d="M32 8a17 17 0 0 0-9 31v6h18v-6a17 17 0 0 0-9-31z"/><path d="M32 8a17 17 0 0 0-9 31v6h18v-6a17 17 0 0 0-9-31zM25 51h14M28 57h8M32 45V33l-5-5M32 33l5-5"/>',
  gameList:
    '<path class="t" d="M18 20h28c8 0 12 12 12 22 0 8-8 9-12 2l-2-4H20l-2 4c-4 7-12 6-12-2 0-10 4-22 12-22z"/><path d="M18 20h28c8 0 12 12 12 22 0 8-8 9-12 2l-2-4H20l-2 4c-4 7-12 6-12-2 0-10 4-22 12-22zM21 26v8M17 30h8"/><circle class="s" cx="41" cy="27" r="2.500"/><circle class="s" cx="46" cy="32" r="2.500"/>',
  face: '<path d="M10 20v-6a4 4 0 0 1 4-4h6M44 10h6a4 4 0 0 1 4 4v6M54 44v6a4 4 0 0 1-4 4h-6M20 54h-6a4 4 0 0 1-4-4v-6"/><circle class="t" cx="32" cy="32" r="14"/><circle cx="32" cy="32" r="14"/><path d="M27 29v1M37 29v1M26 37c3 4 9 4 12 0"/>',
  voice:
    '<rect class="t" x="23" y="7" width="18" height="30" rx="9"/><rect x="23" y="7" width="18" height="30" rx="9"/><path d="M13 29a19 19 0 0 0 38 0M32 48v9M23 57h18"/>',
  cover_external:
    '<path class="t" d="M10 16h38v38H10z"/><path d="M30 14H14a4 4 0 0 0-4 4v32a4 4 0 0 0 4 4h32a4 4 0 0 0 4-4V34M38 10h16v16M54 10 30 34"/>',
  nolBanner:
    '<path class="t" d="M8 24 32 12l24 12-24 12z"/><path d="M8 24 32 12l24 12-24 12zM17 29v14c8 7 22 7 30 0V29M56 24v17"/>',
  vesBanner:
    '<path class="t" d="M32 8c10 6 14 17 10 32H22C18 25 22 14 32 8z"/><path d="M32 8c10 6 14 17 10 32H22C18 25 22 14 32 8zM21 30l-9 9v9l11-6M43 30l9 9v9l-11-6M28 48v6M36 48v8"/><circle cx="32" cy="23" r="4"/>',
  studyBag:
    '<path class="t" d="M14 28a18 14 0 0 1 36 0v26H14z"/><path d="M14 30c0-10 7-16 18-16s18 6 18 16v20a4 4 0 0 1-4 4H18a4 4 0 0 1-4-4zM25 14v-2a7 5 0 0 1 14 0v2M22 54V38h20v16M22 44h20M24 26h16"/>',
  recommendImg:
    '<path class="t" d="M22 28 32 8c6 0 7 6 5 16h13c4 0 6 4 5 8l-4 18c-1 3-3 4-6 4H22z"/><path d="M22 28 32 8c6 0 7 6 5 16h13c4 0 6 4 5 8l-4 18c-1 3-3 4-6 4H22zM22 28H9v26h13"/>',
  croomItemDef:
    '<rect class="t" x="7" y="10" width="50" height="30" rx="4"/><rect x="7" y="10" width="50" height="30" rx="4"/><path d="M16 20h14M16 28h9M32 40v6M20 56l12-10 12 10"/><circle class="s" cx="44" cy="25" r="4"/>',
  knowledgeEnjoy:
    '<path class="t" d="M8 16c10-4 18-2 24 4 6-6 14-8 24-4v34c-10-4-18-2-24 4-6-6-14-8-24-4z"/><path d="M8 16c10-4 18-2 24 4 6-6 14-8 24-4v34c-10-4-18-2-24 4-6-6-14-8-24-4zM32 20v34"/>',
  knowledgeContent1:
    '<rect class="t" x="10" y="10" width="44" height="20" rx="4"/><rect x="10" y="10" width="44" height="20" rx="4"/><path d="M10 40h44M10 50h28"/>',
  knowledgeContent2:
    '<rect class="t" x="10" y="12" width="18" height="18" rx="4"/><rect x="10" y="12" width="18" height="18" rx="4"/><path d="M36 15h18M36 26h12M10 40h44M10 50h30"/>',
  knowledgeCircle1:
    '<circle class="t" cx="25" cy="27" r="15"/><circle cx="25" cy="27" r="15"/><circle cx="40" cy="40" r="15"/>',
  knowledgeCircle2:
    '<circle class="t" cx="32" cy="21" r="12"/><circle cx="32" cy="21" r="12"/><circle cx="21" cy="41" r="12"/><circle cx="43" cy="41" r="12"/>',
  knowledgeCircle:
    '<circle cx="32" cy="32" r="22" stroke-dasharray="7 6"/><circle class="t" cx="32" cy="32" r="9"/><circle cx="32" cy="32" r="9"/><circle class="s" cx="32" cy="10" r="4.500"/><circle class="s" cx="51" cy="43" r="4.500"/><circle class="s" cx="13" cy="43" r="4.500"/>',
  column:
    '<path class="t" d="M54 8C36 10 22 22 18 42l8 2C44 42 52 28 54 8z"/><path d="M54 8C36 10 22 22 18 42l8 2C44 42 52 28 54 8zM40 22 12 56M36 56h18"/>',
  branchShow:
    '<path class="t" d="M12 22 32 10v46H12z"/><path d="M8 56h48M12 56V22l20-12v46M32 26h16a4 4 0 0 1 4 4v26M20 28v.1M20 37v.1M20 46v.1M41 36v.1M41 46v.1"/>',
  video:
    '<circle class="t" cx="32" cy="32" r="23"/><circle cx="32" cy="32" r="23"/><path class="s" d="M27 22v20l16-10z"/>',
  works:
    '<path class="t" d="M32 8C18 8 8 19 8 32s10 24 22 24c6 0 6-5 4-8-3-5 0-10 6-10h8c5 0 8-3 8-8C56 17 46 8 32 8z"/><path d="M32 8C18 8 8 19 8 32s10 24 22 24c6 0 6-5 4-8-3-5 0-10 6-10h8c5 0 8-3 8-8C56 17 46 8 32 8z"/><circle class="s" cx="20" cy="26" r="3.500"/><circle class="s" cx="32" cy="19" r="3.500"/><circle class="s" cx="44" cy="25" r="3.500"/>',
  testReport:
    '<rect class="t" x="12" y="8" width="40" height="48" rx="5"/><rect x="12" y="8" width="40" height="48" rx="5"/><path d="m20 38 8-9 7 6 9-12M20 48h24M20 17h10"/>',
  ojt: '<path class="t" d="M38 8a14 14 0 0 0-13 19L8 44a6 6 0 0 0 0 8l4 4a6 6 0 0 0 8 0l17-17a14 14 0 0 0 19-13c0-2 0-3-1-5l-9 9-8-2-2-8 9-9-7-3z"/><path d="M45 11a14 14 0 0 0-20 16L9 43a7 7 0 0 0 12 12l16-16a14 14 0 0 0 16-20l-8 8-7-1-1-7z"/>',
  knowledgeCase:
    '<path class="t" d="M8 14h18l6 7h24v31H8z"/><path d="M8 18a4 4 0 0 1 4-4h14l6 7h20a4 4 0 0 1 4 4v23a4 4 0 0 1-4 4H12a4 4 0 0 1-4-4z"/><circle cx="31" cy="36" r="6"/><path d="m36 41 5 5"/>',
  aiCoach:
    '<rect class="t" x="11" y="20" width="42" height="32" rx="9"/><rect x="11" y="20" width="42" height="32" rx="9"/><path d="M32 20v-8M6 32v8M58 32v8M25 44h14"/><circle class="s" cx="32" cy="10" r="3.500"/><circle class="s" cx="24" cy="34" r="3.500"/><circle class="s" cx="40" cy="34" r="3.500"/>',
  randomConnection:
    '<path d="M8 20h8c14 0 16 24 30 24h8M8 44h8c5 0 8-3 11-7M37 27c3-4 5-7 9-7h8M48 13l8 7-8 7M48 37l8 7-8 7"/>',
  specialPractice:
    '<circle class="t" cx="30" cy="34" r="22"/><circle cx="30" cy="34" r="22"/><circle cx="30" cy="34" r="12"/><circle class="s" cx="30" cy="34" r="4"/><path d="m30 34 18-18M48 16v-8l8 8h-8"/>',
  simulatedExam:
    '<rect class="t" x="7" y="11" width="50" height="34" rx="5"/><rect x="7" y="11" width="50" height="34" rx="5"/><path d="M32 45v10M21 55h22M17 22l3 3 5-6M31 22h16M17 34l3 3 5-6M31 34h10"/>',
  AITopic:
    '<path class="t" d="M8 14h40v30H28l-11 10V44H8z"/><path d="M36 14H13a5 5 0 0 0-5 5v20a5 5 0 0 0 5 5h4v10l11-10h17a5 5 0 0 0 5-5v-9M18 25h12M18 33h20"/><path class="s" d="m49 6 3 7 7 3-7 3-3 7-3-7-7-3 7-3z"/>',
  AISearchDefault:
    '<circle class="t" cx="28" cy="30" r="19"/><circle cx="28" cy="30" r="19"/><path d="m42 44 13 13"/><path class="s" d="m28 18 3.500 8.500L40 30l-8.500 3.500L28 42l-3.500-8.500L16 30l8.500-3.500z"/>',
}

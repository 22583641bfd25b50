/** Titles by the tone of a category. Slots are filled from `TITLE_WORDS`. */
export const TITLE_PATTERNS = {
  court: [
    '{noble}의 {craft|으로} 취직했습니다', '{craft|은} {noble|을} 거절한다', '은퇴한 {craft}의 두 번째 봄', '{noble} 저택의 {craft}',
    '{noble|이} 제 {token|을} 돌려주지 않아요', '계약서에 {noble|은} 없었는데요', '황녀님은 {craft} 지망생', '{token|을} 훔친 공녀',
    '악녀의 {token|은} 시들지 않는다', '{noble}에게 {token|을} 보냈더니', '공작저 지하 {shop}', '{token|을} 고르는 황후',
    '시한부 {craft|이} 너무 오래 산다', '폐하, 그건 제 {token}입니다', '{noble|과} 여섯 번째 계약', '가짜 성녀의 {craft} 수업',
    '유배지에서 {shop|을} 열었다', '{noble|은} 밤마다 {token|을} 쓴다',
  ],
  love: [
    '{spot} 2층 세입자', '퇴근 후 {spot}에서', '{season}까지만 연애', '{worker|이} 이사 왔다', '{spot}에서 파는 고백',
    '우리 사이 {token} 하나', '{season}, 다시 너의 {token}', '전 애인이 {worker|으로} 돌아왔다', '{worker}의 연애 보고서',
    '마지막 {token}의 주인', '{number}번 창가의 {worker}', '좋아한다고 {token}에 썼다', '{worker|을} 꼬시는 {number}가지 방법',
    '실은, {season}부터였어', '{spot} 사장님은 연애 휴업 중', '헤어진 {season|을} 다시 켜면', '{token|을} 빌려드립니다',
    '너의 {season}에 내가 있었다',
  ],
  dungeon: [
    '{number}층의 {trade}', '{trade|은} 조용히 살고 싶다', '멸망까지 {number}일, {trade}입니다', '던전 옆 {shop}',
    '돌아온 {trade|이} 다 고침', '{place}의 마지막 {trade}', '레벨 0 {trade}', '{number}번째 겨울의 {trade}',
    '{relic|을} 주운 {trade}', '마왕성 앞 {shop}', '{relic}의 주인은 퇴근하고 싶다', '{trade|으로} 환생했더니 {place}',
    '{place} 관리 사무소', '용사는 됐고 {shop} 합니다', '혼자만 {relic|을} 수리함', '{trade} 길드 채용 공고', '{place|으로} 출장 갑니다',
    'SSS급 {trade}의 은퇴 계획', '{number}성 {trade|이} 길을 잃음', '회귀자가 {number}명',
  ],
  murim: [
    '{crag}객잔의 점소이', '{relic|을} 든 {trade}', '{crag}검로', '{crag}의원 견습기', '무림맹 {trade}', '{crag}산 막내 제자',
    '강호 {shop}', '{number}년 만에 하산했다', '{crag}문 회계 장부', '천하제일 {shop}', '{relic|과} 낡은 삿갓', '마교 {trade}의 휴가',
    '{crag}루에 비가 오면', '사부님이 {animal|이} 되었다', '검의 이름은 {crag}',
  ],
  thriller: [
    '{number}호의 목격자', '사라진 {token}', '아무도 {spot}에 살지 않는다', '{spot}의 신고자', '{season}에 멈춘 시계',
    '{worker|은} 거짓말을 못 한다', '네 번째 {token}', '{spot}, 새벽 {number}시', '{worker}의 알리바이', '{spot}에는 누가 산다',
    '{token|을} 묻은 밤', '초대받지 않은 {worker}', '{season} 실종 사건', '{number}분 뒤의 전화',
  ],
  daily: [
    '{animal}네 {shop}', '오늘도 {food}', '{animal|과} 나의 {season}', '{food} 먹고 갈래요', '자취 {number}년 차',
    '{shop} 막내의 하루', '{animal|이} 출근한다', '느긋한 {animal}', '{animal} 키우는 {worker}', '{food} 연구 일지',
    '우리 동네 {shop|은} 밤에 연다', '{season}엔 역시 {food}', '{animal}도 월요일은 싫다', '이웃집 {animal} 관찰기',
  ],
  drama: [
    '{season}의 {token}', '{spot|으로} 가는 막차', '{worker|을} 부탁해', '우리는 {spot}에서 자랐다', '{token|을} 접는 법',
    '안녕, {spot}', '{season|은} {number}번 돌아온다', '{worker|과} 다섯 아이', '{spot}의 {season}', '할머니의 {token}',
    '3학년 {number}반의 {season}', '{season|을} 건너는 {worker}',
  ],
  bond: [
    '옆집 {worker}', '{season}에 만난 이웃', '{worker|과} {worker2}의 간격', '{spot}의 온도', '너와 나의 {token}',
    '{worker}의 비밀 {season}', '{spot} 룸메이트', '{season|은} 너로 할게', '{worker2}의 오른손', '{token|을} 나눠 가진 사이',
  ],
  novel: [
    '{season}의 발음', '{spot}에 두고 온 {token}', '오래된 {token}의 기분', '{worker}의 {season}', '물가에서 부르는 {token}',
    '아직 {season|이} 오지 않은 방', '{token} 속의 {spot}', '{number}월의 사람들', '모두의 {token}', '{season|을} 세는 사람',
    '{spot} 사람들', '{token}의 무게',
  ],
  essay: [
    '{token|을} 닦는 시간', '혼자 먹는 {food}', '천천히 걷는 {worker}', '{food|과} {token} 사이', '아무 일 없는 {season}',
    '{season|은} 대체로 맑음', '나의 작은 {shop}', '{token|을} 고쳐 쓰는 마음', '{season}에는 {food}', '{worker}의 퇴근길',
  ],
  humanities: [
    '{theme}의 짧은 역사', '{theme|은} 어떻게 도시를 바꾸었나', '우리가 {theme|을} 말할 때', '{theme}의 얼굴들', '{theme} 없는 하루',
    '{theme|과} {theme2}', '{theme|을} 만든 사람들', '{theme|은} 누구의 것인가', '사라지는 {theme}',
  ],
  business: [
    '{skill}의 기술', '작은 팀의 {skill}', '숫자로 읽는 {skill}', '{skill|은} 습관이다', '{number}시의 {skill}',
    '{skill|을} 다시 설계하라', '{skill|이} 이긴다', '사장님의 {skill} 노트', '{skill} 없는 회사',
  ],
  growth: ['하루 {number}분 {skill}', '{skill}의 순서', '{skill|이} 서툰 당신에게', '오늘은 {skill}부터', '{season}에 시작하는 {skill}'],
  science: [
    '{matter|을} 읽는 밤', '작은 {matter}의 세계', '{matter|은} 왜 그럴까', '{matter}에게 묻다', '부엌에서 만난 {matter}',
    '{matter}의 사생활', '{matter} 관찰 일기',
  ],
  travel: ['{town}, 느린 {number}일', '{town} 골목 지도', '{town}에서 {food}', '기차로 {town}', '{season}의 {town}'],
  children: [
    '{animal|이} 잃어버린 {token}', '{animal}의 {season}', '{food|을} 좋아하는 {animal}', '{shop}에 온 {animal}',
    '{animal|은} 잠이 안 와',
  ],
} as const;

/**
 * Derived from the keys above, so a new group of patterns is all it takes to add a tone. The
 * tables typed as `Record<Tone, …>`, such as `STORIES`, `KEYWORDS` and `CATEGORY_ICONS`, then fail
 * to compile until they have an entry for it. The `FACTUAL` set gives no such warning: a tone
 * missing there is treated as a story. Renaming a key has the same reach, since categories refer
 * to tones by these names.
 */
export type Tone = keyof typeof TITLE_PATTERNS;

/**
 * The keys must match the slots in the patterns; the type accepts any string, so the compiler
 * won't catch a misspelled one. `worker2` and `theme2` share no word with `worker` and `theme`, so
 * a title with two slots can't repeat itself. Numbers stay within 12 because they also serve as
 * months and hours. `pickTitle` tries until a title is new and uses a pattern with more than three
 * fixed letters at most twice, so short patterns such as `{skill}의 기술` need enough words here, or
 * its loop would not end.
 */
export const TITLE_WORDS: Record<string, readonly string[]> = {
  noble: ['북부 공작', '겨울 대공', '은둔 백작', '망국의 왕자', '사막의 왕', '눈먼 기사단장', '남쪽 후작', '탑의 마법사', '안개 영주', '막내 황자'],
  craft: ['등대지기', '약초상', '유리공', '조향사', '지도공', '우표상', '대필가', '종지기', '파이 장인', '양봉가', '점성술사'],
  token: ['우산', '편지', '찻잔', '장갑', '일기장', '단추', '엽서', '열쇠', '손수건', '별자리', '이름', '목소리', '그림자', '레코드'],
  spot: ['옥탑방', '세탁소', '4번 승강장', '별관', '온실', '막다른 골목', '심야 서점', '물류창고', '바닷가 병원', '기숙사', '폐역', '양조장'],
  season: ['첫눈', '장마', '초여름', '늦가을', '긴 겨울', '봄밤', '한여름', '환절기'],
  worker: ['수의사', '조율사', '번역가', '플로리스트', '소방관', '변리사', '야간 경비', '피아니스트', '신입 사원', '편집자', '제과장'],
  worker2: ['건축가', '사진사', '물리학자', '바리스타'],
  trade: ['짐꾼', '문지기', '대장장이', '측량사', '묘지기', '우편배달부', '심판관', '열쇠공', '사냥꾼', '견습 신관', '요리사', '청소부'],
  shop: ['국밥집', '문구점', '목욕탕', '철물점', '세탁소', '꽃집', '만두 가게', '수선집', '빵집', '분식집'],
  place: ['무너진 탑', '잿빛 성', '얼음 항구', '지하 왕국', '제7구역', '하늘섬', '사막 도시'],
  relic: ['붓', '부러진 창', '녹슨 종', '나무 검', '돌 주사위', '빈 책', '은방울'],
  crag: ['낙엽', '청람', '백로', '석운', '월하', '한천', '송풍'],
  animal: ['고양이', '너구리', '수달', '오리', '두더지', '곰', '여우', '거북이', '펭귄', '부엉이'],
  food: ['된장국', '감자전', '귤', '계란말이', '잔치국수', '옥수수', '팥빵', '김밥', '수제비'],
  theme: ['의자', '골목', '소금', '지도', '거울', '시계', '종이', '담장', '다리', '옷깃'],
  theme2: ['침묵', '권력', '노동', '기억', '이웃'],
  skill: ['회의', '기록', '협상', '가격', '질문', '정리', '거절', '집중', '저축', '말하기', '피드백', '산책'],
  matter: ['이끼', '파도', '곰팡이', '혜성', '번개', '균사', '뼈', '온도', '중력', '철새', '소음'],
  town: ['강릉', '통영', '군산', '목포', '제천', '남해', '영주', '삼척', '공주'],
  number: ['3', '4', '5', '7', '9', '12'],
};

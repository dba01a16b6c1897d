import type { Texts } from '../../features'

export const NAME_TAKEN: Texts[number] = [
  '这个名字已经有人用了',
  'That name is taken',
  '이미 사용 중인 이름입니다',
]

export const err: Texts = {
  32053: ['请输入名字', 'Your name', '이름을 입력하세요'],
  32054: ['开始旅程', 'Set out', '모험 시작'],
  36011: [
    '很久以前，守灯人把八种光藏进了山谷。光里生出了精灵。今天，轮到你提灯上路了。',
    'Long ago the lantern keepers hid eight lights in the valley. Out of the light came the creatures. Today the lantern is yours.',
    '먼 옛날, 등불지기들이 여덟 가지 빛을 골짜기에 숨겼습니다. 그 빛에서 정령이 태어났지요. 오늘은 당신이 등불을 들고 떠날 차례입니다.',
  ],
  37001: ['登录', 'Sign in', '로그인'],
  37002: [
    '适度游戏，合理安排时间。',
    'Play responsibly, and remember to take breaks.',
    '게임은 적당히, 휴식도 잊지 마세요.',
  ],
  37003: ['输入任意账号即可开始', 'Any account name will do', '아무 계정이나 입력하면 시작할 수 있습니다'],
  37004: ['请输入账号和密码', 'Enter your account and password', '계정과 비밀번호를 입력하세요'],
  37005: ['请输入账号', 'Enter your account', '계정을 입력하세요'],
  37006: [
    '账号须为至少 6 位字母或数字',
    'Account names need at least 6 letters or digits',
    '계정은 영문 또는 숫자 6자 이상이어야 합니다',
  ],
  37007: ['请输入密码', 'Enter your password', '비밀번호를 입력하세요'],
  37008: [
    '密码须为至少 6 位字母或数字',
    'Passwords need at least 6 letters or digits',
    '비밀번호는 영문 또는 숫자 6자 이상이어야 합니다',
  ],
  37009: ['账号不能为空', 'The account name can’t be empty', '계정은 비워 둘 수 없습니다'],
  37010: ['账号登录', 'Account', '계정 로그인'],
  37013: ['维护公告', 'Maintenance', '점검 안내'],
  37014: ['最近登录', 'Recent', '최근 접속'],
  37015: [
    '首次进入需要多等一会儿',
    'The first load takes a little longer',
    '첫 접속은 시간이 조금 더 걸립니다',
  ],
  37016: ['正在进入世界…', 'Entering the world…', '월드에 입장하는 중…'],
  37017: ['点击空白处关闭', 'Tap outside to close', '빈 곳을 누르면 닫힙니다'],
  37018: ['连接断开，正在重连…', 'Connection lost. Reconnecting…', '연결이 끊겼습니다. 다시 연결하는 중…'],
  37019: [
    '账号已在其他设备登录',
    'Your account was signed in on another device',
    '다른 기기에서 이 계정으로 로그인했습니다',
  ],
  37020: [
    '重连失败，请重新登录',
    'Couldn’t reconnect. Please sign in again',
    '연결에 실패했습니다. 다시 로그인해 주세요',
  ],
  37021: [
    '网络异常，请刷新页面',
    'Network error. Please reload the page',
    '네트워크 오류입니다. 페이지를 새로고침해 주세요',
  ],
  37022: ['提示', 'Notice', '알림'],
  37023: ['确定', 'OK', '확인'],
  37024: ['名字太长了', 'That name is too long', '이름이 너무 깁니다'],
  37025: ['名字至少 2 个字', 'Names need at least 2 characters', '이름은 2자 이상이어야 합니다'],
  37026: ['名字至少 3 个字', 'Names need at least 3 characters', '이름은 3자 이상이어야 합니다'],
  37027: [
    '名字只能用文字和数字',
    'Names can only use letters and digits',
    '이름에는 문자와 숫자만 쓸 수 있습니다',
  ],
  37028: NAME_TAKEN,
  37029: ['这个名字不能使用', 'That name isn’t allowed', '사용할 수 없는 이름입니다'],
  37030: ['请先取个名字', 'Choose a name first', '먼저 이름을 지어 주세요'],
  37031: ['温馨提示', 'Please note', '안내'],
  37032: ['同意', 'Agree', '동의'],
  37035: [
    '带上灯，带上伙伴，出发！',
    'Grab your lantern, gather your friends, and off you go!',
    '등불을 들고 동료와 함께 출발!',
  ],
  37036: ['祝你旅途愉快', 'Enjoy your journey', '즐거운 여행 되세요'],
  37037: ['请牢记你的账号', 'Don’t forget your account name', '계정을 꼭 기억해 두세요'],
  // The greatest weight of a name: a letter or digit counts 1, any other character 3.
  37039: ['12', '12', '12'],
  // The colour around texts that name none.
  37040: ['2B1B45', '2B1B45', '2B1B45'],
  37041: [
    '服务器正在维护，请稍后再来',
    'The server is under maintenance. Please come back later',
    '서버 점검 중입니다. 잠시 후 다시 접속해 주세요',
  ],
  37042: ['将于', ' opens on', ' 오픈 예정:'],
  37043: ['开启', '(valley time)', '(골짜기 시간)'],
  37053: ['${str0}-${str1}区', 'Servers ${str0}-${str1}', '${str0}-${str1} 서버'],
  37054: ['${str0}区', 'Server ${str0}', '${str0} 서버'],
  37055: [
    '服务器已满，请选择其他服务器',
    'This server is full. Please choose another',
    '서버가 가득 찼습니다. 다른 서버를 선택하세요',
  ],
  37058: ['月', '/', '월 '],
  37059: ['日', ',', '일'],
  37060: ['同意', 'Agree', '동의'],
  37061: ['不同意', 'Decline', '동의 안 함'],
  37075: ['去看看', 'Take a look', '보러 가기'],
  37076: ['以后再说', 'Later', '나중에'],
}

export const refusals: Texts = {
  1: [
    '登录已失效，请重新登录',
    'Your session has expired. Please sign in again',
    '로그인이 만료되었습니다. 다시 로그인해 주세요',
  ],
  7: [
    '账号已在其他设备登录',
    'Your account was signed in on another device',
    '다른 기기에서 이 계정으로 로그인했습니다',
  ],
}

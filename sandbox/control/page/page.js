const LONGEST_LOG = 500;

const CHOICES = {
  state: ['Anon', 'Registered', 'PartRegistered', 'Verified', 'Expired'],
  userType: ['Student', 'Staff'],
  tracking: ['undetermined', 'granted', 'denied'],
  push: ['undetermined', 'granted', 'denied'],
  photos: ['undetermined', 'granted', 'denied'],
  camera: ['undetermined', 'granted', 'denied'],
  consent: [null, true, false],
  review: [true, false, 'fails'],
  update: ['none', 'available', 'downloading', 'pending', 'check-error', 'download-error'],
  clipboard: ['works', 'fails'],
  opener: ['works', 'fails'],
  'nexalume-fake-door-v2': ['off', 'version-a', 'version-b', 'version-c'],
};

const FAULTS = {
  'Account service down': { match: 'account/', answer: 'cut', times: 'all' },
  'Everything down, as in a dead spot': { match: '*', answer: 'cut', times: 'all' },
  'Saving a perk fails': { match: 'POST saved/perks', answer: '500' },
  'Giveaway entry refused': { match: 'POST content/competitions', answer: '409' },
  'Giveaway entry slow': { match: 'POST content/competitions', delay: '3000' },
  'Access details missing': { match: '/access-details', answer: '404', times: 'all' },
  'Empty home tab': { match: 'cms/api/app-homescreens', answer: '200', body: '{"docs":[]}' },
  'A campaign at launch': {
    match: 'campaignSettings',
    answer: '200',
    times: 'all',
    body: '{"name":"spring","startDate":null,"endDate":null,"redirectAnonHomepage":true}',
  },
  'A code that lasts 5 s': {
    match: 'lookup/',
    answer: '200',
    body: '{"valueToEncode":"QXC.7F3K92QD","valueToDisplay":"7F3K92QD","displayUntil":"@now+5s"}',
  },
  'Renewal of tokens refused': {
    match: 'POST id/oauth/token',
    answer: '403',
    body: '{"error":"invalid_grant","error_description":"Unknown or invalid refresh token."}',
  },
  'Firewall script missing': { match: 'waf/', answer: '404', times: 'all' },
};

const HAPPENINGS = {
  link: { url: 'quorvex://partners/larkfield/view' },
  attribution: {
    deepLinkStatus: 'FOUND',
    data: { deep_link_value: '/lists/summer', link: '{www}/GB/en-GB/lists/summer', campaign: 'c1', utm_source: 's' },
  },
  install: {
    status: 'success',
    data: { deep_link_value: '/lists/summer', link: '{www}/GB/en-GB/lists/summer', campaign: 'c1', utm_source: 's' },
  },
  push: {
    action: 'deeplink',
    url: '{www}/GB/en-GB/lists/summer',
    additionalData: { utm_source: 's', campaign: 'c1' },
  },
  inapp: {
    event: 'shown',
    message: { id: 'm1', type: 'modal', variantId: 3 },
    button: { text: 'Go', url: '{www}/GB/en-GB/lists/summer' },
    interaction: true,
  },
  block: {
    placeholderId: 'home_block',
    event: 'click',
    contentBlock: { id: 'cb-1', name: 'Spring banner' },
    action: { type: 'deeplink', name: 'Go', url: '{www}/GB/en-GB/lists/summer' },
  },
  appstate: { state: 'background' },
};

const byId = (id) => document.getElementById(id);

function make(tag, properties, ...children) {
  const element = Object.assign(document.createElement(tag), properties);
  element.append(...children);
  return element;
}

function notify(text) {
  byId('notice').textContent = text;
}

/** Gives the answer's JSON, or nothing after telling the reader what went wrong. */
async function ask(method, address, body) {
  try {
    const answer = await fetch(address, { method, body });
    if (answer.ok) {
      notify('');
      return await answer.json();
    }
    notify(await answer.text());
  } catch {
    notify('The services don’t answer.');
  }
  return undefined;
}

let state;

async function change(path, value) {
  const part = path.reduceRight((inner, name) => ({ [name]: inner }), value);
  const changed = await ask('PATCH', '/state', JSON.stringify(part));
  if (changed) show(changed);
}

/** A control that fits the value: a list of choices, a switch, a number, a text or JSON. */
function field(path, value, label = path.at(-1)) {
  const choices = CHOICES[path.at(-1)];

  if (choices) {
    const options = choices.map((choice) =>
      make('option', { value: JSON.stringify(choice), selected: choice === value }, String(choice ?? 'never asked')),
    );
    const isOther = !choices.includes(value);
    if (isOther) options.push(make('option', { value: JSON.stringify(value), selected: true }, JSON.stringify(value)));
    const select = make('select', { onchange: () => change(path, JSON.parse(select.value)) }, ...options);
    return make('label', {}, label, select);
  }
  if (typeof value === 'boolean') {
    const input = make('input', { type: 'checkbox', checked: value, onchange: () => change(path, input.checked) });
    return make('label', { className: 'switch' }, input, label);
  }
  if (typeof value === 'object' && value !== null) {
    const area = make('textarea', { rows: 2, value: JSON.stringify(value) });
    area.onchange = () => {
      try {
        change(path, JSON.parse(area.value));
      } catch (error) {
        notify(`${label}: ${error.message}`);
      }
    };
    return make('label', { className: 'wide' }, label, area);
  }
  const isNumber = typeof value === 'number';
  const input = make('input', { type: isNumber ? 'number' : 'text', value: value ?? '', placeholder: 'none' });
  // An emptied text stays a text, an emptied "none" stays none.
  const read = () => (isNumber ? input.valueAsNumber : input.value || (value === null ? null : ''));
  input.onchange = () => change(path, read());
  return make('label', {}, label, input);
}

/** Boxes first, then switches, then lists, so that all stand in rows. */
const ranks = { boolean: 1, object: 2 };
const rank = (value) => (value === null ? 0 : (ranks[typeof value] ?? 0));

const fields = (path, record) =>
  Object.entries(record)
    .sort(([, one], [, other]) => rank(one) - rank(other))
    .map(([name, value]) => field([...path, name], value));

function showMember() {
  const name = byId('member').value;
  const { account, ...rest } = state.members[name];
  byId('member-fields').replaceChildren(
    ...fields(['members', name, 'account'], account),
    ...fields(['members', name], rest),
  );
}

function show(newState) {
  state = newState;
  const select = byId('member');
  if (!select.options.length) {
    select.append(
      ...Object.entries(state.members).map(([value, { account }]) =>
        make('option', { value }, `${value} – ${account.name}`),
      ),
    );
  }
  showMember();
  byId('visitor-fields').replaceChildren(
    ...fields(['visitor'], state.visitor),
    field(['tokens', 'seconds'], state.tokens.seconds, 'life of a token, s'),
    field(['extraBenefits'], state.extraBenefits),
  );
  byId('flag-fields').replaceChildren(...fields(['flags'], state.flags));
  byId('device-fields').replaceChildren(...fields(['device'], state.device));
}

async function refresh() {
  const current = await ask('GET', '/state');
  if (current) show(current);
  await showFaults();
}

async function reset(query) {
  const changed = await ask('POST', `/reset${query}`);
  if (changed) show(changed);
  await showFaults();
}

async function showFaults() {
  const faults = (await ask('GET', '/fault')) ?? [];
  byId('faults').replaceChildren(
    ...faults.map(({ match, answer, times, delayMs }) => {
      const outcome = [answer, delayMs && `${delayMs} ms late`].filter(Boolean).join(', ');
      return make('li', {}, `${match} → ${outcome} (${times === 'all' ? 'until cleared' : `${times} ×`})`);
    }),
  );
}

function prepareFaults() {
  const form = byId('fault');
  const presets = byId('fault-presets');
  presets.append(make('option', { value: '' }, '…'), ...Object.keys(FAULTS).map((name) => make('option', {}, name)));
  presets.onchange = () => {
    const preset = { answer: '', times: '1', delay: '', body: '', ...FAULTS[presets.value] };
    for (const [name, value] of Object.entries(preset)) form.elements[name].value = value;
  };
  form.onsubmit = async (event) => {
    event.preventDefault();
    const { body, ...values } = Object.fromEntries(new FormData(form));
    const given = Object.entries(values).filter(([, value]) => value);
    if (await ask('POST', `/fault?${new URLSearchParams(given)}`, body)) await showFaults();
  };
  byId('clear-faults').onclick = async () => {
    await ask('DELETE', '/fault');
    await showFaults();
  };
}

function prepareHappenings() {
  const form = byId('happening');
  const { what, body } = form.elements;
  const fill = () => {
    body.value = JSON.stringify(HAPPENINGS[what.value], null, 2);
  };
  what.append(...Object.keys(HAPPENINGS).map((name) => make('option', {}, name)));
  what.onchange = fill;
  fill();
  form.onsubmit = async (event) => {
    event.preventDefault();
    const answer = await ask('POST', `/fire/${what.value}`, body.value);
    if (answer) notify(answer.reached ? `Reached open apps: ${answer.reached}.` : 'No app is open.');
  };
}

function logRow(entry) {
  const { n, at, kind, what, status, mistake, ...rest } = entry;
  const isFailure = Boolean(mistake) || status >= 400;
  const outcome = kind === 'record' ? 'record' : (status ?? '…');
  const summary = make(
    'summary',
    { className: isFailure ? 'failed' : '' },
    make('time', { dateTime: at }, new Date(at).toLocaleTimeString('en-GB')),
    make('span', { className: 'outcome' }, String(outcome)),
    make('span', {}, what, ...(mistake ? [make('div', { className: 'mistake' }, mistake)] : [])),
  );
  return make('li', {}, make('details', {}, summary, make('pre', {}, JSON.stringify(rest, null, 2))));
}

let lastShown = 0;

async function followLog() {
  const filter = new URLSearchParams(new FormData(byId('log-filter')));
  filter.set('after', lastShown);
  try {
    const entries = await (await fetch(`/log?${filter}`)).json();
    // An unanswered request is left for the next look, and with it all that came later; after a while it counts.
    const isPending = ({ kind, status, at }) =>
      kind === 'request' && status === null && Date.now() - Date.parse(at) < 5000;
    const firstPending = entries.findIndex(isPending);
    const settled = firstPending < 0 ? entries : entries.slice(0, firstPending);
    const list = byId('log');
    settled.forEach((entry) => list.prepend(logRow(entry)));
    while (list.children.length > LONGEST_LOG) list.lastChild.remove();
    lastShown = settled.at(-1)?.n ?? lastShown;
  } catch {
    // Started anew, the services count from one again.
    lastShown = 0;
  }
}

function restartLog() {
  byId('log').replaceChildren();
  lastShown = 0;
  return followLog();
}

async function keepFollowingLog() {
  await followLog();
  setTimeout(keepFollowingLog, 1000);
}

byId('app-link').href = location.origin.replace('//control.', '//app.');
byId('member').onchange = showMember;
byId('fill-saved').onclick = async () => {
  const changed = await ask('POST', `/saved?member=${byId('member').value}&count=800`);
  if (changed) show(changed);
};
byId('reset').onclick = () => reset('');
byId('reset-flags-off').onclick = () => reset('?flags=off');
byId('log-filter').oninput = restartLog;
byId('log-filter').onsubmit = (event) => event.preventDefault();
byId('clear-log').onclick = async () => {
  await ask('DELETE', '/log');
  await restartLog();
};
prepareFaults();
prepareHappenings();
refresh();
keepFollowingLog();
// The app, tests and other people change the state too.
window.addEventListener('focus', refresh);

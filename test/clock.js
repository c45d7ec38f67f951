// Every test begins on the same morning in China's time zone, whatever this machine's clock and zone say.
const zone = 'Asia/Shanghai';
const morning = Date.parse('2027-03-10T10:00:00+08:00');
process.env.TZ = zone;

/** Puts the clock of a realm ahead. Phones and browsers get it as text, so it knows nothing of this file. */
function putAhead(realm, ahead) {
  const {Date: Clock} = realm;
  const {now} = Clock;
  Clock.now = () => now() + ahead;
  realm.Date = new Proxy(Clock, {
    construct: (_, parts, made) => Reflect.construct(Clock, parts.length ? parts : [now() + ahead], made),
  });
}

/** A script that lets other realms begin on that morning, too; those that share it have the same time. */
const script = () => `(${putAhead})(globalThis, ${morning - Date.now()})`;

module.exports = {zone, morning, putAhead, script};

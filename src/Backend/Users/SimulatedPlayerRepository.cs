using Backend.Arenas;
using Backend.Store;
using Infrastructure.Clocks;
using Infrastructure.Cloud;

namespace Backend.Users;

/// The simulated players of the online world, and what is known of any player: name, level, power and last visit. The identity and progress of simulated
/// players are calculated from its random seed and its age. They have records only so that others can read them like real users. The age only
/// increases, so nobody loses progress if the server's clock is set back.
public sealed class SimulatedPlayerRepository(BackendStore store, ISimulatedPlayersContent content, ITimeProvider clock)
{
    public const double Day = 24 * 60 * 60 * 1000;

    const string Prefix = UserIdFormat.SimulatedPrefix, AgeNode = "world/age", CountNode = "world/lords", ClosedNode = "world/closed";
    const int StayPurpose = 1, PacePurpose = 2, HabitPurpose = 3, SessionPurpose = 4, FacePurpose = 5, StrengthPurpose = 6, OtherPurpose = 7, ArenaPurpose = 8;
    const double ArrivalsADay = 5, MeanStay = 240, LongestStay = 2400, LongestPause = 30;
    const long Exact = 1000, Stored = 60_000, ShortestClosure = 60 * 60_000;
    const int ClosuresKept = 100;

    readonly List<SimulatedPlayerTraits> first = [], later = [];
    int? seed;
    double age;
    long seen, storedAt;

    public int Seed => ReadSeedAndAge().Seed;
    /// The age of the simulated online world in days.
    public double Age => ReadSeedAndAge().Age;
    public long Now => clock.Now.toTimestamp();
    /// The number of simulated players who have ever joined this world.
    public int Count => First.Count + (int)(Age * ArrivalsADay);

    List<SimulatedPlayerTraits> First
    {
        get
        {
            if (first.Count == 0)
                first.AddRange(Enumerable.Range(1, (int)(LongestStay * ArrivalsADay))
                    .Select(turn => Make(-turn, -turn / ArrivalsADay)).Where(traits => traits.End > 0));
            return first;
        }
    }

    public static long LastSeenWorld(BackendStore store) => store.Read<WorldAge>(AgeNode)?.seen ?? 0;

    public static bool IsSimulated(string userId) => userId.StartsWith(Prefix);

    /// Where the points are stored that simulated players have won or lost against real ones.
    public static string ArenaMovesPath(string arena) => $"arenas/{arena}/moves";

    public static string IdOf(int number) => $"{Prefix}{number}";

    public static int NumberOf(string userId) => int.TryParse(userId.AsSpan(Prefix.Length), out var number) ? number : -1;

    internal SimulatedPlayerTraits Find(int number)
    {
        if (number < First.Count) return First[number];
        while (later.Count <= number - First.Count) later.Add(Make(First.Count + later.Count, later.Count / ArrivalsADay));
        return later[number - First.Count];
    }

    public bool Exists(string userId) => IsSimulated(userId) && NumberOf(userId) is >= 0 and var number && number < Count;

    /// The numbers of the simulated players who haven't stopped playing on this day. Days are counted from the creation of the online world.
    public IEnumerable<int> ActiveOn(double day) => Enumerable.Range(0, First.Count + (int)(day * ArrivalsADay)).Where(number => Find(number).End > day);

    /// Converts a day of the simulated world to Unix milliseconds. Days are counted from the creation of the world.
    public long TimeOf(double day) => clock.Now.toTimestamp() - (long)((Age - day) * Day);

    public double DayOf(long time) => Age - (clock.Now.toTimestamp() - time) / Day;

    public double ProgressDaysOf(int number, double? at = null)
    {
        var traits = Find(number);
        return Math.Max(0, (LastPlaySession(number, at ?? Age) - traits.Arrival) * traits.Pace);
    }

    /// The number of days after which a regular player would have made as much progress as this simulated one.
    public double ProgressDaysOf(string userId) => ProgressDaysOf(NumberOf(userId));

    /// Active simulated players whose progress is closest to that of a regular player after this many days, the closest first.
    public List<string> NearestByDays(double days, int count) =>
        [.. ActiveOn(Age).OrderBy(number => Math.Abs(ProgressDaysOf(number) - days)).Take(count).Select(IdOf)];

    public SimulatedPlayerProgressData StatsOf(int number, double? at = null)
    {
        var stats = content.StatsAfter(ProgressDaysOf(number, at));
        var strength = .85 + .3 * StableRandom.Of(Seed, number, StrengthPurpose);
        return stats with { PartyPower = (int)(stats.PartyPower * strength), ArmyPower = (int)(stats.ArmyPower * strength) };
    }

    /// The arena score of a simulated player. Players of the same progress differ a little, and the score changes on each day they play. `moved` is what they
    /// won or lost against real players.
    public int ArenaScoreOf(int number, int? moved = null)
    {
        var (traits, last) = (Find(number), LastPlaySession(number, Age));
        var luck = .85 + .3 * StableRandom.Of(Seed, number, ArenaPurpose) + .06 * StableRandom.Of(Seed, number, ArenaPurpose, (long)last) - .03;
        moved ??= store.Read<ArenaMoves>(ArenaMovesPath("ruzori"))?.by.GetValueOrDefault(number) ?? 0;
        return Math.Max(0, (int)(content.ArenaScoreAfter(Math.Max(0, (last - traits.Arrival) * traits.Pace)) * luck) + moved.Value);
    }

    public int PowerOf(string userId)
        => IsSimulated(userId) ? StatsOf(NumberOf(userId)).ArmyPower : Record(userId) is { } record ? record.totalArmyPower ?? record.power ?? 0 : 0;

    public int LevelOf(string userId) => IsSimulated(userId) ? StatsOf(NumberOf(userId)).Level : Record(userId)?.playerLevel ?? 0;

    public long LastSeen(string userId)
    {
        var lastSeen = Record(userId)?.lastSeenTime ?? 0;
        if (!IsSimulated(userId)) return lastSeen;
        var session = TimeOf(LastPlaySession(NumberOf(userId), Age));
        return lastSeen > session && lastSeen <= clock.Now.toTimestamp() ? lastSeen : session;
    }

    /// The time since when a player counts as absent, in Unix milliseconds. Excludes times when the world was closed, since nobody could play then.
    public long AbsentSince(string userId, long now)
    {
        var seen = LastSeen(userId);
        if (IsSimulated(userId)) return seen;
        return seen + Closures().Sum(closure => Math.Max(0, Math.Min(now, closure.to) - Math.Max(seen, closure.from)));
    }

    /// Records that the online world was closed since it was last used, so that players don't count as absent for this time. Must be called before anything
    /// else uses the world.
    public void RecordDowntime()
    {
        if (LastSeenWorld(store) is not (> 0 and var from) || Now - from < ShortestClosure) return;
        var closed = Closures();
        closed.Add(new() { from = from, to = Now });
        if (closed.Count > ClosuresKept) closed.RemoveAt(0);
        store.Write(ClosedNode, closed);
    }

    List<WorldClosure> Closures() => store.Read<List<WorldClosure>>(ClosedNode) ?? [];

    /// A player's entry in a leaderboard, for the answer of a server function.
    public object Row(string userId, int score, int rank)
    {
        var record = Record(userId);
        return new { userId, rank, score, record?.name, record?.guildTag, record?.avatar };
    }

    public string NameOf(string userId) => Record(userId)?.name ?? "";

    /// The seed of a simulated player's heroes.
    public int SeedOf(string userId) => StableRandom.HashOf(userId) ^ Seed;

    /// A random number from 0 to 1 for a decision or property of a player or guild. `purpose` names what it is for, `id` for example the event concerned. The
    /// same arguments always give the same number.
    public double Chance(string userId, string purpose, string id) =>
        StableRandom.Of(Seed, IsSimulated(userId) ? NumberOf(userId) : StableRandom.HashOf(userId),
            OtherPurpose, (long)StableRandom.HashOf(purpose) << 32 | (uint)StableRandom.HashOf(id));

    /// Returns the party of a simulated player as JSON, in the format of ISimulatedPlayersContent.PartyOf. It stays the same for a whole day.
    public string PartyOf(string userId, SimulatedPartyRequirements requirements) => PartiesOf([userId], requirements)[0];

    public IReadOnlyList<string> PartiesOf(IReadOnlyList<string> userIds, SimulatedPartyRequirements requirements) =>
        content.PartiesOf([.. userIds.Select(userId => new SimulatedPlayerSeed(SeedOf(userId), (int)ProgressDaysOf(NumberOf(userId), Math.Floor(Age))))],
            requirements);

    /// The player's play sessions that begin between these times, in order.
    public IReadOnlyList<PlaySessionPeriod> PlaySessions(string userId, long from, long to) =>
        [.. PlaySessions(NumberOf(userId), DayOf(from), DayOf(to)).OrderBy(session => session.Start)
            .Select(session => new PlaySessionPeriod(TimeOf(session.Start), TimeOf(session.End)))];

    /// The play sessions of a simulated player that begin between these two days of the world.
    public IEnumerable<(double Start, double End)> PlaySessions(int number, double from, double to)
    {
        var traits = Find(number);
        for (var day = Math.Floor(Math.Max(from, traits.Arrival)); day <= Math.Min(to, traits.End); day++)
        {
            if (StableRandom.Of(Seed, number, HabitPurpose, (long)day) >= traits.ChanceOfADay) continue;
            for (var turn = 0; turn < traits.SittingsADay; turn++)
            {
                var start = day + (turn + .9 * StableRandom.Of(Seed, number, SessionPurpose, (long)day * 4 + turn)) / traits.SittingsADay;
                if (start >= from && start >= traits.Arrival && start <= to && start <= traits.End) yield return (start, start + traits.SittingLength);
            }
        }
    }

    /// Creates the user record of each simulated player who has joined by now, so that it can be read like that of a real player. isEnough can stop this
    /// early. The result is then false, and the next call creates the others.
    public bool CreateRecords(Func<bool>? isEnough = null)
    {
        var (known, count) = ((int?)store.Read(CountNode) ?? 0, Count);
        if (known >= count) return true;
        do store.Write($"{UserRecords.Full}/{IdOf(known)}", NewRecord(known));
        while (++known < count && isEnough?.Invoke() != true);
        store.Write(CountNode, known);
        return known == count;
    }

    /// Updates the level, power, avatar, arena score and last visit in a simulated player's user record, so that it can be read like that of a real player.
    public void RefreshRecord(string userId)
    {
        if (!Exists(userId)) return;
        CreateRecords();
        var (record, time) = (Record(userId), LastSeen(userId));
        if (store.ReadText($"{UserRecords.Public}/{userId}") != null && Math.Abs((record?.lastSeenTime ?? 0) - time) < Stored) return;
        store.ChangeUser(userId, own => Fill(own, NumberOf(userId), time), isLookedAt: true);
    }

    /// Records that a simulated player was active at this time because of something that others see, such as a chat message.
    public void RecordActivity(string userId, long time)
    {
        if (Exists(userId)) store.ChangeUser(userId, own => Fill(own, NumberOf(userId), Math.Max(time, LastSeen(userId))));
    }

    UserRecord? Record(string userId) => store.FindUser(userId);

    UserRecord NewRecord(int number)
    {
        var record = new UserRecord { name = NameFor(number), isSimulated = true };
        Fill(record, number, TimeOf(LastPlaySession(number, Age)));
        return record;
    }

    void Fill(UserRecord record, int number, long time)
    {
        var (stats, heroes) = (StatsOf(number), content.AvatarHeroIds);
        (record.playerLevel, record.prestigeLevel) = (stats.Level, stats.PrestigeLevel);
        (record.power, record.totalArmyPower) = (stats.PartyPower, stats.ArmyPower);
        (record.charactersAmount, record.dragonsAmount, record.lastSeenTime) = (stats.Heroes, stats.Dragons, time);
        record.avatar = new()
        {
            id = heroes.Count == 0 ? 0 : heroes[(int)(heroes.Count * StableRandom.Of(Seed, number, FacePurpose))],
            prestige = stats.Prestige > 0 ? stats.Prestige : null,
        };
        record.ruzOriScore = ArenaScoreOf(number);
    }

    /// The name of the simulated player with this number. The step by which the numbers move through all possible names has no common divisor with their
    /// count, so that none is repeated.
    string NameFor(int number)
    {
        const long Step = 7919;
        var (beginnings, endings) = (content.NameBeginnings, content.NameEndings);
        var index = (int)((number * Step + (uint)Seed) % (beginnings.Count * endings.Count));
        var name = beginnings[index / endings.Count] + endings[index % endings.Count];
        return store.FreeName(IdOf(number), name) ?? $"{name}{number}";
    }

    double LastPlaySession(int number, double at)
    {
        var traits = Find(number);
        at = Math.Min(at, traits.End);
        for (var day = Math.Floor(at); day >= Math.Max(Math.Floor(traits.Arrival), at - LongestPause); day--)
        {
            var last = double.MinValue;
            foreach (var (start, end) in PlaySessions(number, day, Math.Min(at, day + .999999))) last = Math.Max(last, Math.Min(end, at));
            if (last > double.MinValue) return last;
        }
        return Math.Max(traits.Arrival, at - LongestPause);
    }

    /// Creates the traits of a simulated player. `turn` is his place in the order of arrival, `arrival` the day on which he joins the world. Lengths of stay
    /// are spread evenly, so that about as many players leave as join.
    SimulatedPlayerTraits Make(int turn, double arrival)
    {
        var spread = (turn * .6180339887498949 + StableRandom.Of(Seed, 0, StayPurpose)) % 1;
        var (kind, within) = (StableRandom.Of(Seed, turn, PacePurpose), StableRandom.Of(Seed, turn, PacePurpose, 1));
        var pace = kind < .2 ? 1.4 + .5 * within : kind < .55 ? .8 + .4 * within : .02 * Math.Pow(25, within);
        return new(arrival, Math.Min(LongestStay, -MeanStay * Math.Log(1 - Math.Abs(spread))), pace);
    }

    (int Seed, double Age) ReadSeedAndAge()
    {
        var now = clock.Now.toTimestamp();
        if (seed is { } known && now >= seen && now - seen < Exact) return (known, age);

        var row = store.Read<WorldAge>(AgeNode);
        if (row?.seed is { } stored && stored != seed)
        {
            first.Clear();
            later.Clear();
        }
        (seed, storedAt) = (row?.seed ?? seed ?? store.CreateSeed(), row?.seen ?? now);
        var days = (row?.age ?? 0) + Math.Max(0, now - storedAt) / Day;
        (age, seen) = (days, now);
        if (row == null || now < storedAt || now - storedAt > Stored) store.Write(AgeNode, new WorldAge { seed = seed, age = days, seen = now });
        return (seed.Value, age);
    }

    /// How old the world was when it was last used.
    sealed class WorldAge : StoredRecord
    {
        public int? seed;
        public double age;
        public long seen;
    }

    /// A time in which nobody could play.
    sealed class WorldClosure
    {
        public long from, to;
    }
}

public readonly record struct PlaySessionPeriod(long Start, long End);

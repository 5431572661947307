using System.Diagnostics;
using System.Text.Json.Serialization;
using Backend.Chats;
using Backend.Guilds;
using Backend.Store;
using Backend.Users;
using Infrastructure.Clocks;
using Infrastructure.Cloud;

namespace Backend.Simulation;

/// Simulates what simulated players do with each other and with real players. Runs on demand, up to the present time.
sealed partial class PlayerSimulation(
    BackendStore store, SimulatedPlayerRepository simulatedPlayers, GuildRepository guilds, GuildMembershipService membership, ChatRepository chats,
        GuildChestTaskTracker guildTaskTracker, ISimulatedPlayersContent content, ITimeProvider clock)
{
    const string Node = "world/society";
    const long Pause = 10_000, Hour = 60 * 60 * 1000, Day = 24 * Hour;
    const int MinToBeLively = 16, DaysUntilForgotten = 5, MembersWithoutInvitation = 18;

    static readonly TimeSpan timeSlice = TimeSpan.FromMilliseconds(8);

    long lastLook;

    public void RefreshRecord(string userId) => simulatedPlayers.RefreshRecord(userId);

    /// Simulates what the simulated players and their guilds have done up to now. Call it before reading guilds, chats or leaderboards.
    public void CatchUp()
    {
        var now = clock.Now.toTimestamp();
        if (Math.Abs(now - lastLook) < Pause) return;
        lastLook = now;
        simulatedPlayers.CreateRecords();
        var today = (long)Math.Floor(simulatedPlayers.Age);
        List<string> shared = [];                                 // guilds with real members
        if (store.Read<SimulatedDay>(Node) is not { } state) CreateGuilds(now);
        else
        {
            var all = guilds.All();
            for (var day = state.day + 1; day <= today; day++) SimulateDay(day, all);
            shared = [.. all.Where(HasRealMember).Select(guild => guild.guildId)];
            var requestedGuilds = guilds.GuildsWithRequests();                           // guilds that real players ask to join; the others need no look
            foreach (var known in all.Where(guild => HasRealMember(guild) || requestedGuilds.Contains(guild.guildId) || guild.ClampFutureTimes(now)))
                if (guilds.Find(known.guildId) is { } guild) HandleRequests(guild, now);          // read anew: when a player joins one guild, he leaves another
            InviteGuildless(now);
        }
        store.Write(Node, new SimulatedDay { day = today });
        SimulateChats(shared, now);
    }

    /// Simulates some of the days that have passed in the online world since the last simulation. A single call is short enough not to delay a frame. False
    /// while there are more days to simulate.
    public bool CatchUpStep()
    {
        var start = Stopwatch.GetTimestamp();
        if (store.Read<SimulatedDay>(Node) is not { } state) return true;                  // the guilds are created when somebody first asks for them
        if (!simulatedPlayers.CreateRecords(IsTimeUp)) return false;
        var (all, day, today) = (guilds.All(), state.day, (long)Math.Floor(simulatedPlayers.Age));
        if (day >= today) return true;
        do SimulateDay(++day, all);
        while (day < today && !IsTimeUp());
        store.Write(Node, new SimulatedDay { day = day });
        return day == today;

        bool IsTimeUp() => Stopwatch.GetElapsedTime(start) > timeSlice;
    }

    /// Creates the first guilds, each of simulated players of similar strength. Three in ten are large, the others have only a few members. Some players of
    /// every strength remain without a guild.
    void CreateGuilds(long now)
    {
        var players = simulatedPlayers.ActiveOn(simulatedPlayers.Age).Select(number => (Number: number, Power: simulatedPlayers.StatsOf(number).ArmyPower))
            .OrderByDescending(player => player.Power).ToList();
        var all = content.Guilds;
        var count = Math.Min(all.Count, 100);
        var seats = Enumerable.Range(0, count).Sum(SizeOf);
        var joining = new Queue<(int Number, int Power)>(
            players.Where((_, turn) => seats >= players.Count || turn * seats / players.Count < (turn + 1) * seats / players.Count));
        for (var index = 0; index < count && joining.Count > 0; index++)
        {
            var size = SizeOf(index);
            var members = Enumerable.Range(0, Math.Min(size, joining.Count)).Select(_ => joining.Dequeue()).ToList();
            var (profile, weakest) = (all[(index * 37 + (int)((uint)simulatedPlayers.Seed % all.Count)) % all.Count], members[^1].Power);
            var guild = new Guild
            {
                guildId = $"banner-{index}",
                displayName = profile.Name,
                tag = profile.Tag,
                description = profile.Motto,
                isSimulated = true,
                joinType = index / 2 % 2,
                difficulty = Math.Clamp(5 - index * 6 / count, 0, 5),
                requiredPower = index % 3 == 0 ? 0 : weakest / 2 / 10_000 * 10_000,
                totalDaysToAutoKick = 28,
                banner = new() { shape = Pick(index, 1, 8), symbol = Pick(index, 2, 24), color = colors[Pick(index, 3, colors.Length)] },
                regionId = regions[Pick(index, 4, regions.Length)],
                chestStart = now,
                chestPoints = Pick(index, 7, Guild.PointsForChest),          // the guild starts with some progress
                tasksCountedUntil = now,
            };
            foreach (var (member, turn) in members.Select((member, turn) => (member, turn)))
            {
                var traits = simulatedPlayers.Find(member.Number);
                var since = now - (long)(Math.Min(simulatedPlayers.Age - traits.Arrival, 300)
                    * simulatedPlayers.Chance(SimulatedPlayerRepository.IdOf(member.Number), "joined", guild.guildId) * SimulatedPlayerRepository.Day);
                guild.members[SimulatedPlayerRepository.IdOf(member.Number)] =
                    new() { rank = turn == 0 ? Guild.Leader : turn is 1 or 4 && size >= MinToBeLively ? Guild.Officer : Guild.Member, since = since };
            }
            guilds.Save(guild);
            guilds.UpdateMemberRecords(guild);
        }
    }

    /// Simulates one day of all guilds: members who have stopped playing leave, others join.
    void SimulateDay(long day, List<Guild> all)
    {
        var (time, free) = (simulatedPlayers.TimeOf(day), new Lazy<List<Free>>(() => FindGuildless(all, day)));
        foreach (var guild in all)
            foreach (var member in guild.members.Keys.ToList())
            {
                if (SimulatedPlayerRepository.IsSimulated(member)
                    ? simulatedPlayers.Find(SimulatedPlayerRepository.NumberOf(member)).End + DaysUntilForgotten >= day
                    : !GuildRankPermissions.IsToBeRemoved(guild, member, simulatedPlayers.AbsentSince(member, time), time))
                    continue;
                if (guild.members.Count == 1) FillGuild(guild, free, 1, time);            // finds a new member first, so that the guild outlives its last one
                membership.Remove(guild, member, time);
            }
        all.RemoveAll(guild => guild.members.Count == 0);

        foreach (var guild in all.Where(guild => !HasRealLeader(guild)))
        {
            var isOurs = int.TryParse(guild.guildId.Split('-')[^1], out var number);   // false for a guild that a real player founded and left
            var missing = (HasRealMember(guild) || !isOurs ? MembersWithoutInvitation : SizeOf(number)) - guild.members.Count;
            FillGuild(guild, free, Math.Min(missing, 2), time);
        }
    }

    /// Answers the requests to join a guild. If its leader is a real player, simulated players also accept his invitations or ask to join.
    void HandleRequests(Guild guild, long now)
    {
        if (guild.ClampFutureTimes(now))
        {
            guilds.Save(guild);
            // marked as seen, so that nobody comments on a chest that changed only because of the clock
            MarkChestSeen(guild);
        }
        guilds.DropExpiredRequests(guild.guildId, now);
        foreach (var (userId, request) in guilds.RequestsTo(guild.guildId, now)
            .Where(entry => entry.Request.answerAt is { } time && (time <= now || time > now + Hour)))
        {
            var isWelcome = !guild.IsFull && guild.requiredPower <= simulatedPlayers.PowerOf(userId)
                && (guilds.GuildIdOf(userId) is not { } ownGuildId || ownGuildId == request.from);
            membership.Answer(guild, userId, isWelcome, guild.LeaderId, now);
        }
        SimulateGuildmates(guild, now);
        if (!HasRealLeader(guild)) return;

        foreach (var invitedId in guilds.InvitedTo(guild.guildId, now).Where(SimulatedPlayerRepository.IsSimulated))
            if (!guild.IsFull && guilds.GuildIdOf(invitedId) == null && simulatedPlayers.Chance(invitedId, "accepts", guild.guildId) < .85)
                guilds.Enter(guild, invitedId, now);

        var age = now - guild.members.Values.Min(member => member.since);
        var hasCalled = guild.nextRecruitMessageTimestamp > now;
        var due = Math.Min(MembersWithoutInvitation, 1 + (age > 5 * 60_000 ? 1 : 0) + (int)(14 * age / (7 * Day)) + (hasCalled ? 2 : 0));
        var expectedMembers = guild.members.Count + guilds.RequestsTo(guild.guildId, now).Count;
        if (expectedMembers >= due) return;
        FillGuild(guild, new(() => FindGuildless(guilds.All(), simulatedPlayers.Age)), due - expectedMembers, now);
    }

    /// About twice a week, lets a guild invite a real player who has none.
    void InviteGuildless(long now)
    {
        const int MinLevel = 15;
        var week = 2 * now / (7 * Day);
        var recruitingGuilds = new Lazy<List<(Guild Guild, long Power)>>(() =>
        [
            .. from guild in guilds.All()
               where !guild.IsFull && guild.members.Count >= MinToBeLively && !HasRealLeader(guild) && !guilds.HasInactiveLeader(guild, now)
               select (guild, guilds.PowerOf(guild) / guild.members.Count),
        ]);
        foreach (var userId in store.Children("accounts").Select(account => account.Key))
        {
            if (store.FindUser(userId) is not { guild: null } record || (record.playerLevel ?? 0) < MinLevel) continue;
            if (now - (long)(simulatedPlayers.Chance(userId, "lonely", $"{week}") * 3 * Day) < week * 7 * Day / 2
                || !store.MarkSeen("invited", $"{userId}/{week}")) continue;
            var power = simulatedPlayers.PowerOf(userId);
            if (recruitingGuilds.Value.OrderBy(host => Math.Abs(host.Power - power)).Select(host => host.Guild).FirstOrDefault() is { } recruitingGuild)
                membership.Invite(recruitingGuild, userId, recruitingGuild.LeaderId, now);
        }
    }

    /// Lets up to `count` simulated players without a guild join this one. If a real player leads it and it isn't open to all, they send requests instead.
    void FillGuild(Guild guild, Lazy<List<Free>> free, int count, long now)
    {
        if (count <= 0) return;
        if (!HasRealLeader(guild) && !free.Value.Exists(player => player.Power >= guild.requiredPower))
            // if nobody is strong enough, the guild lowers its required power
            guild.requiredPower = free.Value.Count == 0 ? 0 : free.Value.Max(player => player.Power) / 2;
        var (level, power) = (simulatedPlayers.LevelOf(guild.LeaderId), simulatedPlayers.PowerOf(guild.LeaderId));
        for (; count > 0 && free.Value.Where(player => player.Power >= guild.requiredPower)
            .MinBy(player => (Math.Abs(player.Level - level), Math.Abs(player.Power - power))) is { } candidate; count--)
        {
            free.Value.Remove(candidate);
            var userId = SimulatedPlayerRepository.IdOf(candidate.Number);
            simulatedPlayers.RecordActivity(userId, now);
            if (guild.joinType == Guild.Open || !HasRealLeader(guild)) guilds.Enter(guild, userId, now);
            else guilds.AddRequest(guild, userId, new() { expirationDate = now + 3 * Day });
        }
    }

    List<Free> FindGuildless(List<Guild> all, double day)
    {
        var taken = all.SelectMany(guild => guild.members.Keys).Where(SimulatedPlayerRepository.IsSimulated).Select(SimulatedPlayerRepository.NumberOf)
            .ToHashSet();
        return [.. simulatedPlayers.ActiveOn(day).Where(number => !taken.Contains(number))
            .Select(number => new Free(number, simulatedPlayers.StatsOf(number, day)))];
    }

    /// The last day of the online world that was simulated.
    sealed class SimulatedDay : StoredRecord
    {
        [JsonRequired] public long day;
    }

    /// A simulated player without a guild: his number among all simulated players, and his current progress.
    sealed record Free(int Number, SimulatedPlayerProgressData Figures)
    {
        public int Level => Figures.Level;
        public int Power => Figures.ArmyPower;
    }

    int SizeOf(int index) => index % 10 is 1 or 4 or 7 ? MinToBeLively + Pick(index, 5, 4) : 3 + Pick(index, 6, 6);

    int Pick(int index, int purpose, int count) => (int)(count * StableRandom.Of(simulatedPlayers.Seed, index, 40 + purpose));

    static bool HasRealMember(Guild guild) => guild.members.Keys.Any(member => !SimulatedPlayerRepository.IsSimulated(member));
    static bool HasRealLeader(Guild guild) => !SimulatedPlayerRepository.IsSimulated(guild.LeaderId);

    static readonly string[] colors =
        ["b3392fff", "d97b29ff", "e0b53aff", "5d9c3dff", "2f8f83ff", "2f6fb3ff", "3d4a9cff", "7a45a8ff", "b8487fff", "6b4a32ff", "4a5560ff", "d8d2c4ff"];
    static readonly string[] regions = ["UN", "UN", "UN", "US", "GB", "DE", "FR", "IT", "ES", "PT", "BR", "UA", "TR", "JP", "KR", "CN", "TW"];
}

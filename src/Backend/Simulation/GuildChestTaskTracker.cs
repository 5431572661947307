using Backend.Guilds;
using Backend.Store;
using Backend.Users;

namespace Backend.Simulation;

/// Small tasks whose points fill a guild's chests. Those of simulated members are computed on demand.
sealed class GuildChestTaskTracker(BackendStore store, SimulatedPlayerRepository simulatedPlayers)
{
    const int TasksADay = 6, Purpose = 20, DaysCounted = 7;
    const double ChanceOfATask = .9;
    const string Node = "guild-tasks";

    public static string PathOf(string userId, long day) => $"{Node}/{userId}/{day}";

    /// Adds the points for the guild's chest that simulated members have earned with tasks since the last call.
    public void Count(Guild guild, long now)
    {
        if (now <= guild.tasksCountedUntil) return;
        var (from, to) = (simulatedPlayers.DayOf(guild.tasksCountedUntil), simulatedPlayers.DayOf(now));
        guild.tasksCountedUntil = now;
        Fill(guild, guild.members.Where(member => SimulatedPlayerRepository.IsSimulated(member.Key))
            .Sum(member => Done(SimulatedPlayerRepository.NumberOf(member.Key), Math.Max(from, simulatedPlayers.DayOf(member.Value.since)), to)), now);
    }

    /// Adds points to the guild's chest, and begins a new chest when one is full. Returns the start times of all chests that got points.
    public List<long> Fill(Guild guild, int points, long now)
    {
        List<long> chests = [];
        for (; points > 0; points--)
        {
            if (chests is not [.., var last] || last != guild.chestStart) chests.Add(guild.chestStart);
            if (++guild.chestPoints < Guild.PointsForChest) continue;
            (guild.chestPoints, guild.chestStart) = (0, Math.Max(now, guild.chestStart + 1));
        }
        return chests;
    }

    /// The number of tasks that the user has completed for this guild's chest in the last seven days.
    public int Contribution(Guild guild, string userId, long now)
    {
        var since = Math.Max(guild.members[userId].since, now - DaysCounted * (long)SimulatedPlayerRepository.Day);
        if (SimulatedPlayerRepository.IsSimulated(userId))
            return Done(SimulatedPlayerRepository.NumberOf(userId), simulatedPlayers.DayOf(since), simulatedPlayers.DayOf(now));
        return store.Children($"{Node}/{userId}").Where(day => long.Parse(day.Key) > now / (long)SimulatedPlayerRepository.Day - DaysCounted)
            .Sum(day => day.Parse<Dictionary<int, CountedGuildTask>>().Values.Count(task => task.guildId == guild.guildId));
    }

    int Done(int number, double from, double to)
    {
        var (traits, count) = (simulatedPlayers.Find(number), 0);
        to = Math.Min(to, traits.End);
        for (var day = (long)Math.Floor(from); day <= to; day++)
            for (var task = 0; task < TasksADay; task++)
            {
                if (StableRandom.Of(simulatedPlayers.Seed, number, Purpose, day * TasksADay + task) >= ChanceOfATask * traits.ChanceOfADay) continue;
                var moment = day + StableRandom.Of(simulatedPlayers.Seed, number, Purpose + 1, day * TasksADay + task);
                if (moment > from && moment <= to) count++;
            }
        return count;
    }
}

/// A finished guild task: the guild for which it counted, and the start time of the chest to which it added a point.
sealed class CountedGuildTask : StoredRecord
{
    public string guildId = "";
    public long chest;
}

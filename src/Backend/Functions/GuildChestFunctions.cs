using System.Text.Json.Nodes;
using Backend.Guilds;
using Backend.Simulation;
using Backend.Store;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// The chest that a guild fills with its members' small tasks.
sealed class GuildChestFunctions(GuildRepository guilds, GuildChestTaskTracker guildTaskTracker, BackendStore store)
{
    const long Day = 24 * 60 * 60 * 1000;
    const int TasksInList = 10, DaysKept = 8;

    /// Added to the time of a player's local midnight to calculate the number of his day. UTC+13:45 is the largest offset of a time zone with daylight saving
    /// time: with a smaller value, two days in that zone would get the same number when clocks go forward.
    const long EarliestMidnight = (13 * 60 + 45) * 60 * 1000;

    [Function("guilds-activities-getState")]
    public object GetState(Call call) => State(Home(call));

    /// Counts finished guild tasks towards the chest that the guild fills together, each task once a day, even if the player changes his guild. The answer
    /// contains the start times of the chests to which the tasks have counted, also if they are reported again.
    [Function("guilds-activities-reportCompleted")]
    public object Report(Call call)
    {
        var guild = Home(call);
        var start = call.Number("localDate");
        var day = call.IsPlausibleTime(start, Day) ? (start + EarliestMidnight) / Day : call.Now / Day;      // start is midnight at the player's place on earth
        var path = GuildChestTaskTracker.PathOf(call.UserId, day);
        var done = store.Read<Dictionary<int, CountedGuildTask>>(path) ?? [];
        SortedSet<long> affected = [];
        foreach (var entry in call.Data["completedActivities"] as JsonArray ?? throw FunctionException.InvalidParameter("completedActivities"))
        {
            if (entry is not JsonValue value || !value.TryGetValue(out int index) || index is < 0 or >= TasksInList)
                throw FunctionException.InvalidParameter("completedActivities");
            if (!done.TryGetValue(index, out var task))
                done[index] = task = new() { guildId = guild.guildId, chest = guildTaskTracker.Fill(guild, 1, call.Now)[0] };
            affected.Add(task.chest);
        }
        store.Write(path, done);
        guilds.Save(guild);
        guilds.PublishNews(guild, GuildNewsTopic.Chest);
        foreach (var old in store.Children(path[..path.LastIndexOf('/')]).Where(entry => long.Parse(entry.Key) < call.Now / Day - DaysKept))
            store.Delete(GuildChestTaskTracker.PathOf(call.UserId, long.Parse(old.Key)));

        return State(guild, affected);
    }

    [Function("guilds-activities-getContributions")]
    public object GetContributions(Call call)
    {
        var guild = Home(call);
        return new { pointsPerMember = guild.members.Keys.ToDictionary(member => member, member => guildTaskTracker.Contribution(guild, member, call.Now)) };
    }

    [Function("guilds-leaderboard-getLeaderboard")]
    public object GetLeaderboard(Call call)
    {
        const int MaxSpots = 100;
        var isActivity = call.Text("type") switch { "power" => false, "activity" => true, _ => throw FunctionException.InvalidParameter("type") };
        var spots = (int)Math.Clamp(call.Number("spotsCount"), 0, MaxSpots);
        var rows = guilds.All()
            .Select(guild => (Guild: guild,
                Score: isActivity ? guild.members.Keys.Sum(member => guildTaskTracker.Contribution(guild, member, call.Now)) : guilds.PowerOf(guild)))
            .OrderByDescending(row => row.Score).ThenBy(row => row.Guild.guildId, StringComparer.Ordinal).ToList();
        var own = rows.FindIndex(row => row.Guild.guildId == Call.Optional<string>(call.Data, "guildId"));
        return new { items = rows.Take(spots).Select((_, index) => Entry(index)), ownGuild = own < 0 ? null : Entry(own) };

        object Entry(int index)
            => new { rank = index + 1, score = (int)Math.Min(int.MaxValue, rows[index].Score), guild = guilds.BaseData(rows[index].Guild) };
    }

    Guild Home(Call call)
    {
        var guild = guilds.GuildOf(call.UserId) ?? throw new FunctionException(GuildFunctionErrorCodes.NoGuild, "The player has no guild");
        guildTaskTracker.Count(guild, call.Now);
        guilds.Save(guild);
        return guild;
    }

    static object State(Guild guild, IEnumerable<long>? affectedChestTimestamps = null) => new
    {
        currentChestStartTimestamp = guild.chestStart,
        pointsTowardsCurrentChest = guild.chestPoints,
        pointsRequiredForChest = Guild.PointsForChest,
        affectedChestTimestamps,
    };
}

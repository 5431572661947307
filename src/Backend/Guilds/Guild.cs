using System.Text.Json.Serialization;
using Backend.Store;
using Backend.Users;

namespace Backend.Guilds;

/// A guild as it is stored. Its power and its members' last visits aren't stored: they are computed from the members.
sealed class Guild : StoredRecord
{
    public const int MaxMembers = 20, PointsForChest = 90;
    public const int Member = 0, Leader = 1, Officer = 2;
    public const int Open = 0, InviteOnly = 1;
    public const long PauseBetweenCalls = 60 * 60 * 1000, LeaderInactivityLimit = 7L * 24 * 60 * 60 * 1000;

    public string guildId = "", displayName = "", description = "", tag = "", regionId = "UN";
    public int joinType, requiredPower, totalDaysToAutoKick, difficulty;
    public Banner banner = new();
    public bool isSimulated;
    public long nextRecruitMessageTimestamp;
    public long chestStart, tasksCountedUntil;
    public int chestPoints;
    public Dictionary<string, Membership> members = [];
    /// The members who have left the guild within the last two weeks.
    public Dictionary<string, PastMembership> past = [];

    [JsonIgnore] public bool IsFull => members.Count >= MaxMembers;
    [JsonIgnore] public string LeaderId => members.First(member => member.Value.rank == Leader).Key;

    public int? RankOf(string userId) => members.GetValueOrDefault(userId)?.rank;

    /// Selects the next leader of the guild: its longest-serving officer, or without officers its longest-serving member. Real players come before simulated
    /// ones. Null if there is nobody else.
    public string? FindNextLeader() => members.Where(member => member.Value.rank != Leader)
        .OrderBy(member => SimulatedPlayerRepository.IsSimulated(member.Key)).ThenByDescending(member => member.Value.rank == Officer)
        .ThenBy(member => member.Value.since).ThenBy(member => member.Key, StringComparer.Ordinal)
        .Select(member => member.Key).FirstOrDefault();

    /// Corrects times in the guild's stored data that lie in the future, because a clock was ahead when they were saved. They are set to `now`. True if there
    /// were any.
    public bool ClampFutureTimes(long now)
    {
        var isCallLate = nextRecruitMessageTimestamp > now + PauseBetweenCalls;
        if (!isCallLate && tasksCountedUntil <= now && members.Values.All(member => member.since <= now)) return false;
        if (isCallLate) nextRecruitMessageTimestamp = now;
        tasksCountedUntil = Math.Min(tasksCountedUntil, now);
        foreach (var member in members.Values) member.since = Math.Min(member.since, now);
        foreach (var member in past.Values) (member.since, member.until) = (Math.Min(member.since, now), Math.Min(member.until, now));
        return true;
    }
}

sealed class Membership : StoredRecord
{
    public int rank;
    public long since;
}

sealed class PastMembership
{
    public long since, until;
}

sealed class Banner
{
    public int shape, symbol;
    public string color = "";
}

using Game.Characters;

namespace Game.Arena;

/// A cycle of the arena. In the raids arena, only heroes of one class can fight each day: DailyClasses contains the class of each day.
public sealed record EventModel(DateTime StartDate, DateTime EndDate, IReadOnlyList<TierModel> Tiers, int Id)
{
    public int CycleNumber { get; init; }
    public IReadOnlyList<int> DailyClasses { get; init; } = [];

    public int DayIndex(DateTime now) => TowersArenaCycleTiming.ResolveDayIndex(StartDate, EndDate, DailyClasses.Count, now);

    /// The hero class that may fight in the raids arena on the current day.
    public CharacterClasses ActiveClass(DateTime now) => DailyClasses.Count == 0 ? CharacterClasses.Faith : (CharacterClasses)DailyClasses[DayIndex(now)];
}

/// The server's data about the arena's cycles, and the player's score now and at the start of the cycle.
public sealed record SessionInitModel(IReadOnlyList<EventModel> Events, int PlayerScore, int CycleStartScore)
{
    /// The player's arena tier at the start of the current weekly cycle, as stored by the server.
    public int CycleStartTierId { get; init; }

    public EventModel? GetCurrentEvent(DateTime now) => GetRelevantEvent(now) is { } cycle && cycle.StartDate <= now ? cycle : null;

    /// The arena's running weekly cycle, or the next one. Null if none is known. Allocates nothing, since a timer calls it every frame.
    public EventModel? GetRelevantEvent(DateTime now)
    {
        for (var i = 0; i < Events.Count; i++)
            if (now <= Events[i].EndDate) return Events[i];
        return null;
    }
}

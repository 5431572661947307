using Game.Characters;

namespace Game.Arena;

/// A cycle. In the raids arena each of its days belongs to a class; the arena's have none.
public sealed record EventModel(DateTime StartDate, DateTime EndDate, IReadOnlyList<TierModel> Tiers, int Id)
{
    public int CycleNumber { get; init; }
    public IReadOnlyList<int> DailyClasses { get; init; } = [];

    public int DayIndex(DateTime now) => TowersArenaCycleTiming.ResolveDayIndex(StartDate, EndDate, DailyClasses.Count, now);

    /// The class of the day, by the clock.
    public CharacterClasses ActiveClass(DateTime now) => DailyClasses.Count == 0 ? CharacterClasses.Faith : (CharacterClasses)DailyClasses[DayIndex(now)];
}

/// What the server tells of the cycles and of the player.
public sealed record SessionInitModel(IReadOnlyList<EventModel> Events, int PlayerScore, int CycleStartScore)
{
    /// As the server has noted it when the cycle began.
    public int CycleStartTierId { get; init; }

    public EventModel? GetCurrentEvent(DateTime now) => GetRelevantEvent(now) is { } cycle && cycle.StartDate <= now ? cycle : null;

    /// The cycle that runs, or else the next. A timer asks in every frame, so this leaves no garbage.
    public EventModel? GetRelevantEvent(DateTime now)
    {
        for (var i = 0; i < Events.Count; i++)
            if (now <= Events[i].EndDate) return Events[i];
        return null;
    }
}

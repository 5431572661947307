namespace Infrastructure.Cloud;

/// The schedule of live events. Provided by the game's content for the backend.
public interface ILiveEventScheduler
{
    /// All events that run at some time between `from` and `to`, in Unix milliseconds, sorted by start. Each run has a unique id and number.
    IReadOnlyList<LiveEventRun> EventsBetween(long from, long to);
    LiveEventRun? Find(string eventId);

    /// Creates the definition of a live event for a player of this level. He keeps it until the event's end, even if he reaches a higher level. groupId
    /// identifies the group of players with whom he competes.
    LiveEventDefinition Define(LiveEventRun eventRun, int level, string groupId);

    /// The live event's name and description in this language.
    (string Name, string Description) TextsOf(LiveEventRun eventRun, int missionType, string languageCode);
}

public sealed record LiveEventRun(string Id, int NumericId, long Start, long End);

/// The definition of a live event as JSON, without texts. PointsADay is what a regular simulated player earns per day. The scores of simulated players are
/// multiples of Step.
public sealed record LiveEventDefinition(string Json, int PointsADay, int Step);

namespace Infrastructure.Cloud;

/// Which live events there are at any time, which the game's tables hold for the server.
public interface ILiveEventCatalog
{
    /// All that run at some moment between the two, the first to begin first. Each run has an id and a number of its own for ever.
    IReadOnlyList<LiveEventRun> EventsBetween(long from, long to);
    LiveEventRun? Find(string eventId);

    /// As a player of that level gets it, and as it stays for that player.
    EventDefinition Define(LiveEventRun planned, int level, string groupId);

    /// How it is called; the kind is the definition's.
    (string Name, string Description) TextsOf(LiveEventRun planned, int missionType, string languageCode);
}

public sealed record LiveEventRun(string Id, int NumericId, long Start, long End);

/// The event in JSON without its words, and what a regular rival or mate earns in it on a day, in such steps.
public sealed record EventDefinition(string Json, int PointsADay, int Step);

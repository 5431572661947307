namespace Game.LiveEvents;

public sealed record LiveEventPointsAddedArgs(LiveEventData liveEvent, int pointsAdded, bool wasOvercap);

/// The live events, as toasts and news know them.
public interface ILiveEventsManager
{
    event Action<LiveEventPointsAddedArgs>? OnPointsAdded;

    IReadOnlyList<LiveEventData> AllLiveEvents { get; }
    bool IsPlayerInGuild { get; }

    /// It runs, is of a kind that is told, and the player has no points in it yet.
    bool ShouldAnnounce(LiveEventData liveEvent);

    /// The icon of its points, and the key of the text that counts them, for an event with a look of its own.
    (string Icon, string Term)? GetPointsLook(LiveEventData liveEvent) => null;
}

namespace Game.LiveEvents;

/// How the points of an event look in its theme. A deck has coins, and cards with a back.
public interface ILiveEventCustomAppearanceDataProvider
{
    string? GetPointsIcon(LiveEventData data);
    string? GetCardBackSprite(LiveEventData data);
    string? GetPointsCountString(LiveEventData data, int points);

    /// The key of the text that counts them.
    string? GetPointsCountTerm(LiveEventData data);
}

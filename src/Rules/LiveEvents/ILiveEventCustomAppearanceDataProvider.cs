namespace Game.LiveEvents;

/// Provides the icons and texts for the points of a live event, which depend on its theme. In events with a deck of cards to turn over, the points are coins.
public interface ILiveEventCustomAppearanceDataProvider
{
    string? GetPointsIcon(LiveEventData data);
    string? GetCardBackSprite(LiveEventData data);
    string? GetPointsCountString(LiveEventData data, int points);

    /// The localization key of the text with the number of points, since some events call them pumpkins or snowflakes, for example. Null to use the default
    /// text.
    string? GetPointsCountTerm(LiveEventData data);
}

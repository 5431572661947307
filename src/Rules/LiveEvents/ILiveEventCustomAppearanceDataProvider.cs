namespace Game.LiveEvents;

/// Provides the icons and texts for the points of an event, which depend on its theme. Events with a deck use coins and cards.
public interface ILiveEventCustomAppearanceDataProvider
{
    string? GetPointsIcon(LiveEventData data);
    string? GetCardBackSprite(LiveEventData data);
    string? GetPointsCountString(LiveEventData data, int points);

    /// The localization key of the text with the number of points.
    string? GetPointsCountTerm(LiveEventData data);
}

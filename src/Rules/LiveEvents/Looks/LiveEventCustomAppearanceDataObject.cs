using Infrastructure.Content;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.LiveEvents.LiveEventCustomAppearance;

namespace Game.LiveEvents.Looks;

/// The appearance of a live event's points in a theme, such as Halloween or Christmas. Missing values use the default.
public record LiveEventAppearance
{
    [FileReference("drawings/icons")] public string? pointsIcon { get; init; }

    /// The localization key of the text that tells how many points the player has in a live event.
    public string? pointsCountTerm { get; init; }
}

public sealed record DeckLiveEventAppearance : LiveEventAppearance
{
    public string? cardBackSprite { get; init; }
}

/// The icons and texts for the points of live events, and the backs of the cards that the player turns in the event Deck of Fate, by the event's theme.
/// Themes that this version of the game doesn't know use the default.
[Table("live-events/appearances.json")]
public sealed class LiveEventCustomAppearanceDataObject : ILiveEventCustomAppearanceDataProvider
{
    public PerLiveEventCustomAppearanceData<LiveEventAppearance?> liveEventPerCustomAppearance { get; init; } = [];
    public PerLiveEventCustomAppearanceData<DeckLiveEventAppearance?> deckSpritesPerCustomAppearance { get; init; } = [];

    public string? GetPointsIcon(LiveEventData data) => Find(data, appearance => appearance.pointsIcon);
    public string? GetPointsCountTerm(LiveEventData data) => Find(data, appearance => appearance.pointsCountTerm);
    public string? GetPointsCountString(LiveEventData data, int points) => GetPointsCountTerm(data)?.Translate(("pointsCount", points.ToGameString()));

    public string? GetCardBackSprite(LiveEventData data)
    {
        if (data.IsDeckType) return Find(data, appearance => ((DeckLiveEventAppearance)appearance).cardBackSprite);
        VududuzLogger.LogError("GetCardBackSprite called for non-deck live event");
        return null;
    }

    string? Find(LiveEventData data, Func<LiveEventAppearance, string?> part)
    {
        var theme = Enum.IsDefined(data.customAppearance) ? data.customAppearance : Normal;
        return PartOf(theme) is { Length: > 0 } own ? own : PartOf(Normal);

        string? PartOf(LiveEventCustomAppearance one)
            => (data.IsDeckType ? deckSpritesPerCustomAppearance[one] : liveEventPerCustomAppearance[one]) is { } appearance ? part(appearance) : null;
    }
}

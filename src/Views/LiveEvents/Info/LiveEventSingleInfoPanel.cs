using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Arena;
using Game.Characters;
using Game.Kit;
using Infrastructure.Localization;

namespace Game.LiveEvents.Info;

/// One deed and what it brings, on a panel of its own.
public sealed class LiveEventSingleInfoPanel : Component
{
    const double ValorFactor = 1.5;
    const string Arena = "sword";

    public required Painting ActionImage { get; init; }
    public required Label ActionText { get; init; }
    public required Painting TokenImage { get; init; }

    public void LoadSingleInfo(string actionImage, string actionText, string tokenImage)
    {
        ActionImage.ShowIcon(actionImage);
        ActionText.Text = actionText;
        TokenImage.ShowIcon(tokenImage);
    }

    public void LoadSingleInfo(LiveEvent liveEvent, int scoreForActivity) => Tell(liveEvent, Points(scoreForActivity));
    public void LoadSummonArenaInfo(LiveEvent liveEvent) => Tell(liveEvent, "LiveEvents.SingleInfo.Valor".Translate(("factor", ValorFactor.ToString(Texts.Language.GetCulture()))));

    public void LoadRuzoriInfo(IEnumerable<TierType> tierTypes, int pointsValue)
    {
        ActionImage.ShowIcon(Arena);
        ActionText.Text = "LiveEvents.SingleInfo.Arena".Translate(("tiers", string.Join(", ", tierTypes.Select(tier => tier.ToRomanNumeralRepresentation()))), ("points", Points(pointsValue)));
    }

    public static ObjectRarity GetRarityFromIndex(int index) => ObjectRarityExtension.OBJECT_RARITY_ORDER.TryGetAtIndex(index);

    static string Points(int count) => "LiveEventsScreen.Rules.PointsCount".Translate(("pointsCount", count));

    void Tell(LiveEvent liveEvent, string text)
    {
        ActionText.Text = text;
        if (liveEvent.ScoreIcon is { } token) TokenImage.ShowIcon(token);
    }
}

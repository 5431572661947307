/*
 * Shows one row of a rules list: a wrapped text with an icon on each side. Build lays the row out
 * with placeholder content, so one of the Load methods has to follow. The two specialised ones
 * only compose a translated sentence and hand it to LoadSingleInfo, which fills the three parts.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Arena;
using Game.Kit;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.LiveEvents.Info;

/// A row in the rules of a live event: an action, and the points that the player gets for it.
public sealed class LiveEventSingleInfoPanel : Component
{
    const float Height = 76;
    const string Arena = "attack", Valor = "horn-valor";

    public required SpriteGraphic ActionImage { get; init; }
    public required Label ActionText { get; init; }
    public required SpriteGraphic TokenImage { get; init; }

    public static LiveEventSingleInfoPanel Build(SceneObject place)
    {
        var row = place.ListRow(Height, RowState.Mine).Fill();
        return place.Add(new LiveEventSingleInfoPanel
        {
            ActionImage = row.Icon("star", 54).Left(x: 14, y: 2),
            ActionText = row.Text("", TextStyles.Strong(26)).Wrapped().AutoSize(15).Fill(sides: 76, ends: 6).Move(y: 2),
            TokenImage = row.Icon("star", 46).Right(x: -14, y: 2),
        });
    }

    public void LoadSingleInfo(string? actionImage, string actionText, string tokenImage)
    {
        // SetActiveState returns the state that it has set, so a null actionImage hides the icon
        // and doesn't reach ShowIcon. The text keeps its margins either way.
        if (ActionImage.Object.SetActiveState(actionImage is not null)) ActionImage.ShowIcon(actionImage!);
        ActionText.Says(actionText);
        TokenImage.ShowIcon(tokenImage);
    }

    /// <summary>
    /// The factor has at most one decimal, written in the style of the game's language: 2 gives
    /// "2", and 1.5 gives "1,5" in German.
    /// </summary>
    public void LoadSummonArenaInfo(float factor, string tokenImage) =>
        LoadSingleInfo(Valor, "LiveEvents.SingleInfo.Valor".Translate(("factor", factor.ToString("0.#", Texts.Language.GetCulture()))), tokenImage);

    /// Shows how many points the live event gives for an arena victory in these tiers.
    public void LoadRuzoriInfo(IEnumerable<TierType> tierTypes, string points, string tokenImage) => LoadSingleInfo(
        Arena, "LiveEvents.SingleInfo.Arena".Translate(
            ("tiers", GameConsts.GeneralStrings.Commas(tierTypes.Select(tier => tier.ToRomanNumeralRepresentation()))), ("points", points)), tokenImage);
}

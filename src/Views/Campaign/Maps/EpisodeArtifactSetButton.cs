/*
 * Shows an episode's artifact set as an icon, with its name if there is a label, and hides the
 * button if there is no set. Show keeps the set in a field that the click handler reads, so the
 * handler is added once and explains whichever set was shown last.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Artifacts;
using Game.Campaign.Episodes;
using Game.Kit;
using Game.Screens.Tooltips;
using Infrastructure.Content;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Campaign.Maps;

/// The artifact set that drops in an episode. A click explains it.
public sealed class EpisodeArtifactSetButton : Component
{
    [Inject] readonly Rows<ArtifactSetData> sets = null!;
    [Inject] readonly ArtifactTooltips tooltips = null!;
    [Inject] readonly IInfoTooltipManager tooltipManager = null!;

    ArtifactSetData? set;

    public required Button button { get; init; }
    public required SpriteGraphic icon { get; init; }
    public Label? text { get; init; }

    public void Show(EpisodeData? episode)
    {
        // No episode, an episode without a set and a name that isn't in the table all end as null.
        set = episode?.episodeArtifactSet is { } name ? sets.GetValueOrDefault(name) : null;
        button.Object.SetActive(set is not null);
        if (set is null) return;
        icon.ShowIcon(set.Sprite);
        text?.Text = "Campaign.ArtifactSet".Translate(("set", set.LocalizedName));
    }

    /// <summary>
    /// The set can't be null here, because Show leaves the button active only when it found one.
    /// </summary>
    protected override void OnCreate() => button.Clicked += () => tooltipManager.ShowTooltipUsingPayload(new(icon.Object, tooltips.ForSet(set!)));
}

/*
 * Shows one artifact set and explains it on a click. LoadArtifactSet stores the set and draws it,
 * and Explain reads the stored set when the click comes, so loading another set needs no new
 * subscription.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Artifacts;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Infrastructure.Wiring;

namespace Game.Widgets.Artifacts;

/// The icon of an artifact set, with its rarity as the background. A click shows a tooltip.
public sealed class ArtifactSetCell : Component
{
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly ArtifactTooltips cards = null!;
    /// <summary>
    /// Null until LoadArtifactSet is called. A click before that does nothing.
    /// </summary>
    ArtifactSetData? artifactSet;
    IReadOnlyCollection<ArtifactSetData>? artifactSetsInGroup;

    public required Button button { get; init; }
    public required SpriteGraphic setImage { get; init; }
    public required SpriteGraphic backgroundImage { get; init; }

    public void LoadArtifactSet(ArtifactSetData artifactSetData, IReadOnlyCollection<ArtifactSetData>? artifactSetsInGroup = null)
    {
        (artifactSet, this.artifactSetsInGroup) = (artifactSetData, artifactSetsInGroup);
        var own = artifactSetData.BackgroundColor;
        // An alpha of 0 means that the set has no colour of its own, and its rarity's colour is
        // used. The gems follow the rarity in both cases.
        backgroundImage.Show(new RewardCellBackground(own.A > 0 ? own.ToRgbColor() : Palette.Rarity(artifactSetData.Rarity), Gems: artifactSetData.Rarity));
        setImage.ShowIcon(artifactSetData.Sprite);
    }

    protected override void OnCreate() => button.Clicked += Explain;

    void Explain()
    {
        // A set that belongs to a faction and has no bonus gets the faction's tooltip. Others get
        // a card, which also receives the sets of the group.
        if (artifactSet is { Faction: { } faction, HasSetBonus: false }) tooltips.ShowTooltipForCharacterFaction(faction, setImage.Picture, Object);
        else if (artifactSet is not null) tooltips.ShowTooltipUsingPayload(new(Object, cards.ForSet(artifactSet, artifactSetsInGroup)));
    }
}

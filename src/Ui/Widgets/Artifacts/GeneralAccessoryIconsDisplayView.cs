/*
 * Controls a fixed set of accessory buttons built by the caller. Init chooses which are visible
 * and for which faction group, and a click opens the tooltip.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Artifacts;
using Game.Characters;
using Game.Screens.Tooltips;
using Game.StaticData.Icons;
using Infrastructure.Wiring;

namespace Game.Widgets.Artifacts;

/// The types of accessories that can be won in a dungeon. A click shows to which factions they can belong.
public sealed class GeneralAccessoryIconsDisplayView(params (ArtifactType Type, Button Button, SpriteGraphic Icon)[] accessories) : Component
{
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    FactionGroupInfo group;

    public void Init(FactionGroup factionGroup, IReadOnlyCollection<ArtifactType> artifactTypes)
    {
        group = new(factionGroup);
        // Buttons are hidden, not removed, so a later Init can show them again.
        foreach (var (type, button, _) in accessories) button.Object.SetActive(artifactTypes.Contains(type));
    }

    protected override void OnCreate()
    {
        // The handlers read the group on each click, so they follow the latest Init.
        foreach (var (type, button, icon) in accessories)
            button.Clicked += () => tooltips.ShowTooltipUsingPayload(new(button.Object,
                ArtifactTooltips.CreateFactionGroupAccessoryTooltipProperties(type, icon.Picture, group.ComprisingFactions)));
    }
}

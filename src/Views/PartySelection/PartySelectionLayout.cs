using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;

namespace Game.PartySelection;

/// Places the list of heroes below the party or, in wide windows, beside it. The party is enlarged then.
sealed class PartySelectionLayout : Component, ILayout
{
    internal const float Larger = 1.35f;

    /// The background behind the party, a hall. Only visible if the party is beside the list of heroes.
    public required SceneObject Hall { get; init; }
    public required SceneObject List { get; init; }

    /// The content of the list from which the player selects heroes for the party. Uses the full width in wide windows.
    public required SceneObject Heroes { get; init; }

    /// The floor on which the party stands. Only visible if the list of heroes is below the party.
    public required SceneObject Floor { get; init; }

    /// Contains the party, which stands on the floor of the party selection. Has the floor's position, but is drawn in front of the shade of the hero list,
    /// which reaches over the floor in wide windows.
    public required SceneObject OnFloor { get; init; }

    /// The part of the party selection's floor that isn't covered by other elements.
    public required SceneObject Room { get; init; }
    public required float Height { get; init; }

    public void LayOut()
    {
        var aside = SidePanelLayout.WidthBeside(this, VerticalSplitLayout.MinUpperWidth);
        Hall.SetActive(aside > 0);
        Floor.SetActive(aside == 0);
        if (aside > 0) Heroes.ResponsiveWidth(SidePanelLayout.Width, wide: SidePanelLayout.Width);
        else Heroes.ResponsiveWidth(SidePanelLayout.Width);
        if (aside > 0)
        {
            Floor.DockBottom(Larger * Height).Move(x: -aside / 2);
            Room.FullHeight(this.WindowSize.X - aside);
            SidePanelLayout.PlaceAtBottom(List, aside, Object.Size.Y);
        }
        else
        {
            Room.Fill();
            List.Scale = new(1);
        }
        (OnFloor.AnchorMin, OnFloor.AnchorMax, OnFloor.Pivot) = (Floor.AnchorMin, Floor.AnchorMax, Floor.Pivot);
        (OnFloor.SizeDelta, OnFloor.Position) = (Floor.SizeDelta, Floor.Position);
    }
}

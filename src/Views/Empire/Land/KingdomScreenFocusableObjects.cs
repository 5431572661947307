using System.Numerics;
using Engine;
using Game.Empire.Houses;
using Game.Widgets.Maps;

namespace Game.Empire.Land;

/// Opens the map on the castle, and brings a feature's house to the middle for whoever wants to show it.
public sealed class KingdomScreenFocusableObjects : Component
{
    /// On a lower stage the land is seen from farther away, and a little lower: so the names of most houses stand between medals and bars.
    const float TallStage = 1600, AwayPerMissingUnit = .00031f, DownPerMissingUnit = .087f;

    /// So high the Battle button covers no name.
    const float Lift = 90;

    public required PinchableScrollRect pinchableScrollRect { get; init; }
    public required PerKingdomStructureTypeData<KingdomStructureView?> kingdomStructures { get; init; }

    public void FocusOnStructureIfPossible(KingdomStructureType structureType)
    {
        if (kingdomStructures[structureType] is { } house) pinchableScrollRect.FocusOnChild(house.button.GetCenterWorldPoint());
    }

    protected override void OnStart()
    {
        var missing = Math.Max(0, TallStage - Object.Parent!.Size.Y);
        pinchableScrollRect.Zoom *= 1 - missing * AwayPerMissingUnit;
        pinchableScrollRect.Position = new Vector2(0, Lift - missing * DownPerMissingUnit);
    }
}

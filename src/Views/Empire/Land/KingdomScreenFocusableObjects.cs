using System.Numerics;
using Engine;
using Game.Empire.Houses;
using Game.Widgets.Maps;

namespace Game.Empire.Land;

/// Opens the map on the castle, and brings a feature's house to the middle for whoever wants to show it.
public sealed class KingdomScreenFocusableObjects : Component
{
    /// On a lower stage the land is seen from farther away, and a little higher: so the names of most houses stand between medals and bars.
    const float TallStage = 1600, AwayPerMissingUnit = .00031f, Lift = 55, LowStage = 1300, UpPerMissingUnit = .2f;

    public required PinchableScrollRect pinchableScrollRect { get; init; }
    public required PerKingdomStructureTypeData<KingdomStructureView?> kingdomStructures { get; init; }
    internal NameBars nameBars { get; init; } = null!;

    public void FocusOnStructureIfPossible(KingdomStructureType structureType)
    {
        if (kingdomStructures[structureType] is { } house) pinchableScrollRect.FocusOnChild(house.button.GetCenterWorldPoint());
    }

    protected override void OnStart()
    {
        var height = Object.Parent!.Size.Y;
        pinchableScrollRect.Zoom *= 1 - Math.Max(0, TallStage - height) * AwayPerMissingUnit;
        pinchableScrollRect.Position = new Vector2(0, Lift + Math.Max(0, LowStage - height) * UpPerMissingUnit);
    }
}

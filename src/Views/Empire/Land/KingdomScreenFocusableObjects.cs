using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Empire.Houses;
using Game.Home;
using Game.Screens;
using Game.Tutorials.Tags;
using Game.Widgets.Maps;
using Infrastructure.Wiring;

namespace Game.Empire.Land;

/// Opens the map on the first quarter, and brings a feature's house to the middle for whoever wants to show it.
public sealed class KingdomScreenFocusableObjects : Component
{
    /// From the castle's flag to between the names of the last houses and the bubbles of the next ones, and from the altar to the guild's hall.
    const float Height = 1198, Width = 960;

    /// In a narrow window the flag stays below the purse, and if there is room, the houses beside the castle below the medals.
    const float Head = 24, HeadBelowPurse = 75, HeadBelowMedals = 265;

    /// The wall, on which "Battle" stands in the middle of a high stage.
    const float Wall = 117, WallWithButton = 317;

    [Inject] readonly IScreensStackManager stack = null!;
    bool isLedByLesson;

    public required PinchableScrollRect pinchableScrollRect { get; init; }
    public required PerKingdomStructureTypeData<KingdomStructureView?> kingdomStructures { get; init; }
    internal MapOcclusionChecker nameBars { get; init; } = null!;

    public void FocusOnStructureIfPossible(KingdomStructureType structureType)
    {
        if (kingdomStructures[structureType] is { } house) pinchableScrollRect.FocusOnChild(house.button.GetCenterWorldPoint());
    }

    protected override void OnCreate()
    {
        Listen<FocusPinchableScrollRectCompletedSignal>(signal => isLedByLesson |= signal.target is ITaggedObject);
        Listen<ScreenStackChangedSignal>(_ => EndLesson());
    }

    protected override void OnStart() => ShowAll();

    /// Whoever comes back from the house to which he was led sees his castle again.
    void EndLesson()
    {
        if (!isLedByLesson || !stack.HasNonTransientFullScreenInStack) return;
        isLedByLesson = false;
        ShowAll();
    }

    void ShowAll()
    {
        var (map, view, isWide) = (pinchableScrollRect, Object.Parent!.Size, this.WindowSize.X > this.StageSize.X);
        var (head, room) = (isWide ? Head : HeadBelowPurse, view.Y - (isWide || view.Y < HomeHudLayout.HighStage ? Wall : WallWithButton));
        map.Zoom = Math.Clamp(Math.Min(view.X / Width, (room - head) / Height), map.MinZoom, map.DefaultZoom);
        map.Position = new Vector2(0, KingdomMapBuilder.FirstRoof * map.Zoom - Math.Clamp(room - Height * map.Zoom, head, HeadBelowMedals));
    }
}

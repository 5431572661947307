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

/// Sets the initial view of the map, and moves it to a feature's building on request.
public sealed class KingdomScreenFocusableObjects : Component
{
    /// The area that is visible initially: from the castle to the last building of the first zone.
    const float Height = 1198, Width = 960;

    /// The space above the part of the kingdom's map that is visible initially. `Head` is the minimum in wide windows, HeadBelowCurrencyPanel that in upright
    /// ones, where the castle must be below the top bar. HeadBelowMedals is the maximum, which keeps the other buildings below the buttons at the sides.
    const float Head = 24, HeadBelowCurrencyPanel = 75, HeadBelowMedals = 265;

    /// The height of the lower bar. In high windows, the "Battle" button stands above it.
    const float TabBarHeight = 117, TabBarWithButton = 317;

    [Inject] readonly IScreensStackManager stack = null!;
    bool isLedByTutorial;

    public required PinchableScrollRect pinchableScrollRect { get; init; }
    public required PerKingdomStructureTypeData<KingdomStructureView?> kingdomStructures { get; init; }
    internal HudOverlapChecker nameBars { get; init; } = null!;

    public void FocusOnStructureIfPossible(KingdomStructureType structureType)
    {
        if (kingdomStructures[structureType] is { } building) pinchableScrollRect.FocusOnChild(building.button.GetCenterWorldPoint());
    }

    protected override void OnCreate()
    {
        Listen<FocusPinchableScrollRectCompletedSignal>(signal => isLedByTutorial |= signal.target is ITaggedObject);
        Listen<ScreenStackChangedSignal>(_ => EndTutorialFocus());
    }

    protected override void OnStart() => ShowAll();

    /// Shows the whole kingdom again after a tutorial has moved the map to a building.
    void EndTutorialFocus()
    {
        if (!isLedByTutorial || !stack.HasNonTransientFullScreenInStack) return;
        isLedByTutorial = false;
        ShowAll();
    }

    void ShowAll()
    {
        var (map, view, isWide) = (pinchableScrollRect, Object.Parent!.Size, this.WindowSize.X > this.StageSize.X);
        var (head, room) = (isWide ? Head : HeadBelowCurrencyPanel, view.Y - (isWide || view.Y < HomeHudLayout.HighStage ? TabBarHeight : TabBarWithButton));
        map.Zoom = Math.Clamp(Math.Min(view.X / Width, (room - head) / Height), map.MinZoom, map.DefaultZoom);
        map.Position = new Vector2(0, KingdomMapBuilder.HighestBuildingY * map.Zoom - Math.Clamp(room - Height * map.Zoom, head, HeadBelowMedals));
    }
}

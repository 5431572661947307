using Engine;
using Engine.Drawing;
using Infrastructure.Logging;

namespace Game.Screens.Sorting;

/// Gives a part of a screen its own canvas, and keeps that in the correct drawing order among all screens.
public sealed class SortingLayerController : Component
{
    const int OnTopOfEverything = 30_000;
    ISortingLayerUpdater? source;

    public SortingLayer sortingLayerID { get; set; } = SortingLayer.UI;

    /// The drawing order of this part of a screen in relation to the screen's other parts. Higher numbers are drawn later.
    public int sortingIndexOffset { get; init; }

    /// The number of screens that can be opened on top of the screen to which this object belongs without covering the object.
    public int displayAboveSubScreens { get; init; }

    public bool ShouldForceDisplayOnTopOfEverything { get; set; }

    /// Finds the surrounding screen each time the object appears, since it may have been moved to another screen.
    protected override void OnEnable()
    {
        source = Object.GetInParents<ISortingLayerUpdater>();
        source?.OnUpdateCanvases += Sort;
        if (source?.GetCanvasesArgs() is { } args) Sort(args);
    }

    protected override void OnDisable() => source?.OnUpdateCanvases -= Sort;

    void Sort(UpdateCanvasesArgs args)
    {
        if (args.additionalOffset + sortingIndexOffset >= ScreensStackManager.SORTING_INDEX_STEP) ReportOverlap(args);
        var index = args.baseSortingIndex + args.additionalOffset + displayAboveSubScreens * ScreensStackManager.SORTING_INDEX_STEP;
        var canvas = Object.Get<Canvas>() ?? Object.Add(new Canvas());
        canvas.Layer = sortingLayerID;
        canvas.Order = sortingIndexOffset + (ShouldForceDisplayOnTopOfEverything ? OnTopOfEverything : index);
    }

    void ReportOverlap(UpdateCanvasesArgs args) => VududuzLogger.LogReportedErrorOnce(
        $"Sorting index offset is too high for {this.GetPath()} (addition: {args.additionalOffset}, offset: {sortingIndexOffset}), " +
        $"Please change it or increase the const in {nameof(ScreensStackManager)}",
        key: this.GetPath());
}

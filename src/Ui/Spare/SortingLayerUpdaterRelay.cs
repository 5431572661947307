using Engine;
using Game.Screens.Sorting;

namespace Game.Spare;

/// Changes the drawing order of everything in its branch, for example to place the rows of a list in front of their surroundings.
public sealed class SortingLayerUpdaterRelay : Component, ISortingLayerUpdater
{
    ISortingLayerUpdater? source, chosenSource;

    public required int sortingIndexOffset { get; set; }

    public event Action<UpdateCanvasesArgs>? OnUpdateCanvases;

    public UpdateCanvasesArgs? GetCanvasesArgs() => source?.GetCanvasesArgs() is { } args ? Shift(args) : null;

    /// Takes the drawing order of a screen, for objects that belong to the screen but aren't part of its branch. `indexOffset` is added to that order.
    public void SetValues(ISortingLayerUpdater canvasUpdater, int indexOffset)
    {
        (chosenSource, sortingIndexOffset) = (canvasUpdater, indexOffset);
        if (IsOn) Follow();
    }

    protected override void OnEnable() => Follow();
    protected override void OnDisable() => source?.OnUpdateCanvases -= RelayUpdate;

    void Follow()
    {
        source?.OnUpdateCanvases -= RelayUpdate;
        source = chosenSource ?? Object.Parent?.GetInParents<ISortingLayerUpdater>();
        source?.OnUpdateCanvases += RelayUpdate;
        if (source?.GetCanvasesArgs() is { } args) RelayUpdate(args);
    }

    void RelayUpdate(UpdateCanvasesArgs args) => OnUpdateCanvases?.Invoke(Shift(args));

    UpdateCanvasesArgs Shift(UpdateCanvasesArgs args) => args with { additionalOffset = args.additionalOffset + sortingIndexOffset };
}

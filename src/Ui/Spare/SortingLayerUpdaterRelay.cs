using Engine;
using Game.Screens.Sorting;

namespace Game.Spare;

/// Lifts all that its branch sorts, such as the rows of a list, before what lies around it.
public sealed class SortingLayerUpdaterRelay : Component, ISortingLayerUpdater
{
    ISortingLayerUpdater? source, chosenSource;

    public required int sortingIndexOffset { get; set; }

    public event Action<UpdateCanvasesArgs>? OnUpdateCanvases;

    public UpdateCanvasesArgs? GetCanvasesArgs() => source?.GetCanvasesArgs() is { } args ? Shift(args) : null;

    /// For what belongs to a screen in which it doesn't stand.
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

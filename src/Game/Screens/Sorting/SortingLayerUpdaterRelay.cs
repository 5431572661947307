/*
 * Passes sorting updates from the nearest updater above to its own listeners, with
 * sortingIndexOffset added. It listens only while enabled and looks for its source anew each time
 * it is enabled.
 */
using Engine;

namespace Game.Screens.Sorting;

/// Lifts all that its branch sorts, such as the rows of a list, before what lies around it.
public sealed class SortingLayerUpdaterRelay : Component, ISortingLayerUpdater
{
    ISortingLayerUpdater? source;

    public required int sortingIndexOffset { get; init; }

    public event Action<UpdateCanvasesArgs>? OnUpdateCanvases;

    public UpdateCanvasesArgs? GetCanvasesArgs() => source?.GetCanvasesArgs() is { } args ? Shift(args) : null;

    protected override void OnEnable()
    {
        // The search starts at the parent, or the relay could find itself.
        source = Object.Parent?.GetInParents<ISortingLayerUpdater>();
        source?.OnUpdateCanvases += RelayUpdate;
        // Catches up on the current state, since updates sent before the subscription were missed.
        if (source?.GetCanvasesArgs() is { } args) RelayUpdate(args);
    }

    protected override void OnDisable() => source?.OnUpdateCanvases -= RelayUpdate;

    void RelayUpdate(UpdateCanvasesArgs args) => OnUpdateCanvases?.Invoke(Shift(args));

    /// <summary>
    /// An incoming offset of 10 with an own one of 5 goes on as 15, so nested relays add up.
    /// </summary>
    UpdateCanvasesArgs Shift(UpdateCanvasesArgs args) => args with { additionalOffset = args.additionalOffset + sortingIndexOffset };
}

namespace Game.Screens.Sorting;

/// Provides the drawing order of a screen to the canvases below it in the tree of scene objects.
public interface ISortingLayerUpdater
{
    event Action<UpdateCanvasesArgs>? OnUpdateCanvases;

    /// The screen's current drawing order, as last reported by OnUpdateCanvases. Null if that hasn't been raised yet.
    UpdateCanvasesArgs? GetCanvasesArgs();
}

/// The drawing order of a screen, and an additional offset for a part of it.
public readonly record struct UpdateCanvasesArgs(int baseSortingIndex, int additionalOffset);

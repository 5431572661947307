namespace Game.Screens.Sorting;

/// Tells those who draw where its branch stands among the screens.
public interface ISortingLayerUpdater
{
    event Action<UpdateCanvasesArgs>? OnUpdateCanvases;

    /// None until it has been sorted.
    UpdateCanvasesArgs? GetCanvasesArgs();
}

/// The place of a screen, and how far before it a part of it stands.
public readonly record struct UpdateCanvasesArgs(int baseSortingIndex, int additionalOffset);

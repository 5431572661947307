namespace Game.Shell;

/// An overlay that covers the screen and blocks all input. Stays visible until each StartLoading is followed by a StopLoading.
public interface ILoadingOverlay
{
    bool IsLoading { get; }

    void StartLoading();
    void StopLoading();
}

namespace Game.Shell;

/// Covers the screen and keeps touches away, from the first start to the last stop.
public interface ILoadingOverlay
{
    bool IsLoading { get; }

    void StartLoading();
    void StopLoading();
}

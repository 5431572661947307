namespace Engine;

/// Something that runs by itself, and can be paused while nobody sees it.
public interface IPausable
{
    bool IsPlaying { get; }
    void Pause();
    void Resume();
}

namespace Engine;

/// Goes on by itself, and can stand still where nobody sees it.
public interface IPausable
{
    bool IsPlaying { get; }
    void Pause();
    void Resume();
}

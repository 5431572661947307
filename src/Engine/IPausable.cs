namespace Engine;

/// Implemented by components that are animated by themselves, such as particles, so that they can be paused while another screen covers them.
public interface IPausable
{
    bool IsPlaying { get; }
    void Pause();
    void Resume();
}

namespace Engine.Input;

/// Knows when the mouse is above it, pressed or not.
public interface IHoverHandler
{
    void OnEnter(Pointer pointer);
    void OnExit();
}

namespace Engine.Input;

/// Knows when the mouse is above it, pressed or not.
public interface IHoverHandler
{
    /// It starts where the mouse was before: inside already, if the object has come under it.
    void OnEnter(Pointer pointer);
    void OnExit();
}

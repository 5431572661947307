namespace Engine.Input;

/// Told when the mouse pointer enters and leaves it, pressed or not.
public interface IHoverHandler
{
    /// The mouse pointer enters the object, or the object has moved below it.
    void OnEnter(Pointer pointer);
    void OnExit();
}

namespace Engine.Input;

/// Is told when the mouse pointer enters and leaves its object, with or without a pressed button.
public interface IHoverHandler
{
    /// The mouse pointer enters the object, or the object has moved below it.
    void OnEnter(Pointer pointer);
    void OnExit();
}

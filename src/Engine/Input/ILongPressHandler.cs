namespace Engine.Input;

/// Does something else when it is held. The right button of the mouse is the quick way to it.
public interface ILongPressHandler
{
    void OnLongPress();
}

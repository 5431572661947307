namespace Engine.Input;

/// Handles a long press, or a right click.
public interface ILongPressHandler
{
    void OnLongPress();
}

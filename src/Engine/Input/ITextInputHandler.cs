namespace Engine.Input;

/// Receives typed text as long as it has the keyboard focus.
public interface ITextInputHandler : ISceneElement
{
    void OnText(string text);
    void OnKey(Key key);

    /// True if the game should also react to this key while the player is typing.
    bool PassesThrough(Key key) => false;

    /// Called when the handler has lost the keyboard focus.
    void OnFocusLost();
}

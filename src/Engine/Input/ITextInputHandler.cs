namespace Engine.Input;

/// Takes all that is written for as long as the keyboard is its own.
public interface ITextInputHandler : ISceneElement
{
    void OnText(string text);
    void OnKey(Key key);

    /// The game hears this key as well.
    bool Shares(Key key) => false;

    /// Somebody else writes now, or nobody.
    void OnLeft();
}

using Game.Currencies;

namespace Game.Completion;

/// The content of the screen that shows a battle's result or received rewards. All rewards in it have already been given, since the screen may be skipped or
/// the game closed at any time.
public interface ICompletionScreenMinimalPayload
{
    CompletionScreenViewState ViewState { get; }

    /// The currencies in the top bar while the result screen shows this content. Null for the usual ones of the view that shows it.
    TopPanelState? TopPanelState => null;
}

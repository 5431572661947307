using Game.Currencies;

namespace Game.Completion;

/// The content of a completion screen. All rewards in it have already been given, since the screen may be skipped or the game closed at any time.
public interface ICompletionScreenMinimalPayload
{
    CompletionScreenViewState ViewState { get; }

    /// The content of the top bar. Null for the default of the view state.
    TopPanelState? TopPanelState => null;
}

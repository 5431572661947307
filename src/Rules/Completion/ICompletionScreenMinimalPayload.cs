using Game.Currencies;

namespace Game.Completion;

/// What the result screen is to show. All of it has been given already: the screen may be refused, closed or killed at any moment.
public interface ICompletionScreenMinimalPayload
{
    CompletionScreenViewState ViewState { get; }

    /// Null for the top bar that belongs to the view state.
    TopPanelState? TopPanelState => null;
}

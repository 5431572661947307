using Engine;
using Game.Currencies;
using Game.Rewards;
using Game.Screens;

namespace Game.Completion;

/// A view of the result screen. It only displays rewards, which were given before.
public abstract class CompletionView : Component
{
    public event Action? OnClosed;

    /// True if no other screen covers this view.
    public bool IsFocused => IsOn && Object.GetInParents<PresentableScreen>() is { IsFocused: true };

    /// The currencies in the top bar while this part of the result screen is shown. The data with which the screen is opened can define others.
    public virtual TopPanelState TopPanelState { get; } = new([], [TopPanelCurrency.Energy, TopPanelCurrency.Gold, TopPanelCurrency.Diamond]);

    /// The reward cells that are animated towards their counters when the view closes.
    public virtual IReadOnlyList<RewardCell> CellsToCollect => [];

    /// The part of the content that is shown when the player returns to the completion screen. Null to show all of it again.
    public virtual ICompletionScreenMinimalPayload? Remainder => null;

    public abstract void LoadState(ICompletionScreenMinimalPayload payload);

    protected void HandleOnClosed() => OnClosed?.Invoke();
}

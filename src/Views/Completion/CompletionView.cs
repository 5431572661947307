using Engine;
using Game.Currencies;
using Game.Rewards;
using Game.Screens;

namespace Game.Completion;

/// One of the faces of the result screen. It is loaded, then switched on, and only shows: all has been given before.
public abstract class CompletionView : Component
{
    public event Action? OnClosed;

    /// Nothing lies over it.
    public bool IsFocused => IsOn && Object.GetInParents<PresentableScreen>() is { IsFocused: true };

    /// Unless the payload has one of its own.
    public virtual TopPanelState TopPanelState { get; } = new([], [TopPanelCurrency.Energy, TopPanelCurrency.Gold, TopPanelCurrency.Diamond]);

    /// These fly home when it closes.
    public virtual IReadOnlyList<RewardCell> CellsToCollect => [];

    /// What is still to be seen when the screen comes back to it, if not all.
    public virtual ICompletionScreenMinimalPayload? Remainder => null;

    public abstract void LoadState(ICompletionScreenMinimalPayload payload);

    protected void HandleOnClosed() => OnClosed?.Invoke();
}

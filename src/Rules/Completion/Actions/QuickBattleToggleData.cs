namespace Game.Completion.Actions;

/// The switch for a battle that is fought at once. A locked one hands over the component that was tapped, for a card that says why.
public sealed record QuickBattleToggleData(bool IsLocked, Func<bool> IsChecked,
    Action<bool>? OnToggled, Action<object>? OnLockedTapped, bool ShowCounterweight);

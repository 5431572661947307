namespace Game.Completion.Actions;

/// The toggle for instant battles. A click on a locked one passes the clicked component, to show there why it is locked.
public sealed record QuickBattleToggleData(bool IsLocked, Func<bool> IsChecked,
    Action<bool>? OnToggled, Action<object>? OnLockedTapped, bool ShowCounterweight);

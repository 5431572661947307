namespace Game.Completion.Actions;

/// The toggle for quick battles, which are simulated without being shown. A click on a locked toggle passes the clicked component to OnLockedTapped, which
/// explains there why it is locked.
public sealed record QuickBattleToggleData(bool IsLocked, Func<bool> IsChecked,
    Action<bool>? OnToggled, Action<object>? OnLockedTapped, bool ShowCounterweight);

using Engine;
using Engine.Input;

namespace Game.Widgets.Toggles;

/// A check box for quick battles, which are simulated without being shown. Shows a lock while it isn't available.
public sealed class QuickBattleToggle : Component
{
    Action<ISceneElement>? onLockedTapped;

    public event Action<bool>? OnToggled;

    public required Toggle Toggle { get; init; }
    public required Button lockedClickable { get; init; }

    public bool IsChecked => Toggle.IsChosen;

    public void Configure(bool isLocked, bool isChecked, Action<ISceneElement>? onLockedTapped)
    {
        this.onLockedTapped = onLockedTapped;
        Toggle.SetQuietly(isChecked && !isLocked);
        Toggle.Object.SetActive(!isLocked);
        lockedClickable.Object.SetActive(isLocked);
    }

    public void SetChecked(bool value) => Toggle.IsChosen = value;

    protected override void OnCreate()
    {
        Toggle.Changed += isOn => OnToggled?.Invoke(isOn);
        lockedClickable.Clicked += () => onLockedTapped?.Invoke(lockedClickable);
    }
}

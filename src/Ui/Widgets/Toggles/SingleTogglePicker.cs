using Engine;
using Engine.Input;

namespace Game.Widgets.Toggles;

public sealed class SingleTogglePicker : Component
{
    int? previouslySelectedIndex;

    /// Raised when the player selects one of the toggles, with its index in Options.
    public event Action<int>? OnOptionSelected;
    public event Action<int>? OnInitializedWithSelectedOption;
    public event Action? OnSwitchOff;

    public required IReadOnlyList<Toggle> Options { get; init; }

    public void InitWithSelectedOption(int? selected)
    {
        previouslySelectedIndex = selected;
        for (var i = 0; i < Options.Count; i++) Options[i].SetQuietly(i == selected);
        if (selected is { } index) OnInitializedWithSelectedOption?.Invoke(index);
    }

    protected override void OnEnable()
    {
        foreach (var option in Options) ListenWhileOn(() => option.Changed += Compare, () => option.Changed -= Compare);
    }

    /// Raises an event if another toggle of the group is selected now, or none. Called for both the old and the new one, but only raises one event.
    void Compare(bool isChosen)
    {
        int? selected = Options.ToList().FindIndex(option => option.IsChosen) is >= 0 and var index ? index : null;
        if (selected == previouslySelectedIndex) return;
        previouslySelectedIndex = selected;
        if (selected is { } place) OnOptionSelected?.Invoke(place);
        else OnSwitchOff?.Invoke();
    }
}

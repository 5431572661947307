using Engine.Input;
using Game.Screens;
using Game.Screens.Dialogs;

namespace Game.Spare;

/// A popup with a panel for each of its tabs.
public abstract class TabbedModalPopup : ModalPopup
{
    public required Toggle[] allToggles { get; init; }
    public required PresentableScreen[] contentPanels { get; init; }

    int SelectedIndex => Array.FindIndex(allToggles, toggle => toggle.IsChosen);

    public virtual void SelectTabIndex(int index)
    {
        for (var i = 0; i < allToggles.Length; i++) allToggles[i].SetQuietly(i == index);
        TabToggleChanged();
    }

    /// The tab that is shown now; -1 for none.
    public virtual int TabToggleChanged()
    {
        var index = SelectedIndex;
        if (!IsDisplayedInStack) return index;
        for (var i = 0; i < contentPanels.Length; i++)
            if (i != index) StackManager.CloseSubScreen(this, contentPanels[i]);
        if (contentPanels.ElementAtOrDefault(index) is { } panel) StackManager.PresentSubScreenOnce(this, panel);
        return index;
    }

    public override object SaveState() => SelectedIndex;
    public override void LoadState(object state) => SelectTabIndex((int)state);

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var toggle in allToggles)
            toggle.Changed += isChosen =>
            {
                if (isChosen || SelectedIndex < 0) TabToggleChanged();
            };
    }

    protected override void OnScreenStart() => SelectTabIndex(SelectedIndex);
}

/*
 * Keeps the chosen toggle and the visible sub-screen of a popup in step, pairing toggles and
 * panels by index. Clicks, restored state and the start of the screen all end in TabToggleChanged,
 * which closes the other panels before it presents the selected one.
 */
using Engine.Input;
using Game.Screens;
using Game.Screens.Dialogs;

namespace Game.Spare;

/// Base class for popups with tabs, each of which shows its own panel.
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

    /// Shows the panel of the selected tab and returns its index. -1 if none is selected.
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
        foreach (var toggle in allToggles)
            toggle.Changed += isChosen =>
            {
                // A toggle that turns off is ignored while another is chosen. If none is left, the
                // index is -1 and every panel is closed.
                if (isChosen || SelectedIndex < 0) TabToggleChanged();
            };
    }

    /// <summary>
    /// Repeats the selection because TabToggleChanged leaves the panels alone while the popup isn't
    /// in the stack.
    /// </summary>
    protected override void OnScreenStart() => SelectTabIndex(SelectedIndex);
}

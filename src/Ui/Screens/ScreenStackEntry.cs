using Game.Bars;
using Game.Kit;

namespace Game.Screens;

/// An open screen on the stack. Screens that can open on top of themselves can have several entries.
sealed class ScreenStackEntry(PresentableScreen screen, int baseSortingIndex, ScreenStackEntry? parent)
{
    object? state;

    public PresentableScreen Screen => screen;
    public List<ScreenStackEntry> SubScreens { get; } = [];

    /// The screen's name, also available after the screen was destroyed.
    public string CachedScreenName { get; } = screen.Name;

    public ScreenStackEntry Root => parent?.Root ?? this;
    public int SortingIndex { get; private set; } = baseSortingIndex;
    public int HighestSortingIndex => Branch().Max(entry => entry.SortingIndex);

    /// The controller for the top panel: that of the last sub-screen that has one, otherwise that of the screen itself.
    public TopPanelController? TopPanelController
        => Branch().Where(entry => entry.Screen.IsAlive).Select(entry => entry.Screen.TopPanelController).LastOrDefault(controller => controller is not null);

    /// Closes an open drop-down list or similar overlay of the screen or its sub-screens. False if there is none.
    public bool TryCloseChoice()
        => Branch().SelectMany(entry => entry.Screen.Object.GetAll<IDismissibleOverlay>(includeInactive: false)).Any(choice => choice.TryClose());

    public void GainFocus() => TopDown(entry => entry.Screen.OnGainedFocusTrigger());
    public void LoseFocus() => BottomUp(entry => entry.Screen.OnLostFocusTrigger());
    public void Sort() => TopDown(entry => entry.Screen.UpdateCanvases(entry.SortingIndex));

    /// Changes the drawing order of the screen and its sub-screens.
    public void MoveTo(int index)
    {
        var direction = index - SortingIndex;
        TopDown(entry => entry.SortingIndex += direction);
        Sort();
    }

    /// Saves the state of the screen and its sub-screens. A state that is already saved isn't replaced, since the screen may show other content by then.
    public void SaveState() => TopDown(entry => entry.state ??= entry.Screen.SaveState());

    public void LoadAndClearState() => TopDown(entry =>
    {
        if (entry.state is { } saved) entry.Screen.LoadState(saved);
        entry.state = null;
    });

    public void AnnounceEnd() => BottomUp(entry => entry.Screen.OnScreenClosingTrigger());

    public void End()
    {
        TopDown(entry => entry.Screen.IsDisplayedInStack = false);
        BottomUp(entry => entry.Screen.Object.SetActive(false));
        BottomUp(entry => entry.Screen.OnScreenStopTrigger());
    }

    void TopDown(Action<ScreenStackEntry> action) => Each(Branch(), action);
    void BottomUp(Action<ScreenStackEntry> action) => Each(Branch().Reverse(), action);

    static void Each(IEnumerable<ScreenStackEntry> entries, Action<ScreenStackEntry> action)
    {
        foreach (var entry in entries.ToArray())                  // copies the list, since the actions can open or close screens
            if (entry.Screen.IsAlive) action(entry);
    }

    IEnumerable<ScreenStackEntry> Branch() => SubScreens.SelectMany(entry => entry.Branch()).Prepend(this);
}

using Game.Bars;
using Game.Kit;

namespace Game.Screens;

/// A screen in its place on the stack. One that shows itself anew over itself has several.
sealed class ScreenStackEntry(PresentableScreen screen, int baseSortingIndex, ScreenStackEntry? parent)
{
    object? state;

    public PresentableScreen Screen => screen;
    public List<ScreenStackEntry> SubScreens { get; } = [];

    /// Still known when the screen is gone.
    public string CachedScreenName { get; } = screen.Name;

    public ScreenStackEntry Root => parent?.Root ?? this;
    public int SortingIndex { get; private set; } = baseSortingIndex;
    public int HighestSortingIndex => Branch().Max(entry => entry.SortingIndex);

    /// That of its last panel which has one, else its own.
    public TopPanelController? TopPanelController
        => Branch().Where(entry => entry.Screen.IsAlive).Select(entry => entry.Screen.TopPanelController).LastOrDefault(controller => controller is not null);

    /// A list of choices that lies over the screen or one of its panels.
    public bool TryCloseChoice()
        => Branch().SelectMany(entry => entry.Screen.Object.GetAll<IDismissibleOverlay>(includeInactive: false)).Any(choice => choice.TryClose());

    public void GainFocus() => TopDown(entry => entry.Screen.OnGainedFocusTrigger());
    public void LoseFocus() => BottomUp(entry => entry.Screen.OnLostFocusTrigger());
    public void Sort() => TopDown(entry => entry.Screen.UpdateCanvases(entry.SortingIndex));

    /// With its panels.
    public void MoveTo(int place)
    {
        var way = place - SortingIndex;
        TopDown(entry => entry.SortingIndex += way);
        Sort();
    }

    /// The first one counts: by the time it opens, the screen may show something else already.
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
        foreach (var entry in entries.ToArray())                  // what follows may open or close others
            if (entry.Screen.IsAlive) action(entry);
    }

    IEnumerable<ScreenStackEntry> Branch() => SubScreens.SelectMany(entry => entry.Branch()).Prepend(this);
}

/*
 * Keeps the open screens as a list whose last entry is the top one, and moves focus, drawing order
 * and saved state along as screens open and close. PresentScreen and CloseScreen decide whether
 * the change is allowed and leave the work on the list to Present and Close, which also serve
 * sub-screens with a list of their own. Both end with NotifyChanged, so that listeners see the
 * finished stack.
 */
using Engine;
using Engine.Drawing;
using Game.Analytics;
using Game.Saves;
using Game.Screens.Dialogs;
using Game.Tutorials;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Screens;

public sealed partial class ScreensStackManager(
    IProjectContextSignalBus signalBus,
    ITutorialService tutorialService,
    ISaveGameService saveGameService,
    IAnalyticsManager analyticsManager,
    Application application,
    Stage stage,
    FrameLoop loop) : IScreensStackManager
{
    public const int STARTING_BASE_SORTING_INDEX = 500, SORTING_INDEX_STEP = 50;
    readonly List<ScreenStackEntry> screensStack = [];

    public event Action<int>? OnPresentableScreensChanged;

    public bool IsEmpty => screensStack.Count == 0;
    public int ScreenCount => screensStack.Count;
    public PresentableScreen? TopScreen => Top?.Screen;
    public bool IsSceneManagerDeactivatingObjects { get; set; }
    public bool IsSceneManagerReActivatingObjects { get; set; }
    public bool IsApplicationQuitting => application.IsQuitting;

    ScreenStackEntry? Top => screensStack.LastOrDefault();
    /// <summary>
    /// One step above the highest index in use, sub-screens included. The first screen gets 500; if
    /// it has a sub-screen at 550, the next screen gets 600.
    /// </summary>
    int NextSortingIndex => screensStack.Select(entry => entry.HighestSortingIndex + SORTING_INDEX_STEP).DefaultIfEmpty(STARTING_BASE_SORTING_INDEX).Max();

    public PresentableScreen GetScreenAt(int index) => screensStack[index].Screen;
    public bool HasEntriesInStack(PresentableScreen screen) => Find(screen, screensStack) is not null;

    public void PresentScreen(PresentableScreen screen, object? state = null)
    {
        // Has to come first, so that the checks below don't look at a top screen that was already
        // destroyed.
        ForgetDestroyedScreens();
        if (IsApplicationQuitting || TopScreen is { IsSystemModal: true }) return;
        if (!IsAllowedInTutorial(screen))
        {
            VududuzLogger.LogError($"Trying to present a screen that is not allowed during tutorial - {screen.Name}");
            return;
        }
        CloseTooltips();
        if (!screen.IsTransientPopup) Top?.LoseFocus();
        Present(screen, state, screensStack, parent: null);
        // Reads Top again instead of assuming the new screen: if Present did nothing because the
        // screen was destroyed, the previous top screen gets its focus back.
        Top?.GainFocus();
        RefreshMainTabBar(mayAppear: false);
        NotifyChanged();
    }

    public void KeepState(PresentableScreen screen) => Find(screen, screensStack)?.SaveState();

    public void CloseScreen(PresentableScreen screen)
    {
        if (IsApplicationQuitting || screen is { IsAlive: false } or { IsSystemModal: true }) return;
        if (!screen.IsTransientPopup) CloseTooltips();
        if (Find(screen, screensStack) is not { } entry)
        {
            VududuzLogger.LogError($"Trying to close screen {screen.Name} that is not in stack");
            return;
        }
        // Must be determined before Close removes the entry and another one becomes the top.
        var wasTop = entry == Top;
        if (wasTop && !screen.IsFullScreen) stage.AnimateClosing(screen.Object, IsScreenAboutToShow ? () => IsScreenAboutToShow : null);
        Close(entry, screensStack);
        // The closing triggers can destroy further screens, which must be gone before the new top
        // is uncovered.
        ForgetDestroyedScreens();
        if (IsEmpty) AnnounceEmptyStack();
        else if (wasTop) Uncover(Top!, getsFocus: !screen.IsTransientPopup);
        RefreshMainTabBar(mayAppear: true);
        NotifyChanged();
    }

    /// <summary>
    /// Goes from the top down over a copy, as closing changes the list. IsDisplayedInStack is
    /// checked again for each entry, because closing one screen can close others. System modal
    /// screens stay open, since CloseScreen ignores them.
    /// </summary>
    public void CloseAllScreens(string? sceneName = null)
    {
        foreach (var entry in screensStack.ToArray().Reverse())
            if (entry.Screen.IsDisplayedInStack && (sceneName is null || entry.Screen.Object.Scene?.Name == sceneName)) CloseScreen(entry.Screen);
    }

    public void HandleBackPressed()
    {
        if (IsApplicationQuitting) return;
        if (TopScreen is not { } screen)
        {
            saveGameService.Save();
            CharacterAlertDialog.LoadCloseGameDialog(analyticsManager);
            return;
        }
        // An open overlay uses up the key press before the screen is asked; the screen can then
        // refuse by returning false.
        if (TryCloseChoice() || !screen.OnBackCloseAttempt()) return;
        // The screen may already have closed itself during the attempt, and closing it twice would
        // log an error.
        if (screen.IsDisplayedInStack) CloseScreen(screen);
        if (IsEmpty) screen.OnLeftStackEmptyAfterBackButtonClose();
    }

    public bool TryCloseChoice() => Top?.TryCloseChoice() == true;

    void Present(PresentableScreen screen, object? state, List<ScreenStackEntry> level, ScreenStackEntry? parent)
    {
        if (!screen.IsAlive) return;
        screen.Parent = parent?.Screen;
        screen.IsDisplayedInStack = true;
        var entry = new ScreenStackEntry(screen, NextSortingIndex, parent);
        // Several entries can share one screen object, so the older entry must save its state
        // before the new content is loaded. This has to happen before the new entry is added, or
        // Find would return that one.
        if (screen.IsSingleInstance) Find(screen, level)?.SaveState();
        level.Add(entry);
        screen.OnScreenStartTrigger();
        if (state is not null) screen.LoadState(state);
        screen.Object.SetActive(true);
        entry.Sort();
    }

    void Close(ScreenStackEntry entry, List<ScreenStackEntry> level)
    {
        // Must run before the removal, while Top is still the root of this entry. Screens further
        // down don't have the focus to lose.
        if (entry.Root == Top) entry.LoseFocus();
        level.Remove(entry);
        entry.Screen.SetOccluded(false);
        entry.AnnounceEnd();
        // If an older entry uses the same object, that object stays active and only returns to the
        // older drawing order, for example from 600 to 500. Its saved content is loaded in
        // Uncover.
        if (entry.Screen.IsSingleInstance && Find(entry.Screen, level) is { } older) older.Sort();
        else entry.End();
    }

    /// Closes all tooltips. Must be called before the focus changes: a tooltip is the top screen but leaves the focus to the one below, which otherwise
    /// wouldn't lose it.
    void CloseTooltips() => signalBus.TryFireEmpty<CloseAllTooltipsSignal>();

    void Uncover(ScreenStackEntry top, bool getsFocus)
    {
        top.LoadAndClearState();
        if (getsFocus) top.GainFocus();
        if (top.Screen.Object.ActiveSelf || !top.Screen.IsDisplayedInStack) return;     // the screen may have closed itself when it became the top one
        BugsnagWrapper.Breadcrumb($"Screen is not active when becoming the top screen, something is wrong ({top.Screen.Name})");
        // This leads back to Uncover for the next screen, so inactive screens are removed one
        // after another until an active one is on top or the stack is empty.
        CloseScreen(top.Screen);
    }

    void ForgetDestroyedScreens()
    {
        foreach (var entry in screensStack.Where(entry => !entry.Screen.IsAlive))
            BugsnagWrapper.Breadcrumb($"Top screen became invalid after close ({entry.CachedScreenName}), removing from stack");
        screensStack.RemoveAll(entry => !entry.Screen.IsAlive);
    }

    /// True if the screen can open. During a tutorial, it must have the type that the current step allows, or that of the top screen.
    bool IsAllowedInTutorial(PresentableScreen screen)
        => !tutorialService.IsBlockingInput
            || screen.TutorialScreenType == tutorialService.AllowedScreenType
            || screen.TutorialScreenType == TopScreen?.TutorialScreenType;

    void NotifyChanged()
    {
        RefreshOcclusion();
        RefreshTopPanel();
        OnPresentableScreensChanged?.Invoke(ScreenCount);
        signalBus.TryFire(new ScreenStackChangedSignal(ScreenCount));
        BugsnagWrapper.SetContextScreenStack(string.Join(".", screensStack.Select(entry => entry.CachedScreenName)));
    }

    /// <summary>
    /// Searches only the given level, not the sub-screens below it, and returns the topmost entry
    /// if a screen has several.
    /// </summary>
    static ScreenStackEntry? Find(PresentableScreen screen, List<ScreenStackEntry> level) => level.FindLast(entry => entry.Screen == screen);
}

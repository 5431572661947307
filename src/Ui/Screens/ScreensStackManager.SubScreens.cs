/*
 * Opens and closes screens inside a screen that is already on the stack. Each method first looks
 * up the parent among the top-level entries, then reuses Present and Close with the SubScreens
 * list of that entry. The change event and signal aren't raised, since the stack itself keeps its
 * entries.
 */
using Infrastructure.Logging;

namespace Game.Screens;

partial class ScreensStackManager
{
    public void PresentSubScreen(PresentableScreen parent, PresentableScreen screen, object? state = null)
    {
        if (IsApplicationQuitting || FindParent(parent, $"present sub-screen {screen.Name}") is not { } entry) return;
        CloseTooltips();
        Present(screen, state, entry.SubScreens, entry);
        // these screens were opened while the sub-screen was loading
        foreach (var above in screensStack.Skip(screensStack.IndexOf(entry) + 1)) above.MoveTo(NextSortingIndex);
        // A sub-screen gets the focus only if its parent has it. The entry can be missing here,
        // because Present adds nothing for a destroyed screen.
        if (entry.Screen.IsFocused) Find(screen, entry.SubScreens)?.GainFocus();
        RefreshMainTabBar(mayAppear: false);
        RefreshTopPanel();
    }

    public void PresentSubScreenOnce(PresentableScreen parent, PresentableScreen screen, object? state = null)
    {
        if (IsApplicationQuitting || FindParent(parent, $"present sub-screen {screen.Name}") is not { } entry) return;
        if (Find(screen, entry.SubScreens) is null) PresentSubScreen(parent, screen, state);
        else screen.Object.SetActive(true);
    }

    /// <summary>
    /// A screen without an entry below this parent is only deactivated, without focus changes or
    /// closing triggers.
    /// </summary>
    public void CloseSubScreen(PresentableScreen parent, PresentableScreen screen)
    {
        if (IsApplicationQuitting || FindParent(parent, $"close sub-screen {screen.Name}") is not { } entry) return;
        if (Find(screen, entry.SubScreens) is { } shown)
        {
            CloseTooltips();
            Close(shown, entry.SubScreens);
        }
        else screen.Object.SetActive(false);
        RefreshMainTabBar(mayAppear: false);
        RefreshTopPanel();
    }

    ScreenStackEntry? FindParent(PresentableScreen parent, string attempt)
    {
        var entry = Find(parent, screensStack);
        if (entry is null) VududuzLogger.LogError($"Trying to {attempt} on a parent that is not in the stack {parent.Name}");
        return entry;
    }
}

using Engine;
using Engine.Building;
using Engine.Input;
using Game.Kit;
using Game.Screens;
using Game.Widgets.Badges;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Spare;

/// Along the lower edge of a screen that has pages of its own: the way back, its pages, and the way home.
public sealed class SecondaryNavigationToolbar : Component
{
    public const float Height = 104;

    [Inject] readonly IScreensStackManager stack = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    public required Button backButton { get; init; }
    public required Button closeButton { get; init; }
    public required Button homeButton { get; init; }

    /// Tells which page is chosen, and when that changes.
    public required Tabs NavigationItems { get; init; }

    /// One for each page.
    public required PanelNotificationController[] badges { get; init; }

    public static SecondaryNavigationToolbar Build(ISceneElement at, params string[] pages)
    {
        var bar = at.DarkPanel().Solid().Foot(Height);
        var tabs = bar.PanelTabs(pages).Fill(sides: 102, ends: 17);
        return bar.Object.Add(new SecondaryNavigationToolbar
        {
            backButton = bar.IconButton("arrow", Palette.Slate).Left(69, 69, x: 17),
            closeButton = bar.IconButton("close", Palette.Red).Left(69, 69, x: 17).Hidden(),
            homeButton = bar.IconButton("home", Palette.Slate, iconSize: 47).Right(69, 69, x: -17),
            NavigationItems = tabs,
            badges = [.. pages.Select((_, place) => tabs[place].Badges())],
        });
    }

    public void ShowBackButton() => ShowWayOut(isBack: true);
    public void ShowCloseButton() => ShowWayOut(isBack: false);

    protected override void OnCreate()
    {
        backButton.Clicked += stack.HandleBackPressed;
        closeButton.Clicked += CloseScreen;
        homeButton.Clicked += () => signals.TryFire(new ToggleMainTabBarSignal(MainTabBarButtonType.Home, shouldIgnoreInvisibility: true));
    }

    void ShowWayOut(bool isBack)
    {
        backButton.Object.SetActive(isBack);
        closeButton.Object.SetActive(!isBack);
    }

    void CloseScreen()
    {
        if (Object.GetInParents<PresentableScreen>() is { } screen) screen.Close();
        else VududuzLogger.LogReportedError($"{nameof(SecondaryNavigationToolbar)} stands in no screen.");
    }
}

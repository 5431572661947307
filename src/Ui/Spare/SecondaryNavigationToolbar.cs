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

/// A toolbar at the lower edge of a screen with several pages, with buttons to go back and to return to the kingdom.
public sealed class SecondaryNavigationToolbar : Component
{
    public const float Height = 104;

    [Inject] readonly IScreensStackManager stack = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    public required Button backButton { get; init; }
    public required Button closeButton { get; init; }
    public required Button homeButton { get; init; }

    /// The tabs for the pages. Use them to get the selected page and its changes.
    public required Tabs NavigationItems { get; init; }

    /// The notification badges on the toolbar's buttons, one for each page of the screen.
    public required PanelNotificationController[] badges { get; init; }

    public static SecondaryNavigationToolbar Build(ISceneElement parent, params string[] pages)
    {
        var bar = parent.DarkPanel().BlockTouches().DockBottom(Height);
        var tabs = bar.PanelTabs(pages).Fill(sides: 102, ends: 17);
        return bar.Object.Add(new SecondaryNavigationToolbar
        {
            backButton = bar.IconButton("arrow", Palette.Slate).Left(69, 69, x: 17),
            closeButton = bar.IconButton("close", Palette.Red).Left(69, 69, x: 17).Hidden(),
            homeButton = bar.IconButton("home", Palette.Slate, iconSize: 47).Right(69, 69, x: -17),
            NavigationItems = tabs,
            badges = [.. pages.Select((_, index) => tabs[index].Badges())],
        });
    }

    public void ShowBackButton() => ShowBackOrClose(isBack: true);
    public void ShowCloseButton() => ShowBackOrClose(isBack: false);

    protected override void OnCreate()
    {
        backButton.Clicked += stack.HandleBackPressed;
        closeButton.Clicked += CloseScreen;
        homeButton.Clicked += () => signals.TryFire(new ToggleMainTabBarSignal(MainTabBarButtonType.Home, shouldIgnoreInvisibility: true));
    }

    void ShowBackOrClose(bool isBack)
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

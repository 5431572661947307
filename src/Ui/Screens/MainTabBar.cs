using Engine;
using Engine.Drawing;
using Game.Kit;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Screens;

/// Leads from home to the main pages. It stays active while it can't be seen.
public sealed class MainTabBar : Component, IEmptyScreenStackListener
{
    [Inject] readonly IScreensStackManager screensStackManager = null!;
    [Inject] readonly IReadOnlyList<IMainTabPage> pages = [];
    bool isLed;

    public required Tabs tabs { get; init; }
    public required Canvas myCanvas { get; init; }

    public bool IsShown { get => myCanvas.Visible; set => myCanvas.Visible = value; }

    /// Above the page to which it led, below all else.
    public int Place { set => myCanvas.Order = value; }

    public void OnNoScreensDisplayed() => tabs.Chosen = (int)MainTabBarButtonType.Home;

    protected override void OnCreate()
    {
        OnNoScreensDisplayed();
        tabs.Changed += tab =>
        {
            if (!isLed) Navigate((MainTabBarButtonType)tab);
        };
        Listen<ToggleMainTabBarSignal>(Follow);
        screensStackManager.SetMainTabBar(this);
        screensStackManager.RegisterForEmptyStack(this);
    }

    protected override void OnDestroy()
    {
        screensStackManager.SetMainTabBar(null);
        screensStackManager.UnregisterFromEmptyStack(this);
    }

    void Follow(ToggleMainTabBarSignal signal)
    {
        isLed = true;
        tabs.Chosen = (int)signal.type;
        isLed = false;
        Navigate(signal.type, signal.state);
    }

    void Navigate(MainTabBarButtonType type, object? state = null)
    {
        if (pages.FirstOrDefault(page => page.Tab == type) is { } page) page.Open(state).Forget();
        else screensStackManager.CloseAllScreens();
    }
}

/*
 * Keeps the tab bar and the open page in step. A tap on a tab arrives through tabs.Changed, a
 * request from elsewhere through ToggleMainTabBarSignal, and both end in Navigate, which shows a
 * page or closes all screens. When the screen stack becomes empty, the home tab is chosen again.
 * OnDestroy takes back the three registrations made in OnCreate.
 */
using Engine;
using Engine.Drawing;
using Game.Heroes;
using Game.Kit;
using Game.Screens.Controllers;
using Game.Shop;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Screens;

/// Leads from home to the main pages. It stays active while it can't be seen.
public sealed class MainTabBar : Component, IEmptyScreenStackListener
{
    IScreensStackManager screensStackManager = null!;
    IProjectContextSignalBus signalBus = null!;
    IUIController<ShopPayload> shop = null!;
    IUIController<HeroCardPayload> heroes = null!;
    /// <summary>
    /// True only while Follow sets the tab, so that Changed can tell a signal from a tap.
    /// </summary>
    bool isLed;

    public required Tabs tabs { get; init; }
    public required Canvas myCanvas { get; init; }

    public bool IsShown { get => myCanvas.Visible; set => myCanvas.Visible = value; }

    /// Above the page to which it led, below all else.
    public int Place { set => myCanvas.Order = value; }

    [Inject]
    public void Construct(IScreensStackManager screensStackManager, IProjectContextSignalBus signalBus, IUIController<ShopPayload> shop, IUIController<HeroCardPayload> heroes)
    {
        this.screensStackManager = screensStackManager;
        this.signalBus = signalBus;
        this.shop = shop;
        this.heroes = heroes;
    }

    public void OnNoScreensDisplayed() => tabs.Chosen = (int)MainTabBarButtonType.Home;

    protected override void OnCreate()
    {
        // Done before Changed has its handler, so choosing the first tab doesn't navigate.
        OnNoScreensDisplayed();
        tabs.Changed += tab =>
        {
            if (!isLed) Navigate((MainTabBarButtonType)tab);
        };
        signalBus.Subscribe<ToggleMainTabBarSignal>(Follow);
        screensStackManager.SetMainTabBar(this);
        screensStackManager.RegisterForEmptyStack(this);
    }

    protected override void OnDestroy()
    {
        signalBus.TryUnsubscribe<ToggleMainTabBarSignal>(Follow);
        screensStackManager.SetMainTabBar(null);
        screensStackManager.UnregisterFromEmptyStack(this);
    }

    void Follow(ToggleMainTabBarSignal signal)
    {
        // Without the flag, a Changed raised by the next line would navigate too, and without the
        // signal's state. It is cleared before the one intended call to Navigate.
        isLed = true;
        tabs.Chosen = (int)signal.type;
        isLed = false;
        Navigate(signal.type, signal.state);
    }

    /// <summary>
    /// Types other than Shop and Heroes lead home, which means closing all screens; state is
    /// ignored there.
    /// </summary>
    void Navigate(MainTabBarButtonType type, object? state = null)
    {
        if (type == MainTabBarButtonType.Shop) shop.Show(new(Samples.Featured, Samples.Shop), UIControllerShowMode.CloseAllScreensAndShow, state).Forget();
        else if (type == MainTabBarButtonType.Heroes) heroes.Show(Samples.Heroes, UIControllerShowMode.CloseAllScreensAndShow, state).Forget();
        else screensStackManager.CloseAllScreens();
    }
}

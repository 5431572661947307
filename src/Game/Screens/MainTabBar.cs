using Engine;
using Engine.Drawing;
using Game.Heroes;
using Game.Kit;
using Game.Screens.Controllers;
using Game.Shop;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Screens;

/// Leads from home to the main pages. It stays active while it can't be seen.
public sealed class MainTabBar : Component, IEmptyScreenStackListener
{
    IScreensStackManager screensStackManager = null!;
    IUIController<ShopPayload> shop = null!;
    IUIController<HeroCardPayload> heroes = null!;

    public required Tabs tabs { get; init; }
    public required Canvas myCanvas { get; init; }

    public bool IsShown { get => myCanvas.Visible; set => myCanvas.Visible = value; }

    /// Above the page to which it led, below all else.
    public int Place { set => myCanvas.Order = value; }

    [Inject]
    public void Construct(IScreensStackManager screensStackManager, IUIController<ShopPayload> shop, IUIController<HeroCardPayload> heroes)
    {
        this.screensStackManager = screensStackManager;
        this.shop = shop;
        this.heroes = heroes;
    }

    public void OnNoScreensDisplayed() => tabs.Chosen = (int)MainTabBarButtonType.Home;

    protected override void OnCreate()
    {
        OnNoScreensDisplayed();
        tabs.Changed += tab => Navigate((MainTabBarButtonType)tab);
        screensStackManager.SetMainTabBar(this);
        screensStackManager.RegisterForEmptyStack(this);
    }

    protected override void OnDestroy()
    {
        screensStackManager.SetMainTabBar(null);
        screensStackManager.UnregisterFromEmptyStack(this);
    }

    void Navigate(MainTabBarButtonType type)
    {
        if (type == MainTabBarButtonType.Shop) shop.Show(new(Samples.Featured, Samples.Shop), UIControllerShowMode.CloseAllScreensAndShow).Forget();
        else if (type == MainTabBarButtonType.Heroes) heroes.Show(Samples.Heroes, UIControllerShowMode.CloseAllScreensAndShow).Forget();
        else screensStackManager.CloseAllScreens();
    }
}

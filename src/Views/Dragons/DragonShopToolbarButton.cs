/*
 * Builds a toolbar button that is hidden at first, and lets its owner decide through Show when it
 * appears and which count its badge carries. A click, wired in OnCreate, opens the shop through
 * the router and then tells the subscribers of the event. Show and the click use the same static
 * signal, so the button appears only if the router has a route for the very request it will send.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Kit;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Screens.Routing;
using Game.Widgets.Badges;
using Infrastructure.Wiring;

namespace Game.Dragons;

/// The button that opens the dragon shop, with the player's dragon coins. Hidden if he has none.
public sealed class DragonShopToolbarButton : Component
{
    static readonly DragonsShopRequestedSignal shop = new(scrollToSectionIndex: 0);

    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly MapScreensManager router = null!;

    public event Action? OnShopButtonClickedEvent;

    public required Button shopButton { get; init; }
    public required PanelNotificationController shopButtonNotification { get; init; }

    public static DragonShopToolbarButton Build(ISceneElement parent)
    {
        var button = parent.IconButton("coin-dragon", Palette.Purple, iconSize: 74).Center(104, 104).Hidden();
        button.Object.Name = "DragonShop";
        return button.Object.Add(new DragonShopToolbarButton { shopButton = button, shopButtonNotification = button.Badges() });
    }

    /// Shows or hides the button of the dragon shop. Coins that were just earned are animated.
    public void Show(bool isWanted, int earned)
    {
        // Without a local player the count is 0, which keeps the button hidden.
        var coins = players.LocalPlayer?.DragonCoins ?? 0;
        // A hidden button ends here, so its badge keeps the old text and no reward is animated.
        if (!Object.SetActiveState(isWanted && coins > 0 && router.HasRoute(shop))) return;
        shopButtonNotification.SetDynamicWidthNotificationText($"{coins}");
        if (earned > 0)
            QuickRewardCell.LoadQuickReward(new(RewardType.item, earned, ConsumableItemSystem.ITEM_ID_DRAGON_SHOP_CURRENCY),
                this, new(0, 50), scale: .7f, amountPrefix: "+");
    }

    protected override void OnCreate() => shopButton.Clicked += () =>
    {
        router.Open(shop);
        OnShopButtonClickedEvent?.Invoke();
    };
}

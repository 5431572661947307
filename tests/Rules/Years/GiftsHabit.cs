/*
 * Refreshes the offers and then collects in one go whatever costs nothing, from the daily calendar
 * to the prizes for stars. Only two things are paid for: an upgrade of the diamond mine, and shop
 * goods for gold if the player is rich enough. It runs early in a visit, so that later habits can
 * use what was collected.
 */
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Campaign.Prizes;
using Game.DailyCalendar;
using Game.DailyDiamonds;
using Game.Inbox;
using Game.Offers;
using Game.Offers.Panels;
using Game.Profiles;
using Game.ProgressBars;
using Game.Shop;

namespace Tests.Years;

/// Collects everything that is available: daily rewards, the mine's diamonds, messages, free goods of the shop, and the rewards for stars.
sealed class GiftsHabit : Habit
{
    /// Gold is only exchanged for diamonds if the player has this multiple of the price.
    const int RichInPrices = 4;

    public override int Order => 10;

    public override void Visit(Lord lord)
    {
        // Has to finish before Take, which reads the panels of the same manager.
        lord.Manor.Run(() => lord.Get<IOffersManager>().Refresh());
        lord.Manor.Do(() => Take(lord));
    }

    static void Take(Lord lord)
    {
        var calendar = lord.Get<DailyCalendarUtils>();
        if (calendar is { IsAnyCalendarReadyToCollect: true, RelevantCalendar: { } open }) lord.Get<DailyCalendarCollector>().TryCollect(open);

        if (lord.IsOpen(UnlockItemType.DailyDiamondsStructure))
        {
            var dailyDiamonds = lord.Get<DailyDiamondsManager>();
            // The mine is emptied before the upgrade is considered, so its diamonds can already
            // count towards the cost.
            dailyDiamonds.CollectDiamondMine();
            if (dailyDiamonds.CanUpgradeMine && lord.Player.diamonds >= dailyDiamonds.CurrentLevelEconomy.upgradeCost) dailyDiamonds.TryUpgradeMine();
        }

        // Offers that require an ad are left out even if they are free.
        foreach (var panel in lord.Get<IOffersManager>().AllOfferPanelViewModels.OfType<OfferPanelViewModel>().Where(panel => panel is { IsFree: true, IsPurchaseInteractable: true, IsAdGated: false }).ToList())
            lord.Get<PurchaseService>().TryPurchase(panel.Offer);

        lord.Get<IPrestigeService>().StartPrestige();
        lord.Get<InboxRewardClaimer>().ClaimAll();
        // Clearing comes after claiming, so that no message goes before its reward was asked for.
        lord.Get<InboxRewardClaimer>().Clear();

        // Gold must exceed four times the price: goods for 1000 are bought with 4001 gold, but not
        // with 4000. The gold is read again for each tile, so every purchase raises the bar for
        // the next.
        foreach (var tile in lord.Manor.Make<ShopTabViewModelProvider>().ViewModels.OfType<ShopItemsTabViewModel>().SelectMany(tab => tab.GetSections()).SelectMany(section => section.Items))
            if (tile.ShouldShowPurchasedOverlay is false && (tile.IsFree || tile.Purchasable.currency == PurchaseCurrency.Gold && !lord.IsSavingGold && lord.Player.gold > RichInPrices * PurchaseService.GetPrice(tile.Purchasable)))
                lord.Get<PurchaseService>().TryPurchase(tile.Purchasable);

        // Episodes are counted from 1, and the last one is included.
        foreach (var difficulty in SagaDifficultyExtensions.SortedDifficulties)
            for (var episode = 1; episode <= lord.Get<IEpisodeMapLookupService>().MaxEpisodeNumber; episode++) lord.Get<QuickVictoryChestCollector>().TryCollect(episode, difficulty);

        var stars = lord.Manor.Make<StarsSegmentedProgressBarViewModel>();
        stars.RefreshData();
        // The index of the prize is also what the click expects, so the loop counts instead of
        // enumerating.
        for (var prize = 0; prize < stars.RewardsInfo.Count; prize++)
            if (stars.RewardsInfo[prize].State == ProgressBarSegmentState.ReadyToCollect) stars.CollectSegmentRewardClicked(prize);
    }
}

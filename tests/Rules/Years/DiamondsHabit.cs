/*
 * Makes all purchases of a visit in one action on the manor, where each step sees the diamonds
 * that the earlier ones left. The order of the steps is therefore their priority, and the
 * multiples of Reserve make later steps wait for a fuller purse.
 */
using Game.Campaign;
using Game.Empire.Builders;
using Game.Offers;
using Game.Offers.Panels;
using Game.Passes;
using Game.Players.Energy;
using Game.Shop;
using Game.Workshops.TrainingGrounds;

namespace Tests.Years;

/// Spends diamonds on lasting things: missing souls, a second builder, passes, training slots, and then on offers. Players who play much also buy energy.
sealed class DiamondsHabit : Habit
{
    /// <summary>
    /// Energy needs more than 200 diamonds, a builder more than 400 and a training slot more than
    /// 600. An offer for 300 needs more than 300 + 5 * 200 = 1300.
    /// </summary>
    const int Reserve = 200;

    public override int Order => 45;

    public override void Visit(Lord lord) => lord.Manor.Do(() =>
    {
        if (lord.Get<IGetMoreEnergyHelper>() is var more && lord.Energy is { DailyEnergyPurchases: var bought } energy && bought < lord.Style.Refills
            && energy.EnergyRemaining < energy.EnergyCap && lord.Player.diamonds > Reserve) more.TryBuyWithDiamonds(energy);

        // Buys each tile repeatedly until the player can't pay or TryPurchase returns something
        // other than null. No reserve is kept here.
        foreach (var tile in lord.Manor.Make<ShopTabViewModelProvider>().ViewModels.OfType<ShopItemsTabViewModel>().SelectMany(tab => tab.GetSections()).SelectMany(section => section.Items)
            .Where(tile => tile is { ShouldShowPurchasedOverlay: false, Purchasable.currency: PurchaseCurrency.Diamonds } && lord.IsMissing(tile.Purchasable.Rewards)).ToList())
            while (lord.Get<PurchaseService>().CanPay(tile.Purchasable) && lord.Get<PurchaseService>().TryPurchase(tile.Purchasable) == null) { }

        // Takes the cheapest offer for each pass that is still free, if the reserve remains after
        // paying.
        foreach (var pass in lord.Get<IReadOnlyList<IBattlePassManager>>().Where(pass => pass is { IsCurrentCycleAvailable: true, SubscriptionState: PassSubscriptionState.Free }))
            if (lord.Get<IOffersManager>().GetRelevantPassOffers(pass.PassType).OfType<OfferPanelViewModel>().Where(panel => panel.IsPurchaseInteractable)
                .MinBy(panel => PurchaseService.GetPrice(panel.Offer)) is { } offer && PurchaseService.GetPrice(offer.Offer) + Reserve < lord.Player.diamonds) lord.Get<PurchaseService>().TryPurchase(offer.Offer);

        if (lord.Get<IEmpireBuildersManager>() is { TotalBuilders: 1 } builders && lord.Player.diamonds > 2 * Reserve) builders.HireWithDiamonds();

        // Ends the whole visit, so offers are bought only once the training grounds are open.
        if (!lord.IsOpen(UnlockItemType.TrainingGrounds)) return;
        for (var slot = 0; slot < lord.Data.TrainingGroundsData.slots.Length; slot++)
            if (lord.Player.diamonds > 3 * Reserve) lord.Get<ITrainingGroundsManager>().UnlockOrUpgradeSlot(slot);

        // Offers contain twice the value of their price.
        foreach (var panel in lord.Get<IOffersManager>().AllOfferPanelViewModels.OfType<OfferPanelViewModel>().Where(panel => panel is { IsPurchaseInteractable: true, IsAdGated: false }).ToList())
            if (PurchaseService.GetPrice(panel.Offer) + 5 * Reserve < lord.Player.diamonds) lord.Get<PurchaseService>().TryPurchase(panel.Offer);
    });
}

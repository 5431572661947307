/*
 * Goes through the shop tiles that are paid for with a play, then asks for the free energy. Both
 * go through Watch, which loads a play, lets frames pass and shows it only if it is ready.
 * PatientAudience stands in for the screen and ends each play at once.
 */
using Game.Ads;
using Game.Ads.Stage;
using Game.Players.Energy;
using Game.Shop;

namespace Tests.Years;

/// Watches puppet plays for diamonds, energy and experience. The regular player never does, since the game's pace mustn't depend on them.
sealed class PlaysHabit : Habit
{
    public override int Order => 12;

    public override void Visit(Lord lord)
    {
        if (!lord.Style.WatchesPlays) return;
        // The list is copied before the first play, because a purchase can change which tiles
        // match.
        foreach (var tile in lord.Manor.Make<ShopTabViewModelProvider>().ViewModels.OfType<ShopItemsTabViewModel>().SelectMany(tab => tab.GetSections()).SelectMany(section => section.Items)
            .Where(tile => tile is { IsAdGated: true, ShouldShowPurchasedOverlay: false }).ToList())
            Watch(lord, tile.Purchasable.RewardedAdPlacement, ads => ads.ShowRewardedVideo(tile.Purchasable.RewardedAdPlacement, end =>
            {
                // The purchase depends on a finished play: any other result leaves the tile
                // unbought.
                if (end.result != AdsResult.RewardPlayer) return;
                ads.NotifyRewardAccepted(end);
                lord.Get<PurchaseService>().TryPurchase(tile.Purchasable);
            }, promisedRewards: tile.Purchasable.Rewards));
        Watch(lord, AdPlacements.PLACEMENT_FREE_ENERGY, _ => lord.Get<IGetMoreEnergyHelper>().ShowFreeEnergyAd(lord.Energy));
    }

    static void Watch(Lord lord, string placement, Action<IAdsManager> show)
    {
        var ads = lord.Get<IAdsManager>();
        lord.Manor.Do(() => ads.IsAdReady(placement));            // loads a play
        lord.Manor.Frames(2);
        lord.Manor.Do(() =>
        {
            // Asked a second time, since the play may still not be there after two frames; the
            // visit then goes on without it.
            if (ads.IsAdReady(placement)) show(ads);
        });
        lord.Manor.Frames(2);
    }
}

/// A presenter that finishes every play.
sealed class PatientAudience : IAdPresenter
{
    public bool IsPlaying => false;

    public Task Prepare(Spot spot) => Task.CompletedTask;

    public void Play(Spot spot, Action onOpened, Action onEnd, Action onClosed)
    {
        // The callbacks run in the order of a real play and before Play returns, so IsPlaying can
        // stay false.
        onOpened();
        onEnd();
        onClosed();
    }
}

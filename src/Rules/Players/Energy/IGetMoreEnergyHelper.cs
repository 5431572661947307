using Game.Ads;

namespace Game.Players.Energy;

/// The ways to more energy than time brings. Each checks, pays, gives and saves, and then fires EnergyRefilledSignal.
public interface IGetMoreEnergyHelper
{
    bool DidReachRefillLimit(IPlayerEnergyManager energyManager);

    /// Of the next purchase of this day, or of one so many further ahead.
    int GetEnergyPopupCostInDiamonds(IPlayerEnergyManager energyManager, int ahead = 0);

    /// What one purchase brings.
    int GetAmountOnSale(IPlayerEnergyManager energyManager);

    /// False where the player has no refill.
    bool TryUseRefill(IPlayerEnergyManager energyManager);

    /// False where the diamonds are too few, or enough was bought today.
    bool TryBuyWithDiamonds(IPlayerEnergyManager energyManager);

    /// Whether the advertisement began. Its end is told whatever came of it.
    bool ShowFreeEnergyAd(IPlayerEnergyManager energyManager, Action<AdCompletedResultArgs>? onComplete = null);
}

using Game.Ads;

namespace Game.Players.Energy;

/// Gives additional energy for diamonds, refill items or advertisements. The methods check the conditions, take the price, give the energy, save, and then
/// fire EnergyRefilledSignal.
public interface IGetMoreEnergyHelper
{
    bool DidReachRefillLimit(IPlayerEnergyManager energyManager);

    /// The price of today's next refill, or of a later one if `ahead` is greater than 0.
    int GetEnergyPopupCostInDiamonds(IPlayerEnergyManager energyManager, int ahead = 0);

    /// The amount of energy that one purchase gives.
    int GetAmountOnSale(IPlayerEnergyManager energyManager);

    /// Uses a refill item. False if the player has none.
    bool TryUseRefill(IPlayerEnergyManager energyManager);

    /// Sells energy for diamonds. False if the player has too few diamonds or has reached the daily limit.
    bool TryBuyWithDiamonds(IPlayerEnergyManager energyManager);

    /// Shows an advertisement that gives energy. True if it has started. The callback is called when it ends, with or without a reward.
    bool ShowFreeEnergyAd(IPlayerEnergyManager energyManager, Action<AdCompletedResultArgs>? onComplete = null);
}

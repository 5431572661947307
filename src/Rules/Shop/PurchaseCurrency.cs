namespace Game.Shop;

/// The currencies of purchases. Fiat is real money. 3 was used in the past and must not be used again.
public enum PurchaseCurrency
{
    Gold = 0,
    Diamonds = 1,
    Fiat = 2,
    ConsumableItem = 4,
    RewardedAd = 5,
}

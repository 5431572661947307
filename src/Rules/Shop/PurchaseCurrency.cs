namespace Game.Shop;

/// What the player pays with. Fiat is real money; 3 stays free.
public enum PurchaseCurrency
{
    Gold = 0,
    Diamonds = 1,
    Fiat = 2,
    ConsumableItem = 4,
    RewardedAd = 5,
}

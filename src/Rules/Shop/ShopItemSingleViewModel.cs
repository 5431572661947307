using Game.Rewards;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.Shop;

/// The content of a shop item's tile. Used by all shops.
public sealed class ShopItemSingleViewModel(ShopItemInstance item, ShopItemSingleData.DisplayData displayData, ITimeProvider clock)
{
    /// Raised when the item's offer ends and the shop must be refreshed.
    public event Action? OnExpiryTimerFinished;

    public ShopItemInstance Purchasable => item;
    public ShopItemSingleData.DisplayData DisplayData => displayData;
    public long? TimestampUntilExpiry { get; init; }

    /// The only reward of this product in the shop. Null if it has several.
    public PlayerReward? SingleReward => item.Rewards is [var single] ? single : null;
    public PlayerReward? RewardToShowInCell => SingleReward is { IsArtifactReward: true } artifact ? artifact : null;

    public string TitleText => RewardToShowInCell?.DisplayName ?? (displayData.DisplayName, SingleReward) switch
    {
        ("", { rewardType: RewardType.XpBoost } boost) => boost.DisplayName, // this name also contains the duration of the boost
        ("", { } reward) => reward.NameWithoutQuantity,
        var (name, _) => name,
    };
    public string AmountText => SingleReward is { IsArtifactReward: false, amount: > 0 and var amount } ? amount.ToGameString() : "";

    public bool IsAdGated => item.currency == PurchaseCurrency.RewardedAd;
    public bool IsFree => item.IsFree;
    public string PriceText => IsFree ? "General.Free".Translate().InCapitals() : IsAdGated ? "General.Watch".Translate() : item.priceString;
    public bool ShouldShowPriceIcon => item.currency != PurchaseCurrency.Fiat && !IsFree && !IsAdGated;

    /// True if the item can't be bought now, so that its tile is covered.
    public bool ShouldShowPurchasedOverlay => item.HasReachedPurchaseLimit || item.IsLocked;
    public bool ShouldShowPurchasedLabel => ShouldShowPurchasedOverlay && !IsFree && !IsAdGated;
    public bool ShouldShowPurchasedTimer => item.IsLocked || item.HasReachedPurchaseLimit && item.LimitTimeRemainingSeconds > 0;
    public bool ShouldShowNotification => IsFree && !ShouldShowPurchasedOverlay;
    public string LimitText => item.PurchaseLimitType == ShopItemLimitType.Unlimited || IsFree || IsAdGated
        ? "" : GameConsts.Shop.PurchaseLimitText(item.PurchaseLimitType, item.PurchaseLimit, item.CurrentPurchaseCount);

    /// The seconds until the item can be bought again. At least 1 until then, otherwise 0.
    public long PurchaseTimerRefreshMethod => !ShouldShowPurchasedTimer ? 0 : Math.Max(1, item.OverrideNextUnlockTime is { } end
        ? end.toRoundedTimestamp().LocalSecondsUntilTimestamp(clock)
        : Math.Max(item.LimitTimeRemainingSeconds, item.LockTimeRemainingSeconds));

    public void HandleExpiryTimerFinished() => OnExpiryTimerFinished?.Invoke();

    /// True if the item can be bought now and contains a matching reward.
    public bool IsValidSourceForReward(Func<PlayerReward, bool> predicate) => !item.HasReachedPurchaseLimit && item.Rewards.Any(predicate);
}

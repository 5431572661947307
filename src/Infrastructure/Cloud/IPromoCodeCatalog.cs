namespace Infrastructure.Cloud;

/// The promo codes. Provided by the game's content for the backend.
public interface IPromoCodeCatalog
{
    /// The number of promo codes that one player can redeem in a day.
    int DailyLimit { get; }

    PromoCodeDefinition? Find(string code);
}

/// A promo code. Times are Unix milliseconds. 0 means no limit, also for the number of days after sign-up in which new players can use it. Rewards are a JSON
/// array.
public sealed record PromoCodeDefinition(string Rewards, long StartTime = 0, long EndTime = 0, int NewPlayerDays = 0);

namespace Infrastructure.Cloud;

/// The gift codes, which the game's tables hold for the server.
public interface IPromoCodeCatalog
{
    /// How many one player may redeem in a day.
    int DailyLimit { get; }

    PromoCodeDefinition? Find(string code);
}

/// Times are Unix milliseconds; 0 is no bound, there and for the days after a player's sign-up. The rewards are a JSON array.
public sealed record PromoCodeDefinition(string Rewards, long StartTime = 0, long EndTime = 0, int NewPlayerDays = 0);

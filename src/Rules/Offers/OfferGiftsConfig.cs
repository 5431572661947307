using Infrastructure.Content;

namespace Game.Offers;

/// The gifts that lie on offers: gifts.json.
[Table("offers/gifts.json")]
public sealed class OfferGiftsConfig
{
    /// Before each gift of a day, counted from the one before.
    public IReadOnlyList<int> dailyGiftIntervalsSeconds { get; init; } = [];
    public string rewardBundle { get; init; } = "";
}

using Infrastructure.Content;

namespace Game.Offers;

/// The configuration of free gifts that are attached to offers.
[Table("offers/gifts.json")]
public sealed class OfferGiftsConfig
{
    /// The waiting time before each gift of a day, starting with the previous one.
    public IReadOnlyList<int> dailyGiftIntervalsSeconds { get; init; } = [];
    public string rewardBundle { get; init; } = "";
}

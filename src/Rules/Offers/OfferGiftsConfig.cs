using Infrastructure.Content;

namespace Game.Offers;

/// The configuration of free gifts that are attached to offers.
[Table("offers/gifts.json")]
public sealed class OfferGiftsConfig
{
    /// The waiting time before each free gift of a day, in seconds, counted from when the previous gift was collected.
    public IReadOnlyList<int> dailyGiftIntervalsSeconds { get; init; } = [];
    public string rewardBundle { get; init; } = "";
}

using Game.Rewards;
using Game.Rewards.Personalized;
using Infrastructure.Cloud;
using Infrastructure.Content;
using Infrastructure.Json;

namespace Game.Cloud;

/// The promo codes that players can enter. Only the server reads this table.
[Table("online/promo-codes.json")]
public sealed class PromoCodeTable : IPromoCodeCatalog
{
    public int DailyLimit { get; init; }
    public IReadOnlyList<PromoCodeConfig> Codes { get; init; } = [];

    public PromoCodeDefinition? Find(string code) => Codes.FirstOrDefault(row => row.Code == code) is { } found
        ? new(PlainJsonSerializer.Write(found.Rewards.Select(reward =>
            new UnadjustedPlayerRewardDTO(reward.rewardType, reward.amount, reward.itemId, reward.var1))),
            found.StartTime, found.EndTime, found.NewPlayerDays)
        : null;
}

/// A promo code. Times are in Unix milliseconds; 0 means no limit.
public sealed class PromoCodeConfig
{
    public string Code { get; init; } = "";
    public IReadOnlyList<PlayerReward> Rewards { get; init; } = [];
    public long StartTime { get; init; }
    public long EndTime { get; init; }
    /// If above 0, the promo code is only valid for players who started the game at most this many days ago.
    public int NewPlayerDays { get; init; }
}

sealed class PromoCodeTableValidator(PromoCodeTable table) : IContentValidator
{
    const int LongestInput = 20;

    public IEnumerable<string> Mistakes() =>
        from row in table.Codes
        where row.Code.Length is 0 or > LongestInput || !row.Code.All(character => char.IsAsciiLetterUpper(character) || char.IsAsciiDigit(character))
            || row.Rewards.Count == 0 || table.Codes.Count(other => other.Code == row.Code) > 1
        select $"online/promo-codes.json: \"{row.Code}\" must stand once, in up to {LongestInput} capitals and digits, and give something";
}

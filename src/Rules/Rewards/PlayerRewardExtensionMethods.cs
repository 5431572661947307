/*
 * Merges rewards into lists in which similar ones share an entry, and writes ranges of amounts as
 * text. AddMultipliedReward and the overload for several rewards both rely on the
 * AddOrIncreaseAmount for a single one, which decides with StandsAlone and IsSimilarReward whether
 * amounts may be added. The lists and their entries are changed in place.
 */
using Infrastructure.Formatting;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Rewards;

/// Methods for lists of rewards in which equal rewards are combined.
public static class PlayerRewardExtensionMethods
{
    const int RETIRED_TYPE = 21;

    public static bool IsDeprecatedRewardType(this RewardType type) => (int)type == RETIRED_TYPE;
    public static bool IsNullOrEmpty(this PlayerReward? reward) => reward is null or { rewardType: RewardType.gold, amount: 0 };

    /// <summary>
    /// A merge raises the amount of the entry that is already in the list. With copyOnNew false,
    /// the list keeps the caller's object, so later merges change that object too.
    /// </summary>
    public static void AddOrIncreaseAmount(this List<PlayerReward> rewards, PlayerReward reward, bool copyOnNew = true)
    {
        if (!reward.StandsAlone && rewards.Find(other => !other.StandsAlone && reward.IsSimilarReward(other)) is { } known) known.amount += reward.amount;
        else rewards.Add(copyOnNew ? reward.GetCopy() : reward);
    }

    public static void AddOrIncreaseAmount(this List<PlayerReward> rewards, IEnumerable<PlayerReward> rewardsToAdd, bool copyOnNew = false)
    {
        foreach (var reward in rewardsToAdd) rewards.AddOrIncreaseAmount(reward, copyOnNew);
    }

    /// <summary>
    /// A multiplier below 1 counts as 1. Tripling 5 gold adds 15 in one entry, while tripling a
    /// hero adds three separate copies.
    /// </summary>
    public static void AddMultipliedReward(this List<PlayerReward> rewards, PlayerReward reward, int multiplier)
    {
        multiplier = Math.Max(1, multiplier);
        if (reward.StandsAlone) rewards.AddRange(Enumerable.Range(0, multiplier).Select(_ => reward.GetCopy()));
        else
        {
            // GetCopy leaves out isGuaranteed, which IsSimilarReward compares, so it must be set
            // again before the merge.
            var product = reward.GetCopy();
            (product.amount, product.isGuaranteed) = (reward.amount * multiplier, reward.isGuaranteed);
            rewards.AddOrIncreaseAmount(product, copyOnNew: false);
        }
    }

    /// <summary>
    /// Adds up both bounds: 2 to 3 merged with 1 to 4 gives 3 to 7. The amount of the stored reward
    /// itself stays as it was.
    /// </summary>
    public static void MergeOrAddReward(this List<RewardWithRange> rewards, PlayerReward reward, int lowest, int highest)
    {
        var index = rewards.FindIndex(known => known.reward.IsSimilarReward(reward));
        if (index < 0) rewards.Add(new(reward, lowest, highest));
        else rewards[index] = rewards[index] with { min = rewards[index].min + lowest, max = rewards[index].max + highest };
    }

    public static string ToRangeText(this RewardWithRange reward) => reward switch
    {
        { min: 1, max: 1 } => "",
        _ when reward.min == reward.max => reward.max.ToGameString(From1K),
        _ => $"{reward.min.ToGameString(From1K)}-{reward.max.ToGameString(From1K)}",
    };

    /// Formats a range as text. Null if the range is empty or has its initial values int.MaxValue and int.MinValue.
    public static string? ToRangeString(int lowest, int highest)
    {
        if (lowest == int.MaxValue) return null;
        // (5, int.MinValue) gives 5 and (0, 0) gives null, but (0, 5) gives 0-5.
        if (lowest == highest || highest == int.MinValue) return lowest > 0 ? lowest.ToGameString() : null;
        return $"{lowest.ToGameString()}-{highest.ToGameString()}";
    }
}

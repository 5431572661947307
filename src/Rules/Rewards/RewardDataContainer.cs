/*
 * Looks up reward bundles, level amounts and icons in the bundles table, and creates rewards from
 * them. GenerateRewards draws entries from a bundle and passes each to CreateReward, which fills
 * in amounts that are defined by a level. GetPossibleRangedRewards draws nothing: it turns the
 * rewards that can come into ranges of amounts, split into possible and guaranteed ones, and Group
 * joins artifact ranks and sorts them. The class has no state of its own and gets the table from
 * DataLoader on each use.
 */
using Game.Artifacts;
using Game.StaticData;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.Rewards.Items.ConsumableItemSystem;
using static Game.Rewards.Items.PurchaseableItemTypes;

namespace Game.Rewards;

public sealed class RewardDataContainer : IRewardDataContainer
{
    static RewardBundlesContainer Tables => DataLoader.Table<RewardBundlesContainer>();

    /// <summary>
    /// The first matching row counts. Without one the base is 1, so the scale alone decides the
    /// amount in CreateReward.
    /// </summary>
    public int GetRewardTypeAndLevelBaseValue(RewardType rewardType, int rewardLevel) =>
        Tables.rewardLevelToValueLookup.FirstOrDefault(row => (row.rewardType, row.rewardLevel) == (rewardType, rewardLevel))?.baseValue ?? 1;

    /// <summary>
    /// Null if no range of this type contains the value. If ranges overlap, the earlier row wins.
    /// </summary>
    public string? GetRewardSprite(RewardType rewardType, int value) =>
        Tables.rewardValueSprites.FirstOrDefault(row => row.rewardType == rewardType && row.valueRange.InRange(value))?.sprite;

    public RewardBundle? GetRewardBundle(string label)
    {
        if (Tables.Bundles.FirstOrDefault(bundle => bundle.label == label) is { } found) return found;
        VududuzLogger.LogWarning("Reward label is invalid");
        return Tables.Bundles.FirstOrDefault();                   // replaces an unknown bundle, so that chests are never empty
    }

    /// <summary>
    /// Draws are independent, so the same entry can come repeatedly. A draw for which the filters
    /// leave nothing is skipped, so the list can be shorter than the amount.
    /// </summary>
    public List<PlayerReward> GenerateRewards(int amount, string label,
        IReadOnlyList<RewardScale>? scales, params ReadOnlySpan<Func<PlayerReward, bool>> filters)
    {
        var rewards = new List<PlayerReward>();
        for (var bundle = GetRewardBundle(label); amount > 0; amount--)
            if (bundle?.Draw(filters) is { } entry)
                rewards.Add(CreateReward(entry, scales));
        return rewards;
    }

    public List<LabeledRangedRewardsGroup> GetPossibleRangedRewards(IEnumerable<RewardBundleWithDrawAmount> rewardBundles,
        ArtifactRewardMutationData? mutationData = null)
    {
        var (possible, guaranteed) = (new List<RewardWithRange>(), new List<RewardWithRange>());
        foreach (var (label, draws) in rewardBundles)
        {
            // These are copies, so adjusting them for display leaves the loaded bundle as it is.
            var rewards = GetRewardBundle(label)?.GetMutablePossibleRewards().ToList() ?? [];
            rewards.AdjustArtifactRewardsForDisplay(mutationData);
            // Only a bundle with a single possible reward counts as guaranteed.
            var target = rewards.Count == 1 ? guaranteed : possible;
            foreach (var group in rewards.GroupBy(reward => reward, PlayerReward.SimilarityComparerInstance))
            {
                // True if all rewards of the bundle are similar, so that each draw gives this one.
                var comesAlways = group.Count() == rewards.Count;
                // For 3 draws and amounts of 10 and 20, the range is 30 to 60 if the bundle has
                // nothing else, otherwise 10 to 60.
                var lowest = group.Min(reward => reward.amount) * (comesAlways ? draws : 1);
                // If an earlier bundle already listed the reward, this one passes a minimum of 0,
                // as it may add nothing.
                var isMore = !comesAlways && target.Exists(known => known.reward.IsSimilarReward(group.Key));    // other rewards of the bundle may come instead
                target.MergeOrAddReward(group.Key, isMore ? 0 : lowest, group.Max(reward => reward.amount) * draws);
            }
        }
        return [Group("", possible), Group("General.Guaranteed".Translate(), guaranteed)];
    }

    /// Creates the reward of a randomly selected entry. If the entry has a level instead of an amount, the amount is the usual one for this level, multiplied
    /// by the factor that `scales` contains for this type of reward.
    PlayerReward CreateReward(RewardProbability entry, IReadOnlyList<RewardScale>? scales)
    {
        var reward = entry.playerReward!.GetCopy();
        // A fixed amount takes precedence over the level, and level 0 means that there is none.
        if (reward.amount > 0 || entry.rewardLevel == 0) return reward;
        var scale = scales?.FirstOrDefault(known => known.rewardType == reward.rewardType)?.scale ?? 1;
        // The cast cuts off the fraction: a scale of 1.5 and a base of 25 give 37. The result is
        // at least 1.
        reward.amount = Math.Max(1, (int)(scale * GetRewardTypeAndLevelBaseValue(reward.rewardType, entry.rewardLevel)));
        return reward;
    }

    /// <summary>
    /// Ranks are joined before sorting. The sort is stable, so entries with the same key keep the
    /// order from JoinRanks.
    /// </summary>
    static LabeledRangedRewardsGroup Group(string label, List<RewardWithRange> rewards) =>
        new([.. JoinRanks(rewards).OrderBy(entry => PlaceOf(entry.reward))], ILabeledData.LabelType.FloatingBadge, null, label);

    /// The sort key. Summon currencies and diamonds come first, heroes and artifacts last.
    static (int, int) PlaceOf(PlayerReward reward) => reward switch
    {
        { IsSummonCurrency: true } => (0, GetBrewSort(reward)),
        { rewardType: RewardType.diamond } => (1, 0),
        { rewardType: RewardType.energy } => (7, 0),
        { rewardType: RewardType.gold } => (8, 0),
        { rewardType: RewardType.xp } or { IsXpItem: true } => (9, 0),
        { IsItem: false } => (10, 0),
        _ => reward.itemType switch
        {
            HeroSoul => (2, -reward.itemId),
            DragonSoul => (3, -reward.itemId),
            ConstructionMaterial => (4, -reward.itemId),
            HeroSkin => (5, 0),
            Potion when IsPotionItem(reward.itemId) => (6, -(int)ItemIdToPotionClassAndType(reward.itemId).type),
            _ => (10, 0),
        },
    };

    /// Combines artifacts that only differ in rank to one entry if their ranks are consecutive. Artifacts come last.
    static List<RewardWithRange> JoinRanks(List<RewardWithRange> rewards)
    {
        var joined = rewards.FindAll(entry => !entry.reward.IsArtifactReward);
        var artifacts = rewards.Where(entry => entry.reward.IsArtifactReward);
        // Ascending ranks let a range grow step by step: 1, 2 and 4 become 1 to 2 and a separate
        // 4.
        foreach (var entry in artifacts.OrderBy(entry => (entry.reward.ArtifactType, entry.reward.ArtifactSetId, entry.reward.ArtifactRank)))
            if (joined.Find(lower => ContinuesRankRange(lower.reward, entry.reward)) is { reward: var lower })
                lower.maxAmount = Math.Max(Highest(lower), Highest(entry.reward));
            else joined.Add(entry);
        return joined;

        // Also accepts a rank that is already inside the range. The artifact check is needed
        // because the list starts with the other rewards.
        static bool ContinuesRankRange(PlayerReward lower, PlayerReward higher) => lower.IsArtifactReward
            && (lower.ArtifactType, lower.ArtifactSetId) == (higher.ArtifactType, higher.ArtifactSetId) && higher.ArtifactRank <= Highest(lower) + 1;

        static int Highest(PlayerReward artifact) => artifact.maxAmount ?? artifact.ArtifactRank;
    }
}

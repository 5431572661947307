/*
 * Turns the configured tiers into models sorted by minimum score, built on first use and then
 * kept. Lookups by score go through these models, while lookups by type search the configs
 * themselves, in their given order.
 */
using Game.Rewards.Chances;

namespace Game.Arena;

public sealed class ArenaTierConfigProvider(IReadOnlyList<TierConfig> tierConfigs, IChanceRewardDataManager chests)
    : IRuzOriTierConfigProvider, ITowersArenaTierConfigProvider
{
    /// <summary>
    /// The conversion is skipped for a tier without a reward, whose model then holds null.
    /// </summary>
    public IReadOnlyList<TierModel> TierModels => field ??=
    [
        .. from tier in tierConfigs
           orderby tier.MinScore
           select new TierModel(tier.MinScore, tier.Type,
               tier.Reward == null ? null : chests.ConvertToChanceReward(tier.Reward), tier.MedalReward, tier.BotBattlesCount),
    ];

    public ITierConfig? TierConfigByType(TierType tierType) => Find(tierType);
    public TierModel? GetCurrentTierForScore(int score) => TierModels.GetPlayerTiers(score).Current;

    internal TierConfig? Find(TierType tierType) => tierConfigs.FirstOrDefault(tier => tier.Type == tierType);
}

/*
 * Looks up chest definitions by reward, or by type and level, and wraps them in ChanceReward
 * objects that all share this manager's bundles and mutator.
 */
using Infrastructure.Enums;

namespace Game.Rewards.Chances;

public sealed class ChanceRewardDataManager(ChestDefinitions content, IRewardDataContainer bundles, IRewardsMutator mutator) : IChanceRewardDataManager
{
    public ChanceRewardBaseData? GetChanceRewardBaseData(PlayerReward reward) => content.Find(reward);

    /// <summary>
    /// A restriction in the reward takes precedence over the chest's own. `with` copies the record,
    /// so the definition in the content stays unchanged for later lookups.
    /// </summary>
    public ChanceReward? ConvertToChanceReward(PlayerReward reward) =>
        content.Find(reward) is { } chest
            ? Make(chest with { artifactRewardMutationData = reward.overrideArtifactRewardMutationData ?? chest.artifactRewardMutationData })
            : SwitchCaseUtils.LogErrorAndReturn<ChanceReward?>($"There is no chest for the reward {reward}", null);

    public ChanceReward? GetForType(ChanceRewardType type, int level) => content.Find(type, level) is { } chest ? Make(chest) : null;
    public IEnumerable<ChanceReward> GetAllForType(ChanceRewardType type) => content.chests.Where(chest => chest.type == type).Select(Make);

    ChanceReward Make(ChanceRewardBaseData chest) => new(chest, bundles, mutator);
}

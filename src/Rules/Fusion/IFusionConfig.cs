using Game.Rewards;

namespace Game.Fusion;

/// A fusion recipe: the required heroes and the result.
public interface IFusionConfig
{
    IReadOnlyList<IFusionRequirementConfig> Requirements { get; }
    int RequirementCount => Requirements.Count;

    int GetRewardCharacterId(IBaseFusionEventConfig fusionEventConfig);
    PlayerReward GetReward(IBaseFusionEventConfig fusionEventConfig);

    /// The recipe's requirement with this index. Null if there is none.
    IFusionRequirementConfig? SafeGetRequirement(int index) => Requirements.ElementAtOrDefault(index);

    /// True if the requirement belongs to this recipe for a fusion. Compares by reference, since several requirements can be equal.
    bool ContainsRequirement(IFusionRequirementConfig requirement) => Requirements.Any(own => ReferenceEquals(own, requirement));
}

public sealed class FusionConfig : IFusionConfig
{
    public PlayerReward Reward { get; init; } = new();
    public IReadOnlyList<FusionRequirementConfig> Requirements { get; init; } = [];

    IReadOnlyList<IFusionRequirementConfig> IFusionConfig.Requirements => Requirements;

    public int GetRewardCharacterId(IBaseFusionEventConfig fusionEventConfig) => Reward.itemId;
    public PlayerReward GetReward(IBaseFusionEventConfig fusionEventConfig) => Reward;
}

/// One step of the fusion for a dragon. All dragons of a rarity use the same steps.
public sealed class DragonFusionTemplate : IFusionConfig
{
    public int RewardedShards { get; init; }
    public IReadOnlyList<DragonFusionRequirementTemplate> Requirements { get; init; } = [];

    IReadOnlyList<IFusionRequirementConfig> IFusionConfig.Requirements => Requirements;

    public int GetRewardCharacterId(IBaseFusionEventConfig fusionEventConfig) => fusionEventConfig.PrimaryCharacterId;
    public PlayerReward GetReward(IBaseFusionEventConfig fusionEventConfig)
        => PlayerReward.PlayerShardReward(fusionEventConfig.PrimaryCharacterId, RewardedShards);
}

/// All steps of a fusion event for a dragon, in order. In each step, the player gives heroes and gets shards of the dragon.
public sealed class DragonFusionEventTemplate
{
    public IReadOnlyList<DragonFusionTemplate> Fusions { get; init; } = [];
}

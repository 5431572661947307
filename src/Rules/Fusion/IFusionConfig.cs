using Game.Rewards;

namespace Game.Fusion;

/// A recipe: who is given, and what for.
public interface IFusionConfig
{
    IReadOnlyList<IFusionRequirementConfig> Requirements { get; }
    int RequirementCount => Requirements.Count;

    int GetRewardCharacterId(IBaseFusionEventConfig fusionEventConfig);
    PlayerReward GetReward(IBaseFusionEventConfig fusionEventConfig);

    /// Null beyond either end.
    IFusionRequirementConfig? SafeGetRequirement(int index) => Requirements.ElementAtOrDefault(index);

    /// This very one, not one like it.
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

/// A step of the ladder that leads to a dragon. All dragons of a rarity share it.
public sealed class DragonFusionTemplate : IFusionConfig
{
    public int RewardedShards { get; init; }
    public IReadOnlyList<DragonFusionRequirementTemplate> Requirements { get; init; } = [];

    IReadOnlyList<IFusionRequirementConfig> IFusionConfig.Requirements => Requirements;

    public int GetRewardCharacterId(IBaseFusionEventConfig fusionEventConfig) => fusionEventConfig.PrimaryCharacterId;
    public PlayerReward GetReward(IBaseFusionEventConfig fusionEventConfig) => PlayerReward.PlayerShardReward(fusionEventConfig.PrimaryCharacterId, RewardedShards);
}

/// The whole ladder, from its first step on.
public sealed class DragonFusionEventTemplate
{
    public IReadOnlyList<DragonFusionTemplate> Fusions { get; init; } = [];
}

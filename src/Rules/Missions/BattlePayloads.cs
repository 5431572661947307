using Game.Artifacts;
using Game.Battles;
using Game.Campaign;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;

namespace Game.Missions;

/// After a stage was won or lost, with all that it brought.
public sealed record CountMissionEndBattleRewardsPayload(
    IReadOnlyList<PlayerReward> AllRewards, IBattleStageData BattleInfoStageData, SagaDifficulty Difficulty, IReadOnlyList<ArtifactInstanceData> artifactRewards,
    bool DidUseAutoEntireBattle, BattleInfoResult BattleResult) : ICountMissionPayload;

public sealed record CountArtifactPayload(ArtifactType ArtifactType, int Rank) : ICountMissionPayload;

public sealed record CountPotionPayload(PotionType PotionType, int amount) : ICountMissionPayload;

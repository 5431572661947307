using Game.Artifacts;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Completion.Counts;
using Game.Dungeons;
using Game.GuildBosses;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;

namespace Game.Missions;

/// After every battle, won or lost. The query counts what the party did in it.
public sealed record CountMissionBattleQueryPayload(IBattleStatisticsQuery HeroesQuery, BattleInfoResult BattleResult, bool IsArena) : ICountMissionPayload;

/// One for each kind to which a defeated boss belongs.
public sealed record CountDefeatBossMissionPayload(BossType BossType) : ICountMissionPayload;

public sealed record CountShieldPayload(bool IsDestroy, int Amount) : ICountMissionPayload;

/// Levels count from 0.
public sealed record CountDungeonMultiBattleMissionPayload(int Level, RovuvodeType rovuvodeType) : ICountMissionPayload;

public sealed record CountMissionGuildBossDamagePayload(
    int DamageDelta, GuildBossDifficulty Difficulty, GuildBossCategory GuildBossCategory, GuildBossType GuildBossType) : ICountMissionPayload;

/// What the party has learned in a battle.
public sealed record CountMissionBattlesLevelUpPayload(
    IReadOnlyDictionary<CharacterClasses, int> ClassLevelUps, IReadOnlyDictionary<CharacterFaction, int> FactionLevelUps) : ICountMissionPayload;

/// After a stage was won or lost, with all that it brought.
public sealed record CountMissionEndBattleRewardsPayload(
    IReadOnlyList<PlayerReward> AllRewards, IBattleStageData BattleInfoStageData,
    SagaDifficulty Difficulty, IReadOnlyList<ArtifactInstanceData> artifactRewards,
    bool DidUseAutoEntireBattle, BattleInfoResult BattleResult) : ICountMissionPayload;

public sealed record CountArtifactPayload(ArtifactType ArtifactType, int Rank) : ICountMissionPayload;

public sealed record CountPotionPayload(PotionType PotionType, int amount) : ICountMissionPayload;

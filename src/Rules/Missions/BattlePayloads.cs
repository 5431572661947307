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

/// Sent after every battle, whether won or lost, except for arena battles that end after the arena's weekly cycle in which they began. HeroesQuery provides
/// the party's statistics.
public sealed record CountMissionBattleQueryPayload(IBattleStatisticsQuery HeroesQuery, BattleInfoResult BattleResult, bool IsArena) : ICountMissionPayload;

/// Reported to the missions when a boss was defeated, once for each kind of boss to which he belongs.
public sealed record CountDefeatBossMissionPayload(BossType BossType) : ICountMissionPayload;

public sealed record CountShieldPayload(bool IsDestroy, int Amount) : ICountMissionPayload;

/// Sent after a victory in a dungeon that was part of a series of battles. Level is counted from 0.
public sealed record CountDungeonMultiBattleMissionPayload(int Level, RovuvodeType rovuvodeType) : ICountMissionPayload;

public sealed record CountMissionGuildBossDamagePayload(
    int DamageDelta, GuildBossDifficulty Difficulty, GuildBossCategory GuildBossCategory, GuildBossType GuildBossType) : ICountMissionPayload;

/// The levels that the party's heroes have gained in a battle.
public sealed record CountMissionBattlesLevelUpPayload(
    IReadOnlyDictionary<CharacterClasses, int> ClassLevelUps, IReadOnlyDictionary<CharacterFaction, int> FactionLevelUps) : ICountMissionPayload;

/// Reported to the missions after a stage was won or lost, with all its rewards.
public sealed record CountMissionEndBattleRewardsPayload(
    IReadOnlyList<PlayerReward> AllRewards, IBattleStageData BattleInfoStageData,
    SagaDifficulty Difficulty, IReadOnlyList<ArtifactInstanceData> artifactRewards,
    bool DidUseAutoEntireBattle, BattleInfoResult BattleResult) : ICountMissionPayload;

public sealed record CountArtifactPayload(ArtifactType ArtifactType, int Rank) : ICountMissionPayload;

public sealed record CountPotionPayload(PotionType PotionType, int amount) : ICountMissionPayload;

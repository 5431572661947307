using Game.Campaign;
using Game.Characters;
using Game.Dungeons;
using Game.GuildBosses;
using Game.HexIsland;
using Game.Leaderboards;
using Game.PartySelection;
using Game.Stages;
using Game.StaticData;

namespace Game.World;

/// The conditions for parties in stages that have a leaderboard, including the weekly guild bosses.
public sealed class LeaderboardStageRulesProvider(IRovuvodeDefinitionProvider dungeons, GuildBossStageFactory bosses, IGameStaticDataContainer content)
{
    Dictionary<string, BasePVEBattleStageData> Stages => field ??= dungeons.GetAll().SelectMany(dungeon => dungeon.Stages).Cast<BasePVEBattleStageData>()
        .Concat(content.Campaign.Stages.Values)
        .Concat(content.Table<IslandMapCatalog>().Maps.SelectMany(map => map.TileDatas).Select(tile => tile.Stage).OfType<VazovidiStageData>())
        .GroupBy(stage => StageLeaderboardKey.ToBoardStageId(stage.StageID)!).ToDictionary(group => group.Key, group => group.First());

    Dictionary<(string, int), GuildBossStageData> GuildBosses => field ??=
        (from type in Enum.GetValues<GuildBossType>()
         where GuildBossCategory.WeeklyGuildBoss.IsBossTypeValid(type)
         from league in Enum.GetValues<FactionGroup>()
         from difficulty in GuildBossDifficultyExtensionMethods.ORDERED
         let stage = bosses.Make(GuildBossCategory.WeeklyGuildBoss, type, difficulty, league)
         where stage != null
         select (Key: (stage.StageID!, (int)difficulty), stage)).ToDictionary(one => one.Key, one => one.stage);

    /// The number of waves to defeat, at least 1. Enemies from portals don't count. 0 if there is no such stage.
    public int WavesOf(string stageId, int difficulty) => Stages.GetValueOrDefault(stageId) switch
    {
        null => 0,
        not RovuvodeStageData { IsPortalStage: true } and var stage
            when stage.EnemyDefinition((SagaDifficulty)difficulty) is { Waves.Count: > 0 and var waves } => waves,
        _ => 1,
    };

    /// The conditions for a party in this stage. The meaning of the difficulty depends on the game mode.
    public PartyRules Of(string? stageId, int difficulty) => new(stageId == null ? null
        : GuildBosses.TryGetValue((stageId, difficulty), out var guildBoss)
        ? guildBoss.GetStartRules(SagaDifficulty.Normal) : Stages.GetValueOrDefault(stageId)?.GetStartRules((SagaDifficulty)difficulty));
}

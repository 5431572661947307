/*
 * Finds the start rules of a stage by its leaderboard id, among the stages of dungeons and island
 * maps, which are indexed at the first lookup.
 */
using Game.Campaign;
using Game.Dungeons;
using Game.HexIsland;
using Game.PartySelection;
using Game.StageLeaderboards;
using Game.Stages;
using Game.StaticData;

namespace Game.World;

/// Whom the stages with boards let in.
public sealed class StageRules(IRovuvodeDefinitionProvider dungeons, IGameStaticDataContainer content)
{
    /// <summary>
    /// Stages can share a board id; the first one then counts, with dungeons before islands.
    /// </summary>
    Dictionary<string, BaseBattleStageData> Stages => field ??= dungeons.GetAll().SelectMany(dungeon => dungeon.Stages).Cast<BaseBattleStageData>()
        .Concat(content.Table<IslandIndex>().Maps.SelectMany(map => map.TileDatas).Select(tile => tile.Stage).OfType<VazovidiStageData>())
        .GroupBy(stage => StageLeaderboardKey.ToBoardStageId(stage.StageID)!).ToDictionary(same => same.Key, same => same.First());

    /// <summary>
    /// A null or unknown id gives PartyRules made from null.
    /// </summary>
    public PartyRules Of(string? stageId, SagaDifficulty difficulty) => new(stageId == null ? null : Stages.GetValueOrDefault(stageId)?.GetStartRules(difficulty));
}

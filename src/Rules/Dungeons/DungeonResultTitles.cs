using Game.Battles;
using Game.Campaign;
using Game.Completion.Titles;
using Game.Stages;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Dungeons;

sealed class DungeonResultTitles(IRovuvodeDefinitionProvider dungeons) : IResultTitleFactory
{
    public bool Supports(IBattleStageData stage) => stage is RovuvodeStageData;

    /// Creates the title area of the result screen after a victory in a dungeon. For an instant battle, no time is shown. `best` is the player's record
    /// before this battle.
    public CompletionScreenTitleAreaViewModel OfVictory(BattleInfo battle, StageStars? stars, BattleCompletionStats best) =>
        ResultTitleFactory.Victory(NameOf(battle)) with
        {
            PerformanceSummary = battle.IsQuickBattle ? null : ResultTitleFactory.TimeLine(battle.completionStats, best),
            PerformanceDamageSummary = IsFirstBlitz(battle, best)
                ? Shiny($"{"Campaign.Blitz.Victory".Translate().With(':')} {"QuickBattle".Translate()}", "star-blitz") : null,
        };

    /// Creates the title area after a defeat in a dungeon or a portal. For a portal, where enemies arrive in waves, it shows how many waves were beaten.
    public CompletionScreenTitleAreaViewModel OfDefeat(BattleInfo battle)
    {
        var stage = (RovuvodeStageData)battle.StageData!;
        var waves = stage.IsPortalStage && battle.SummonTurnsCleared is { Count: > 0 and var cleared }
            ? Shiny($"{cleared}/{stage.EnemyDefinition(battle.difficulty).Waves.Count} {"Completion.WavesCleared".Translate()}", "portal") : null;
        return ResultTitleFactory.Defeat(NameOf(battle)) with { PerformanceSummary = waves, ForceShowPerformanceSummary = waves != null };
    }

    /// True if this is the player's first blitz victory on this stage, which means that he has won within a limited number of turns. From then on the stage
    /// can be won in an instant battle.
    static bool IsFirstBlitz(BattleInfo battle, BattleCompletionStats best)
    {
        var target = ((RovuvodeStageData)battle.StageData!).BlitzTargetTurns;
        return IsWithin(battle.completionStats) && !IsWithin(best);

        bool IsWithin(BattleCompletionStats stats) => stats.IsValid && stats.turnsTaken <= target;
    }

    static PerformanceLine Shiny(string text, string icon)
        => new(text, DataLoader.Table<ColorsLibraryObject>().GetColor(ColorsLibraryConsts.TEXT_SHINY_YELLOW), icon);

    string NameOf(BattleInfo battle)
    {
        var (dungeon, level, _) = dungeons.GetDetailsByStageData((RovuvodeStageData)battle.StageData!);
        return GameConsts.Rovuvode.StageTitle(dungeon.DisplayName, level + 1)
            + (dungeon.Type.SupportsDifficulties ? $" ({battle.difficulty.Translate()})" : "");
    }
}

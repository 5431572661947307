/*
 * Builds the title area for campaign stages. OfVictory starts from the shared victory title and
 * overrides or adds what the campaign shows, while defeats use the interface's default.
 */
using Game.Battles;
using Game.Campaign;
using Game.Stages;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Completion.Titles;

sealed class CampaignResultTitles(IUnlockConditionsManager unlocks) : IResultTitleFactory
{
    public bool Supports(IBattleStageData stage) => stage is CampaignStageData;

    public CompletionScreenTitleAreaViewModel OfVictory(BattleInfo battle, StageStars? stars, BattleCompletionStats best)
    {
        if (stars is null) throw new ArgumentException("Stars must be provided for campaign stages");

        // Relies on Supports having accepted the stage, since other types fail the cast.
        var stage = (CampaignStageData)battle.StageData!;
        var victory = ResultTitleFactory.Victory($"{stage.TitleLocalized} ({battle.difficulty.Translate()})");
        return victory with
        {
            Title = stars == StageStars.BlitzStars ? "Completion.BlitzVictory".Translate() : victory.Title,
            Difficulty = battle.difficulty,
            Stars = stars,
            TooltipData = ("Campaign.CampaignStage".Translate(),
                GameConsts.InfoTooltips.BATTLE_STAGE_VICTORY_STARS_DESCRIPTION(BlitzTurns(stage, battle.difficulty))),
            PerformanceSummary = ResultTitleFactory.TimeLine(battle.completionStats, best),
        };
    }

    /// <summary>
    /// Gives the turn limit for the tooltip, such as 5 for MaxTurns 5. Null while blitz is locked,
    /// without a definition, or if MaxTurns isn't positive.
    /// </summary>
    int? BlitzTurns(CampaignStageData stage, SagaDifficulty difficulty) =>
        unlocks.IsUnlocked(UnlockItemType.BlitzCompletion) && stage.BlitzDefinitions[difficulty] is { MaxTurns: > 0 and var turns } ? turns : null;
}

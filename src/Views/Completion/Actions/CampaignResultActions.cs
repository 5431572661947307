/*
 * Chooses the buttons after campaign battles and tells the party selection what such battles
 * allow. After a victory, the stage is looked up by its ID and Next decides where the right button
 * leads: to the next stage, to the next episode or nowhere. Button clicks fire signals or go
 * through BattleButtonFactory, so no screen is opened here directly.
 */
using Game.Battles;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Empire;
using Game.Stages;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Completion.Actions;

/// The buttons for campaign battles. After a victory, they lead to the next stage or episode.
sealed class CampaignResultActions(BattleButtonFactory buttons, IEpisodeMapLookupService stages, IProjectContextSignalBus signals)
    : IResultButtonsFactory, IBattleModeOptions
{
    public bool Supports(IBattleStageData stage) => stage is CampaignStageData;

    public IBattleStageFlowBottomActionsViewModel? AfterVictory(BattleInfo battle)
    {
        // Explored lands have no next stage to offer here, so the stage lookup is skipped.
        if (battle.isExploreContext) return StageBattleStageFlowBottomActionsViewModel.Continue();

        // Returns null, and so no row at all, if the stage can't be found.
        return stages.GetDescriptorByStageId(battle.StageData?.StageID) is { } stage
            ? new StageBattleStageFlowBottomActionsViewModel(buttons.EditTeam(battle), buttons.Replay(battle), Next(battle, stage))
            : null;
    }

    /// The buttons after a defeat. In a land that the player explores, there is only one, which repeats the battle with the same party.
    public IBattleStageFlowBottomActionsViewModel AfterDefeat(BattleInfo battle) => battle.isExploreContext
        ? new StageBattleStageFlowBottomActionsViewModel(left: buttons.Retry(battle))
        : buttons.CreateDefeatButtons(battle);

    /// <summary>
    /// No limit from the campaign itself. The party selection still requires the auto-battle for
    /// both, and an earlier completion and the unlock for repeating.
    /// </summary>
    public bool AllowsRewardsBooster(BattleInfo battle) => true;
    public bool AllowsMultiBattle(BattleInfo battle) => true;

    ButtonData? Next(BattleInfo battle, StageDescriptor stage)
    {
        // After the last stage there is no next button, while editing the team and replaying
        // remain.
        if (stages.GetDescriptorByStageId(stages.GetNextStageIdInGame(stage.stageId)) is not { } next) return null;

        if (next.episodeNumber == stage.episodeNumber)
        {
            // The selected booster travels with the signal, so that the popup of the next stage
            // can take it over.
            return buttons.Priced("Next", battle, ButtonColorPreset.Positive,
                () => signals.TryFire(new RequestOpenStagePopupInfoSignal(EpisodeType.Story, next.episodeNumber, next.stageId, battle.rewardsBoosterType)));
        }
        // The next stage lies in another episode. After episode 3, the button appears only if
        // episode 4 exists and is available.
        return stages.GetEpisodeData(stage.episodeType, stage.episodeNumber + 1) is { IsAvailable: true }
            ? new("NextEpisode".Translate(),
                ColorPreset: ButtonColorPreset.Positive)
            { OnClick = (_, _) => signals.TryFire(new RequestMapFocusOnEpisode(new(next.episodeNumber))) }
            : null;
    }
}

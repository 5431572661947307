/*
 * Decides what the player can do around a dungeon battle: the buttons after victory or defeat,
 * whether the battle is still available, and the options for boosters, multiple battles and quick
 * battles. The stage data of the battle drives these choices, above all its category and whether
 * it is a portal. Both result methods first check whether a seasonal boss is gone, and then offer
 * nothing but to continue. The button for the next level starts no battle itself; it fires
 * ShowDungeonStageSignal to request that level's dialog.
 */
using Engine;
using Game.Battles;
using Game.Battles.Costs;
using Game.Campaign;
using Game.Completion.Actions;
using Game.Currencies;
using Game.MiniEvents;
using Game.Rewards.Items;
using Game.Screens.Dialogs;
using Game.Screens.Tooltips;
using Game.Stages;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Dungeons;

/// Requests the dialog of a dungeon level from the result screen of another level, possibly at another difficulty. Booster multiplies the price and the
/// rewards of the battle.
public sealed record ShowDungeonStageSignal(RovuvodeStageData Stage, SagaDifficulty Difficulty, TopPanelState TopPanelState, RewardsBoosterType Booster);

/// The buttons for dungeon battles. After a victory, they lead to the next level. After a boss's last level, they lead to the next difficulty.
sealed class DungeonResultActions(
    BattleButtonFactory buttons, IRovuvodeDefinitionProvider dungeons, IRovuvodeDefinitionModelProvider models, IRovuvodeProgressManager progress,
    IBattleCurrencyCostProvider costs, IInfoTooltipManager tooltips,
    IMiniEventsManager miniEvents, IProjectContextSignalBus signals) : IResultButtonsFactory, IBattleModeOptions
{
    /// <summary>
    /// AfterVictory and IsStillAvailable cast the stage data without a check, so they may be called
    /// only for stages that pass here.
    /// </summary>
    public bool Supports(IBattleStageData stage) => stage is RovuvodeStageData;

    public IBattleStageFlowBottomActionsViewModel AfterVictory(BattleInfo battle)
    {
        var stage = (RovuvodeStageData)battle.StageData!;
        if (IsBossGone(battle)) return StageBattleStageFlowBottomActionsViewModel.Continue();
        // The pattern doesn't match a null tuple, so next is null if no level follows.
        var next = TryGetNextRovuvodeStageData(stage, battle.difficulty) is var (level, difficulty) ? Next(battle, level, difficulty) : null;
        // Replayable categories keep the buttons for editing the team and replaying even if no
        // level follows. The others get the next level alone, or Continue if there is none.
        if (stage.RovuvodeCategory.AreStagesReplayable) return new StageBattleStageFlowBottomActionsViewModel(buttons.EditTeam(battle), Replay(battle), next);
        return next is null ? StageBattleStageFlowBottomActionsViewModel.Continue() : new StageBattleStageFlowBottomActionsViewModel(left: next);
    }

    public IBattleStageFlowBottomActionsViewModel AfterDefeat(BattleInfo battle)
        => IsBossGone(battle) ? StageBattleStageFlowBottomActionsViewModel.Continue() : buttons.CreateDefeatButtons(battle);

    public bool IsStillAvailable(BattleInfo battle)
    {
        var stage = (RovuvodeStageData)battle.StageData!;
        var dungeon = models.GetByType(stage.RovuvodeType)!;
        // This check can open a screen: for a closed dungeon, TryEnterDungeon shows its levels
        // besides returning false. A boss that is gone gets a message instead.
        if (!IsBossGone(battle)) return signals.TryEnterDungeon(dungeon, stage.LevelIndex, battle.difficulty);
        CharacterAlertDialog.LoadOkDialog("Guilds.EndedLabel".Translate(), dungeon.DisplayName);
        return false;
    }

    public bool AllowsRewardsBooster(BattleInfo battle)
        => battle.StageData is RovuvodeStageData { IsPortalStage: false, RovuvodeCategory: not RovuvodeCategory.SeasonalBoss };
    /// <summary>
    /// Portals are allowed here, although they get no rewards booster.
    /// </summary>
    public bool AllowsMultiBattle(BattleInfo battle) => battle.StageData is RovuvodeStageData { RovuvodeCategory: not RovuvodeCategory.SeasonalBoss };

    /// Creates the toggle for quick battles, which are simulated without being shown. They are available in portals where the player has achieved a blitz
    /// victory, which means winning within few turns.
    public QuickBattleToggleData? CreateQuickBattleToggle(BattleInfo battle)
    {
        if (battle.StageData is not RovuvodeStageData { IsPortalStage: true } stage) return null;
        // Creating the toggle also sets the mode of the battle, on if the level has been blitzed
        // and off if not, which overwrites an earlier choice. It must come first, as IsLocked is
        // derived from the value written here.
        battle.IsQuickBattle = progress.IsLevelBlitzed(stage, battle.difficulty);
        return new(IsLocked: !battle.IsQuickBattle, () => battle.IsQuickBattle, isOn => battle.IsQuickBattle = isOn,
            tapped => ExplainLock(tapped, stage, battle.difficulty), ShowCounterweight: false);
    }

    /// True if this was a battle against a seasonal boss whose season has ended during the battle.
    bool IsBossGone(BattleInfo battle)
        => battle.StageData is RovuvodeStageData { RovuvodeCategory: RovuvodeCategory.SeasonalBoss, RovuvodeType: var boss } && !miniEvents.IsBossHere(boss);

    ButtonData Replay(BattleInfo battle) => buttons.Replay(battle) with { BannerText = battle.IsQuickBattle ? "QuickBattle.Ribbon".Translate() : null };

    ButtonData Next(BattleInfo battle, RovuvodeStageData level, SagaDifficulty difficulty)
    {
        // The price is that of the level the button leads to, not of the battle just won. A cost
        // of 6 with a multiplier of 2 shows 12.
        var price = costs.GetBattleCurrencyDataForStage(level, difficulty).amount * battle.rewardsBoosterType.Multiplier();
        return buttons.Priced("Next", battle, ButtonColorPreset.Positive,
            () => signals.TryFire(new ShowDungeonStageSignal(
                level, difficulty, battle.CompletionTopPanelState ?? TopPanelState.Empty, battle.rewardsBoosterType))) with
        { RightText = price.ToGameString() };
    }

    (RovuvodeStageData Level, SagaDifficulty Difficulty)? TryGetNextRovuvodeStageData(RovuvodeStageData stage, SagaDifficulty difficulty)
    {
        // Tries the next level at the same difficulty first. If 9 is the last index, GetStage(10)
        // finds nothing, and a category that isn't replayable moves on to its first stage at the
        // next difficulty, provided that there is one and the category supports it. Replayable
        // categories end with their last level.
        var dungeon = dungeons.GetByType(stage.RovuvodeType);
        if (dungeon.GetStage(stage.LevelIndex + 1) is { } next) return (next, difficulty);
        return !stage.RovuvodeCategory.AreStagesReplayable && difficulty.Next() is { } harder
            && stage.RovuvodeCategory.SupportsDifficulty(harder) ? (dungeon.Stages[0], harder) : null;
    }

    void ExplainLock(object tapped, RovuvodeStageData stage, SagaDifficulty difficulty)
    {
        // The tooltip is attached to the tapped button, so nothing is shown if that is no scene
        // element or no longer alive.
        if (tapped is not ISceneElement { Object.IsAlive: true } button) return;
        // A best value of 0 or less is shown as a dash, so that it doesn't read as a win in 0
        // turns.
        var (target, best) = progress.GetBlitzInfo(stage, difficulty);
        tooltips.ShowTooltipUsingPayload(new(button.Object, new()
        {
            Title = "QuickBattle".Translate(),
            Description = "QuickBattle.Locked.BlitzDescription".Translate(("turns", target)),
            ListItems = [new(null, "QuickBattle.Locked.BlitzTarget".Translate(), $"{target}"),
                new(null, "QuickBattle.Locked.YourBestTurns".Translate(), best > 0 ? $"{best}" : "-")],
        }));
    }
}

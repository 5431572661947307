/*
 * Decides which buttons follow a battle on the hex island and whether it may be fought again. Two
 * conditions drive the answers: whether the stage has a boss, and whether the island's cycle is
 * still running.
 */
using Game.Battles;
using Game.Completion.Actions;
using Game.Screens.Dialogs;
using Game.Stages;
using Infrastructure.Clocks;
using Infrastructure.Localization;

namespace Game.HexIsland;

/// The buttons after battles on the hex island. Only bosses can be fought again, and only until the island is replaced by the next one.
sealed class IslandResultActions(BattleButtonFactory buttons, ITimeProvider clock) : IResultButtonsFactory, IBattleModeOptions
{
    public bool Supports(IBattleStageData stage) => stage is VazovidiStageData;

    /// <summary>
    /// Both conditions must hold for a replay; otherwise the player can only continue.
    /// </summary>
    public IBattleStageFlowBottomActionsViewModel AfterVictory(BattleInfo battle) => HasBoss(battle) && IsCycleRunning(battle)
        ? new StageBattleStageFlowBottomActionsViewModel(left: buttons.EditTeam(battle), right: buttons.Replay(battle, ButtonColorPreset.Positive))
        : StageBattleStageFlowBottomActionsViewModel.Continue();

    /// <summary>
    /// After a defeat, the boss doesn't matter: any stage offers the usual defeat buttons while the
    /// cycle runs.
    /// </summary>
    public IBattleStageFlowBottomActionsViewModel AfterDefeat(BattleInfo battle) =>
        IsCycleRunning(battle) ? buttons.CreateDefeatButtons(battle) : StageBattleStageFlowBottomActionsViewModel.Continue();

    public bool AllowsMultiBattle(BattleInfo battle) => HasBoss(battle);

    /// <summary>
    /// More than a query: if the cycle has ended, it also shows a dialog that says so.
    /// </summary>
    public bool IsStillAvailable(BattleInfo battle)
    {
        if (IsCycleRunning(battle)) return true;
        CharacterAlertDialog.LoadOkDialog("Vazovidi.CycleEndedText".Translate(), "Faction.MysteryIsland".Translate());
        return false;
    }

    /// <summary>
    /// A battle without island data counts as one whose cycle has ended.
    /// </summary>
    bool IsCycleRunning(BattleInfo battle) => battle.VazovidiBattleInfo is { } islandBattle && islandBattle.cycleEndTime.isInFuture(clock);

    static bool HasBoss(BattleInfo battle) => battle.StageData is VazovidiStageData { HasBossEnemy: true };
}

/*
 * Decides in OnWaveDialog whether a wave has lines to show, passes them to OnShowDialog and waits
 * until the view model stops displaying. Scripts use the same view through OnShowDialog and
 * OnFinishDialog, which return at once.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Battles.Control.Scripts;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;
using Game.Stages;
using Game.Tutorials;
using Game.Widgets.Stories;

namespace Game.Battles;

/// Shows the dialogs before and after a wave, for which the battle waits. It doesn't wait for tutorial texts.
sealed class BattleStoryPresenter(
    BattleEngineUtils battle, BattleScreenVisuals screen, CharacterStoryDialogViewModel story, IBattleOrchestrator orchestrator, FrameLoop loop)
    : IBattleListener, IScriptDialogPresenter
{
    CharacterStoryDialogView? dialog;

    public async ValueTask OnWaveDialog(int wave, bool isStart, CancellationToken cancellationToken)
    {
        if (battle.BattleState.IsInstantBattle || battle.BattleInfo is not { ShouldShowDialogs: true, StageData: BasePVEBattleStageData stage }) return;
        // A wave without an entry gives null here, so the battle continues without a dialog.
        var dialogs = stage.DialogsPerWave.ElementAtOrDefault(wave);
        if ((isStart ? dialogs?.startDialog : dialogs?.endDialog) is not { Count: > 0 } lines) return;
        if (isStart && !IsMeantFor([.. battle.BattleInfo.localPlayerStartingArmy.Select(hero => hero.BaseId)], dialogs!)) return;
        // The victory is already known, so the result is handled and a save is attempted before
        // the last lines appear.
        if (battle.BattleInfo is { result: BattleInfoResult.Victory, IsIntroBattle: false }) await orchestrator.SettleBeforeFinalDialog();

        OnShowDialog(lines, hasDynamicHeight: false);
        await loop.Until(() => !story.ShouldDisplay, cancellationToken);
    }

    public void OnShowDialog(IReadOnlyList<StoryState> lines, bool hasDynamicHeight)
    {
        // Created on first use, then reused with new lines and a new height mode.
        dialog ??= screen.battleUI.place.Story = screen.CharacterStoryDialog(story).OnCanvas(SortingLayer.UI, order: 1);
        dialog.ToggleDynamicHeight(hasDynamicHeight);
        story.Init([.. lines.Select(CharacterStoryDialogViewModel.StoryState.Of)], isSkipButtonHidden: battle.BattleInfo.IsIntroBattle);
    }

    public void OnFinishDialog()
    {
        if (story.ShouldDisplay) story.OnContinueClicked();
    }

    /// <summary>
    /// The whole cast must be in the army. Cast [1, 2] accepts army [1, 2, 3], unless isCastAlone
    /// is set, since 3 heroes are not 2.
    /// </summary>
    static bool IsMeantFor(int[] army, BattleMapDialogsData dialogs) => !dialogs.cast.Except(army).Any()
        && (!dialogs.isCastAlone || army.Length == dialogs.cast.Count);
}

/*
 * Holds the battle at the start or end of a wave until its story dialog is over: picks the wave's
 * lines, hands them to the view model and waits in the frame loop until that no longer wants to be
 * displayed.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Stages;
using Game.Tutorials;
using Game.Widgets.Stories;

namespace Game.Battles;

/// Lets the battle wait for what is said before and after a wave.
sealed class BattleStories(BattleEngineUtils battle, BattleScreen screen, CharacterStoryDialogViewModel story, FrameLoop loop) : IBattleListener
{
    CharacterStoryDialogView? dialog;

    public async ValueTask OnWaveDialog(int wave, bool isStart, CancellationToken cancellationToken)
    {
        if (battle.BattleState.IsInstantBattle || battle.BattleInfo is not { ShouldShowDialogs: true, StageData: BasePVEBattleStageData stage } info) return;
        var dialogs = stage.DialogsPerWave.ElementAtOrDefault(wave);
        // A wave beyond the list gives null and an empty list fails the pattern, so neither opens
        // a dialog.
        if ((isStart ? dialogs?.startDialog : dialogs?.endDialog) is not [_, ..] lines) return;

        // Built for the first wave that has lines, then kept; later waves only refill the view
        // model.
        dialog ??= screen.CharacterStoryDialog(story).OnCanvas(SortingLayer.UI, order: 1);
        story.Init([.. lines.Select(ToSay)], isSkipButtonHidden: info.IsIntroBattle);
        await loop.Until(() => !story.ShouldDisplay, cancellationToken);
    }

    static CharacterStoryDialogViewModel.StoryState ToSay(StoryState line) =>
        new(line.characterId, line.characterSaying ?? "", (CharacterStoryDialogViewModel.ShowDirectionType)line.showDirection, line.dialogOffset) { localizationKey = line.localizationKey };
}

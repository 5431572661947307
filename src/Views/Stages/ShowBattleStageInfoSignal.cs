namespace Game.Stages;

/// Opens the stage dialog. With guidance a hand points at its start button.
public sealed record ShowBattleStageInfoSignal(IBattleStageInfoViewModel Payload, bool ShouldShowBattleButtonGuidance = false);

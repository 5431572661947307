namespace Game.Stages;

/// Opens the stage dialog, optionally with the tutorial hand at its start button.
public sealed record ShowBattleStageInfoSignal(IBattleStageInfoViewModel Payload, bool ShouldShowBattleButtonGuidance = false);

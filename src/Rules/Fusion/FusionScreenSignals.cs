namespace Game.Fusion;

/// Opens the screen of a fusion event.
public readonly record struct ShowFusionScreenSignal(FusionEventInstance Fusion);

public readonly record struct ShowDragonFusionScreenSignal(FusionEventInstance Fusion);

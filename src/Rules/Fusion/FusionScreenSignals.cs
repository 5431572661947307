namespace Game.Fusion;

/// Opens the fusion screen for an event in which heroes are fused to a new hero. Events in which a dragon is won have their own signal.
public readonly record struct ShowFusionScreenSignal(FusionEventInstance Fusion);

public readonly record struct ShowDragonFusionScreenSignal(FusionEventInstance Fusion);

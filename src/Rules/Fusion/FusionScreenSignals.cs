namespace Game.Fusion;

/// Opens the fusion screen for an event with a hero. Events with a dragon have their own signal.
public readonly record struct ShowFusionScreenSignal(FusionEventInstance Fusion);

public readonly record struct ShowDragonFusionScreenSignal(FusionEventInstance Fusion);

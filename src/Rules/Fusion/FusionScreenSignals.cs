namespace Game.Fusion;

/// The player wants to see what becomes of heroes in this event.
public readonly record struct ShowFusionScreenSignal(FusionEventInstance Fusion);

public readonly record struct ShowDragonFusionScreenSignal(FusionEventInstance Fusion);

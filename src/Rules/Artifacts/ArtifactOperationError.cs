namespace Game.Artifacts;

/// Why an operation on artifacts was refused. Nothing has changed then.
public enum ArtifactOperationError { None, SlotLocked, WrongFaction, InventoryFull, InsufficientGold, PlayerLevelTooLow, MaxLevel, NotThere }

namespace Game.Artifacts;

/// Why a deed can't be done. Then nothing has changed.
public enum ArtifactOperationError { None, SlotLocked, WrongFaction, InventoryFull, InsufficientGold, PlayerLevelTooLow, MaxLevel, NotThere }

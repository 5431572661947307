namespace Game.Altars;

/// Why a hero can't be selected for sacrifice at an altar yet, in the order of the checks.
public enum SacrificeObstacle { None, NotAllowed, LastHero, Arena, Structure, Training, Locked, Fusion, Artifacts }

namespace Game.Altars;

/// Why a hero can't be added to the offering yet, in the order of the checks.
public enum SacrificeObstacle { None, NotAllowed, LastHero, Arena, Structure, Training, Locked, Fusion, Artifacts }

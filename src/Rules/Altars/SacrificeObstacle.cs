namespace Game.Altars;

/// Why a hero isn't laid on an altar yet, in the order in which it is asked.
public enum SacrificeObstacle { None, NotAllowed, LastHero, Arena, Structure, Training, Locked, Fusion, Artifacts }

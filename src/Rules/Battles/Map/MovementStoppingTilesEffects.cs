namespace Game.Battles.Map;

/// How path finding treats tiles that stop a walker: the path ends there, they cost two more steps, or they are ignored.
public enum MovementStoppingTilesEffects { Stop, Costly, Ignore }

namespace Game.Battles.Map;

/// What tiles that stop a walker do to a way: end it, make it longer by two steps, or nothing.
public enum MovementStoppingTilesEffects { Stop, Costly, Ignore }

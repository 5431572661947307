/*
 * The poses that a status can give; None is the default.
 */
namespace Game.Characters.Statuses;

public enum StatusAnimationType { None = 0, Sleeping = 1, Frozen = 2, Stunned = 3 }

/*
 * Keeps a missing line of sight apart from being out of reach.
 */
namespace Game.Battles.Map;

public enum TargetReachability { InReach, OutOfReach, NotInSight }

/*
 * Distinguishes push from pull; a value left unset is Any.
 */
namespace Game.Battles.Atomics;

public enum ConditionActionPushOrPull { Any, Push, Pull }

/*
 * Offers push, pull or either to conditions; Any is the default.
 */
namespace Game.Battles;

public enum ConditionActionPushOrPull { Any, Push, Pull }

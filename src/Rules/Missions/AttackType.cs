/*
 * Tells melee from ranged attacks; Melee is 0, the default.
 */
namespace Game.Missions;

public enum AttackType { Melee, Ranged }

/*
 * Tracks a battle's progress; the engine sets InProgress and Completed.
 */
namespace Game.Battles;

public enum BattleStatus { Potential, InProgress, Completed, Claimed }

/*
 * Announces the end of a cycle by its type alone, so receivers must get the cycle's data
 * elsewhere.
 */
namespace Game.TowersArena;

public readonly record struct TowersArenaHandleCycleEndedSignal;

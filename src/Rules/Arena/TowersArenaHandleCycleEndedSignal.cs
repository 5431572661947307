/*
 * Tells listeners registered through TowersArenaRules.ListenToCycleEnd that a cycle has ended.
 */
namespace Game.Arena;

public readonly record struct TowersArenaHandleCycleEndedSignal;

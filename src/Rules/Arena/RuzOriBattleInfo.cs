/*
 * Pairs a map index with a cycle id, compared by value.
 */
namespace Game.Arena;

public sealed record RuzOriBattleInfo(int mapIndex, int cycleId);

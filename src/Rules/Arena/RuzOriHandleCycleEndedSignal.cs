/*
 * Carries no data; its type alone is the message.
 */
namespace Game.Arena;

public readonly record struct RuzOriHandleCycleEndedSignal;

/*
 * A type for IVazovidiManager that adds no state of its own.
 */
namespace Game.HexIsland;

public sealed class NoHexIsland : IVazovidiManager;

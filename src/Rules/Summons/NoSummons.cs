/*
 * Adds no behavior of its own; ShowSummonsList keeps its empty default body.
 */
namespace Game.Summons;

public sealed class NoSummons : IPlayerSummonManager, ISummonsListOpener;

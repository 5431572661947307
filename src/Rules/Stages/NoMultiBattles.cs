/*
 * Implements IMultiBattleManager with no members of its own.
 */
namespace Game.Stages;

public sealed class NoMultiBattles : IMultiBattleManager;

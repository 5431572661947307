/*
 * Implements IEmpireManager without members of its own, relying on the interface's defaults.
 */
namespace Game.Empire;

public sealed class NoEmpire : IEmpireManager;

/*
 * Serves as provider and manager in one, returning itself for every type.
 */
namespace Game.Passes;

public sealed class NoPasses : IPassManagerProvider, IBattlePassManager
{
    public IBattlePassManager GetManager(PassType type) => this;
}

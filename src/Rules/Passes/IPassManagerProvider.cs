/*
 * Finds the manager for a type of pass, so that callers need only the type.
 */
namespace Game.Passes;

public interface IPassManagerProvider
{
    IBattlePassManager GetManager(PassType type);
}

sealed class PassManagerProvider(IReadOnlyList<IBattlePassManager> passes) : IPassManagerProvider
{
    public IBattlePassManager GetManager(PassType type) => passes.FindByType(type);
}

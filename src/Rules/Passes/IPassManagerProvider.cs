namespace Game.Passes;

public interface IPassManagerProvider
{
    IBattlePassManager GetManager(PassType type);
}

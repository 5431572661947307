namespace Game.Explore;

public interface IExploreMissionManager
{
    bool HasCompletedStep(string uniqueId);
}

namespace Game.Explore;

/// Remembers which steps of the open errand are done in a land. With the errand they are forgotten.
public interface IExploreMissionManager
{
    bool HasCompletedStep(string uniqueId);

    /// The caller tells the quests, and saves.
    void NotifyStepCompleted(string uniqueId);
}

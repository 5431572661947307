namespace Game.Explore;

/// Remembers which steps of the open errand are done in a land. They are forgotten when the errand ends.
public interface IExploreMissionManager
{
    bool HasCompletedStep(string uniqueId);

    /// The caller has to tell the quests, and to save.
    void NotifyStepCompleted(string uniqueId);
}

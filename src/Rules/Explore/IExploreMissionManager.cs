namespace Game.Explore;

/// Remembers which steps of the current quest the player has completed in the land that he explores. They are deleted when the quest ends.
public interface IExploreMissionManager
{
    bool HasCompletedStep(string uniqueId);

    /// Marks the quest step of an object in an explored land as completed. The caller must update the quests and save the game.
    void NotifyStepCompleted(string uniqueId);
}

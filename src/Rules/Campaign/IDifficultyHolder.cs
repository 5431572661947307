namespace Game.Campaign;

/// The difficulty at which the player is looking in one mode.
public interface IDifficultyHolder
{
    SagaDifficulty Difficulty { get; set; }
}

/// That of the campaign.
public interface ISagaDifficultyHolder : IDifficultyHolder;

namespace Game.Campaign;

/// The difficulty that the player has selected in a game mode.
public interface IDifficultyHolder
{
    SagaDifficulty Difficulty { get; set; }
}

/// The difficulty that the player has selected in the campaign.
public interface ISagaDifficultyHolder : IDifficultyHolder;

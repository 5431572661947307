using Game.Rewards;

namespace Game.Players;

public partial interface IPlayer
{
    /// The second track of levels, once the player has begun it.
    IExperienceHolder DisplayProgress { get; }

    /// For experience of the player: it counts on the track that is shown, and may bring the screen of a new level.
    bool GainExperience(int experience, ExperienceHolder.ExperienceSource source, bool showLevelUpScreen);

    bool StartPrestige();
}

using Game.Rewards;

namespace Game.Players;

public partial interface IPlayer
{
    /// The level track that is shown to the player: the prestige track if he has started it, otherwise the normal one.
    IExperienceHolder DisplayProgress { get; }

    /// Gives experience to the player himself, on the track that is shown. True if he has reached a new level.
    bool GainExperience(int experience, ExperienceHolder.ExperienceSource source, bool showLevelUpScreen);

    bool StartPrestige();
}

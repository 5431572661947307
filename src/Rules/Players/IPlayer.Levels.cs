using Game.Rewards;

namespace Game.Players;

public partial interface IPlayer
{
    /// The levels that are shown to the player: the normal ones or, if he has completed them and started again from level 1, those of his prestige.
    IExperienceHolder DisplayProgress { get; }

    /// Gives experience to the player himself: on the prestige track if he has started it, otherwise on the normal level track. True if he has reached a new
    /// level.
    bool GainExperience(int experience, ExperienceHolder.ExperienceSource source, bool showLevelUpScreen);

    bool StartPrestige();
}

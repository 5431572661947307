using Game.Rewards;

namespace Game.Players;

public partial interface IPlayer
{
    /// The levels that are shown to the player: the normal ones or, if he has completed them and started again from level 1, those of his prestige.
    IExperienceHolder DisplayProgress { get; }

    /// Gives experience for the player's own level. If he has completed all levels and started again from level 1, it counts for these prestige levels. True
    /// if he has reached a new level.
    bool GainExperience(int experience, ExperienceHolder.ExperienceSource source, bool showLevelUpScreen);

    bool StartPrestige();
}

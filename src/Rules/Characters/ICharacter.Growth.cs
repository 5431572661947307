using Game.Rewards;

namespace Game.Characters;

/// Levels, ranks and ascensions.
public partial interface ICharacter : IExperienceHolder
{
    event Action? OnRankUp;
    event Action? OnAscended;

    /// Comes only when the badge goes away.
    event Action? OnShouldShowUpgradableChanged;

    new int Level { get; }

    void RankUpCharacter();
    void AscendCharacter();

    /// True from each growth until the player has looked at the hero: then a badge is shown.
    bool ShouldShowUpgradable { get; set; }
}

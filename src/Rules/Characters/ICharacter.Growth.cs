using Game.Rewards;

namespace Game.Characters;

/// Levels, ranks and ascensions.
public partial interface ICharacter : IExperienceHolder
{
    event Action? OnRankUp;
    event Action? OnAscended;

    /// Only when the badge goes.
    event Action? OnShouldShowUpgradableChanged;

    new int Level { get; }

    void RankUpCharacter();
    void AscendCharacter();

    /// A badge for the player, from each growth until the hero is looked at.
    bool ShouldShowUpgradable { get; set; }
}

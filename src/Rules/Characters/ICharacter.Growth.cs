using Game.Rewards;

namespace Game.Characters;

/// The part for levels, ranks and ascensions.
public partial interface ICharacter : IExperienceHolder
{
    event Action? OnRankUp;
    event Action? OnAscended;

    /// Raised only when the badge is removed.
    event Action? OnShouldShowUpgradableChanged;

    new int Level { get; }

    void RankUpCharacter();
    void AscendCharacter();

    /// True after each upgrade until the player has looked at the hero. A badge is shown meanwhile.
    bool ShouldShowUpgradable { get; set; }
}

using Game.Rewards;

namespace Game.Characters;

/// The part with the character's levels, ranks and ascensions.
public partial interface ICharacter : IExperienceHolder
{
    event Action? OnRankUp;
    event Action? OnAscended;

    /// Raised when the player has looked at an upgraded hero, so that the hero's badge is removed. Not raised when the badge appears.
    event Action? OnShouldShowUpgradableChanged;

    new int Level { get; }

    void RankUpCharacter();
    void AscendCharacter();

    /// True after each upgrade until the player has looked at the hero. A badge is shown meanwhile.
    bool ShouldShowUpgradable { get; set; }
}

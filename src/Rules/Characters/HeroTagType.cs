namespace Game.Characters;

/// The tags with which the player can mark heroes, for example as favorites or for the arena. The list of heroes can be filtered by them.
public enum HeroTagType
{
    None,
    Favorite,
    Build1,
    Build2,
    Build3,
    ArenaBuild1,
    ArenaBuild2,
    AttackBuild,
    DefenseBuild,
    SupportBuild,
    Fodder,
    Fusion,
}

namespace Game.Characters;

/// A tag that the player gives to a hero.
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

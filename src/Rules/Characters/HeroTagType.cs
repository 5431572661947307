namespace Game.Characters;

/// What the player keeps a hero for.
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

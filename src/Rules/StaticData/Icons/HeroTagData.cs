/*
 * Wraps a hero tag to give its translated name, its icon and whether heroes can be filtered by it.
 */
using Game.Characters;
using Game.StaticData.Tables;
using Infrastructure.Localization;

namespace Game.StaticData.Icons;

/// The icon of a tag that the player can assign to a hero.
public readonly record struct HeroTagData(HeroTagType Tag)
{
    /// <summary>
    /// A tag without an entry has a null sprite, as does a number that isn't a member, since
    /// PerHeroTagData returns the default there instead of throwing.
    /// </summary>
    static readonly PerHeroTagData<string> sprites = new()
    {
        { HeroTagType.None, "pin" },
        { HeroTagType.Favorite, "health" },
        { HeroTagType.Build1, "medal-1" },
        { HeroTagType.Build2, "medal-2" },
        { HeroTagType.Build3, "medal-3" },
        { HeroTagType.ArenaBuild1, "trophy" },
        { HeroTagType.ArenaBuild2, "tower" },
        { HeroTagType.AttackBuild, "attack" },
        { HeroTagType.DefenseBuild, "defense" },
        { HeroTagType.SupportBuild, "support" },
        { HeroTagType.Fodder, "soul" },
        { HeroTagType.Fusion, "link" },
    };

    public string Name => $"HeroCard.Tag.{Tag}".Translate();
    /// <summary>
    /// None means that no tag was assigned, so it isn't offered as a filter.
    /// </summary>
    public bool IsFilterable => Tag != HeroTagType.None;
    public string Sprite => sprites[Tag];
}

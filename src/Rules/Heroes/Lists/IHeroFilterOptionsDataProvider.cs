using Game.Stages;

namespace Game.Heroes.Lists;

public interface IHeroFilterOptionsDataProvider
{
    /// The options of a filter. The first one matches all characters.
    IReadOnlyList<SpriteFilterOption> OptionsOf(HeroFilterType type);

    /// The name and icon for a battle's restriction of heroes, such as to a class or faction. They come from the hero list's filter for the same property.
    /// Null if there is none.
    SpriteFilterOption? GetVisualDataForBattleRule(BattleRule battleRule);
}

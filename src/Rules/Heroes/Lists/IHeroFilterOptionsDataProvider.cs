using Game.Stages;

namespace Game.Heroes.Lists;

public interface IHeroFilterOptionsDataProvider
{
    /// The options of a filter. The first one matches all characters.
    IReadOnlyList<SpriteFilterOption> OptionsOf(HeroFilterType type);

    /// The name and icon for a battle rule. Null if no filter has a corresponding option.
    SpriteFilterOption? GetVisualDataForBattleRule(BattleRule battleRule);
}

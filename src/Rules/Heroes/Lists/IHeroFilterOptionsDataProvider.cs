using Game.Stages;

namespace Game.Heroes.Lists;

public interface IHeroFilterOptionsDataProvider
{
    /// The first lets everybody through.
    IReadOnlyList<SpriteFilterOption> OptionsOf(HeroFilterType type);

    /// Name and icon of what a rule asks for; none where no filter offers it.
    SpriteFilterOption? GetVisualDataForBattleRule(BattleRule battleRule);
}

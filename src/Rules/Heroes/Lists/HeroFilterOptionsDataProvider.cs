using Game.Stages;
using Infrastructure.Localization;

namespace Game.Heroes.Lists;

/// Provides the options of each filter for lists of heroes, for example all hero classes. They are created once per language and shared by all lists.
public sealed class HeroFilterOptionsDataProvider : IHeroFilterOptionsDataProvider
{
    readonly Dictionary<(GameLanguages, HeroFilterType), SpriteFilterOption[]> lists = [];

    public IReadOnlyList<SpriteFilterOption> OptionsOf(HeroFilterType type)
    {
        var filter = HeroFilter.Of(type) ?? throw new ArgumentOutOfRangeException(nameof(type), type, null);
        return lists.GetValueOrDefault((Texts.Language, type)) ?? (lists[(Texts.Language, type)] = [.. filter.Options()]);
    }

    public SpriteFilterOption? GetVisualDataForBattleRule(BattleRule battleRule)
        => HeroFilter.For(battleRule) is var (type, _, data) ? OptionsOf(type).FindOptionByData(data) : null;
}

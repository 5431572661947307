using Game.Characters;
using Game.Empire;
using Game.Stages;

namespace Game.Heroes.Lists;

/// The selected options of all filters of a list. The player can't change those that the screen has set.
public sealed class HeroFilterSelection(IHeroFilterOptionsDataProvider options, IEmpireManager empire)
{
    readonly Dictionary<HeroFilterType, object> chosen = [];
    readonly HashSet<HeroFilterType> fixedByScreen = [];

    /// The selected option of a filter. Null if all characters match.
    public object? this[HeroFilterType type] => chosen.GetValueOrDefault(type);

    public SpriteFilterOption OptionOf(HeroFilterType type) => options.OptionsOf(type).FindOptionByData(this[type]) ?? options.OptionsOf(type).DefaultOption!;

    /// Selects an option. Data that the filter doesn't offer clear the selection. True if the selection has changed.
    public bool Select(HeroFilterType type, object? data)
    {
        if (HeroFilter.Of(type) is not null) data = options.OptionsOf(type).FindOptionByData(data)?.Data;
        if (Equals(data, this[type])) return false;
        if (data is null) chosen.Remove(type);
        else chosen[type] = data;
        return true;
    }

    public bool IsFilterInteractive(HeroFilterType type) => !fixedByScreen.Contains(type);

    public void SetIsFilterInteractable(HeroFilterType type, bool isInteractable)
    {
        if (isInteractable) fixedByScreen.Remove(type);
        else fixedByScreen.Add(type);
    }

    /// Sets the filters for heroes and dragons that correspond to a battle rule. False if there are none.
    public bool ApplyRule(BattleRule rule)
    {
        if (HeroFilter.For(rule) is not var (heroes, dragons, data)) return false;
        foreach (var type in new[] { heroes, dragons })
        {
            Select(type, data);
            fixedByScreen.Add(type);
        }
        return true;
    }

    /// Removes the filters that the screen has set in its list of heroes, so that the player can choose them himself. True if there were any.
    public bool ClearDisabledFilters()
    {
        var hadAny = fixedByScreen.Count > 0;
        foreach (var type in fixedByScreen) chosen.Remove(type);
        fixedByScreen.Clear();
        return hadAny;
    }

    /// Clears the options that the player had selected. True if there were any.
    public bool ClearFilters() => chosen.Keys.Except(fixedByScreen).ToList().Count(type => chosen.Remove(type)) > 0;

    public bool ShouldShowCharacter(ICharacter character)
    {
        var filters = character.IsDragon ? HeroFilter.ForDragons : HeroFilter.ForHeroes;
        for (var i = 0; i < filters.Count; i++)
            if (this[filters[i].Type] is { } data && !filters[i].Test(character, data, empire)) return false;
        return character.IsDragon || this[HeroFilterType.HeroesTypeFilter] is not { } kind || kind.Equals(character.BaseData);
    }
}

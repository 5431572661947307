using Engine;
using Game.Characters;
using Game.Empire;
using Game.Players;
using Game.Stages;
using Infrastructure.Wiring;
using static Game.Heroes.Lists.HeroFilterType;
using static Game.Heroes.Lists.IAllHeroesDataProvider;

namespace Game.Heroes.Lists;

/// The bar above a list of characters, with filters and sorting. Heroes and dragons have separate selections while the screen exists.
public sealed partial class AllHeroesFilter : Component
{
    [Inject] readonly IHeroFilterOptionsDataProvider options = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IPlayerShardsManager shards = null!;
    [Inject] readonly IEmpireManager empire = null!;

    public event Action? onSortOrFilterChanged;

    public bool IsDragons { get; private set; }
    public HeroFilterSelection FilterSelection => field ??= new(options, empire);
    public HeroSortSelection Sorting => IsDragons ? DragonSorting : HeroSorting;
    public bool IsAscending => Sorting.IsAscending;

    /// True if the list is sorted by rarity. Setting it to false keeps the current sort order.
    public bool IsSortingByRarity
    {
        get => Sorting.Order == HeroSortOption.Rarity;
        set
        {
            if (value) Sort(HeroSortOption.Rarity);
        }
    }

    public CharacterRoleOrCategory? RoleOrCategoryFilter
    {
        get => (CharacterRoleOrCategory?)FilterSelection[HeroesRoleFilter];
        set => Select(HeroesRoleFilter, value ?? FilterSelection[HeroesRoleFilter]);
    }

    public CharacterClasses? CharacterClassFilter
    {
        get => (CharacterClasses?)FilterSelection[HeroesClassFilter];
        set => Select(HeroesClassFilter, value ?? FilterSelection[HeroesClassFilter]);
    }

    HeroSortSelection HeroSorting => field ??= new(isDragons: false, players, shards);
    HeroSortSelection DragonSorting => field ??= new(isDragons: true, players, shards);
    IReadOnlyList<HeroFilter> Filters => IsDragons ? HeroFilter.ForDragons : HeroFilter.ForHeroes;

    public void SetCharacterType(CharacterType pool)
    {
        if (IsDragons == (pool == CharacterType.Dragon)) return;
        IsDragons = !IsDragons;
        HideFilterSelectionAndBlocking();
        RefreshButtons();
    }

    /// Sets the sort order by its localization key. Raises no event.
    public void SetSortingMethod(string key)
    {
        Sorting.SetSortingMethod(key);
        RefreshButtons();
    }

    public string GetSortingMethod() => Sorting.Order.Key;

    public void SelectAscendingOrder(bool isAscending)
    {
        Sorting.IsAscending = isAscending;
        InvokeSortOrFilterChanged();
    }

    public void ClearFiltersPressed() => SelectDefaultFilter(CharacterWorldStatus.Init);

    /// Removes all filters from the list of characters, but keeps the sort order. The status, which means where a hero currently is, is only stored and isn't
    /// applied as a filter.
    public void SelectDefaultFilter(CharacterWorldStatus status)
    {
        selectedStatus = status;
        if (FilterSelection.ClearFilters()) InvokeSortOrFilterChanged();
    }

    /// Selects an option of a filter for the list of heroes. `data` is the option's value, for example a hero class. Null removes the filter.
    public void Select(HeroFilterType type, object? data)
    {
        if (FilterSelection.Select(type, data)) InvokeSortOrFilterChanged();
    }

    /// Restricts the list to heroes who fulfil a battle rule. The player can't remove this filter. False if no filter supports the rule.
    public bool AddLockedFilter(BattleRule rule)
    {
        if (!FilterSelection.ApplyRule(rule)) return false;
        InvokeSortOrFilterChanged();
        return true;
    }

    public void SetIsFilterInteractable(HeroFilterType type, bool isInteractable)
    {
        FilterSelection.SetIsFilterInteractable(type, isInteractable);
        RefreshButtons();
    }

    public void ClearDisabledFilters()
    {
        if (FilterSelection.ClearDisabledFilters()) InvokeSortOrFilterChanged();
    }

    /// Selects a rank, or the option for all of them. True if that changes the filter. Raises no event.
    public bool SelectRankByIndex(int rankIndex)
        => options.OptionsOf(HeroesRankFilter).FirstOrDefault(option => option.Id == rankIndex) is { } rank
            && FilterSelection.Select(HeroesRankFilter, rank.Data);

    public void InvokeSortOrFilterChanged()
    {
        RefreshButtons();
        onSortOrFilterChanged?.Invoke();
    }

    void Sort(HeroSortOption order)
    {
        if (Sorting.Order == order) return;
        Sorting.Order = order;
        InvokeSortOrFilterChanged();
    }
}

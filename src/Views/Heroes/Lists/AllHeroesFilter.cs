using Engine;
using Game.Characters;
using Game.Empire;
using Game.Players;
using Game.Stages;
using Infrastructure.Wiring;
using static Game.Heroes.Lists.HeroFilterType;
using static Game.Heroes.Lists.IAllHeroesDataProvider;

namespace Game.Heroes.Lists;

/// The bar over a grid: who is shown, and in which order. Heroes and dragons each have their own choices, as long as the screen lives.
public sealed partial class AllHeroesFilter : Component
{
    [Inject] readonly IHeroFilterOptionsDataProvider options = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IPlayerShardsManager shards = null!;
    [Inject] readonly IEmpireManager empire = null!;

    public event Action? onSortOrFilterChanged;

    public bool IsDragons { get; private set; }
    public HeroFilterSelection Sieve => field ??= new(options, empire);
    public HeroSortSelection Sorting => IsDragons ? DragonSorting : HeroSorting;
    public bool IsAscending => Sorting.IsAscending;

    /// These three let a screen come back as it was left; false and none change nothing.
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
        get => (CharacterRoleOrCategory?)Sieve[HeroesRoleFilter];
        set => Select(HeroesRoleFilter, value ?? Sieve[HeroesRoleFilter]);
    }

    public CharacterClasses? CharacterClassFilter
    {
        get => (CharacterClasses?)Sieve[HeroesClassFilter];
        set => Select(HeroesClassFilter, value ?? Sieve[HeroesClassFilter]);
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

    /// By the key of its name. Nobody is told.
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

    /// All that the player has chosen goes, but the order. The status is only remembered: it hides nobody.
    public void SelectDefaultFilter(CharacterWorldStatus status)
    {
        selectedStatus = status;
        if (Sieve.ClearFilters()) InvokeSortOrFilterChanged();
    }

    /// None lets everybody through.
    public void Select(HeroFilterType type, object? data)
    {
        if (Sieve.Select(type, data)) InvokeSortOrFilterChanged();
    }

    /// Becomes a filter that the player can't take away. False for a rule that no filter knows.
    public bool AddLockedFilter(BattleRule rule)
    {
        if (!Sieve.ApplyRule(rule)) return false;
        InvokeSortOrFilterChanged();
        return true;
    }

    public void SetIsFilterInteractable(HeroFilterType type, bool isInteractable)
    {
        Sieve.SetIsFilterInteractable(type, isInteractable);
        RefreshButtons();
    }

    public void ClearDisabledFilters()
    {
        if (Sieve.ClearDisabledFilters()) InvokeSortOrFilterChanged();
    }

    /// The key is the rank, or that of "all". True if that changes anything; nobody is told.
    public bool SelectRankByIndex(int rankIndex)
        => options.OptionsOf(HeroesRankFilter).FirstOrDefault(option => option.Id == rankIndex) is { } rank && Sieve.Select(HeroesRankFilter, rank.Data);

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

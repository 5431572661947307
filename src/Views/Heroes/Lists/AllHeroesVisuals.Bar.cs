/*
 * Connects the filter bar, the preset picker and the rules view to the list and to its current
 * data provider. InitWithDataProvider swaps the provider, whose events then reset, refresh or sort
 * the list. Changes made by code run through SortOnceAfter, which lowers isReady so that they
 * aren't reported to the provider as the player's own, and sorts at the end. The list's area is
 * placed again whenever the drawer or the rules change height.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Heroes.Book;
using Game.Stages;
using Game.Widgets.Toggles;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Heroes.Lists;

/// The part of the hero list with the bar above it, which contains the filters and the party presets, and the events to which the list listens.
partial class AllHeroesVisuals
{
    [Inject] readonly IBookOfHeroesScreenUIController book = null!;
    [Inject] readonly IBookOfHeroesKnownDataHelper knownHeroes = null!;
    [Inject] readonly PartyLimitationInfoViewModel.Factory limitations = null!;

    public event Action<int>? OnPresetSelectionChanged;

    public required AllHeroesFilter Filter { get; init; }
    public required SceneObject listArea { get; init; }
    public required SingleTogglePicker presetPicker { get; init; }
    public required PartyLimitationInfoView partyLimitationInfoView { get; init; }

    /// The button that opens the book of heroes. Null on screens without it.
    public Button? bookOfHeroesButton { get; init; }
    public SceneObject? bookOfHeroesBadge { get; init; }

    public bool Shows(IAllHeroesDataProvider provider) => dataProvider == provider;

    public bool visible
    {
        get => Object.ActiveSelf;
        // Does nothing on a destroyed object or without a change, so the filters are cleared when
        // the list appears, not each time true is set.
        set
        {
            if (!IsAlive || visible == value) return;
            Object.SetActive(value);
            if (value) Filter.SelectDefaultFilter(Characters.CharacterWorldStatus.Init);
        }
    }

    public void InitWithDataProvider(IAllHeroesDataProvider provider)
    {
        // Must run while the field still holds the old provider. It also keeps the handlers from
        // being added twice if the same provider is given again.
        DetachProvider();
        dataProvider = provider;
        provider.OnUpdateFilterRequired += UpdateFilterIfNeeded;
        provider.OnResetFilterRequired += ResetFilter;
        provider.OnUIRefreshRequired += RefreshContainerView;
        provider.OnResetSortingRequired += ResetSorting;
        provider.OnResortRequired += SortHeroes;
        // The character type comes first, because heroes and dragons have separate sort orders and
        // filters, and the steps after it act on the current type. The rules come last, after the
        // default filter has cleared the earlier choices.
        SortOnceAfter(() =>
        {
            visible = true;
            Filter.SetCharacterType(provider.CharacterPoolType);
            ResetSorting();
            Filter.ClearDisabledFilters();
            Filter.SelectDefaultFilter(provider.DefaultFilterStatus);
            ImposeRules();
        });
    }

    protected override void OnCreate()
    {
        Filter.onSortOrFilterChanged += () =>
        {
            // While isReady is false, code is changing the filter, and the provider isn't told.
            if (isReady) dataProvider!.OnPlayerSorts();
            SortHeroes();
        };
        Filter.OnHeightChanged += PlaceList;
        presetPicker.OnOptionSelected += option => OnPresetSelectionChanged?.Invoke(option);
        bookOfHeroesButton?.Clicked += () => book.ShowBook().Forget();
    }

    protected override void OnEnable()
    {
        // Without a local player at this moment, party changes aren't followed until the list is
        // enabled again.
        if (players.LocalPlayer is { } player)
            ListenWhileOn(() => player.onPartyChanged += RefreshDataIfVisible, () => player.onPartyChanged -= RefreshDataIfVisible);
        ListenWhileOn(() => knownHeroes.OnUncollectedHeroesChanged += ShowBookBadge, () => knownHeroes.OnUncollectedHeroesChanged -= ShowBookBadge);
        // Changes made while the list was off weren't heard, so the badge is brought up to date
        // here.
        ShowBookBadge();
    }

    protected override void OnDisable() => Filter.HideFilterSelectionAndBlocking();

    protected override void OnDestroy() => DetachProvider();

    /// <summary>
    /// Keeps the reference itself, so Shows still returns true for the provider afterwards. Before
    /// the first provider it does nothing.
    /// </summary>
    void DetachProvider()
    {
        dataProvider?.OnUpdateFilterRequired -= UpdateFilterIfNeeded;
        dataProvider?.OnResetFilterRequired -= ResetFilter;
        dataProvider?.OnUIRefreshRequired -= RefreshContainerView;
        dataProvider?.OnResetSortingRequired -= ResetSorting;
        dataProvider?.OnResortRequired -= SortHeroes;
    }

    void ShowBookBadge() => bookOfHeroesBadge?.SetActive(knownHeroes.HasUncollectedHeroes() || knownHeroes.HasUncollectedBosses);

    /// <summary>
    /// Setting the method raises no event, but setting the direction does, even if it stays the
    /// same. In this order listeners see both new values at once.
    /// </summary>
    void ResetSorting()
    {
        Filter.SetSortingMethod(dataProvider!.SortingMethod);
        Filter.SelectAscendingOrder(dataProvider.IsDefaultAscending);
    }

    void ResetFilter() => SortOnceAfter(Filter.ClearFiltersPressed);

    void SortOnceAfter(Action changes)
    {
        // Restores the former value instead of setting true, so a call nested in another one
        // doesn't raise the flag too early.
        var wasReady = isReady;
        isReady = false;
        changes();
        isReady = wasReady;
        SortHeroes();
    }

    /// Places the list of heroes below the bar with the filters and the sort order, the open filter options, and the rules of the battle.
    void PlaceList()
    {
        // The rules take up room only while their view is active, so ImposeRules calls this after
        // filling that view.
        var rules = partyLimitationInfoView.Object.ActiveSelf ? HeroGridElements.RulesHeight : 0;
        listArea.Fill(sides: 0, top: HeroGridElements.BarHeight + Filter.DrawerHeight + rules, bottom: 0);
    }

    void RefreshContainerView()
    {
        var provider = dataProvider!;
        if (presetPicker.Object.SetActiveState(provider.HasPresetPicker)) presetPicker.InitWithSelectedOption(provider.SelectedPartyPreset);
        // Null means that the provider has no say in this filter, which then stays as it is. The
        // same holds for the rank below.
        if (provider.IsClassFilterInteractable is { } mayChooseClass) Filter.SetIsFilterInteractable(HeroFilterType.HeroesClassFilter, mayChooseClass);
        if (provider.IsRankFilterInteractable is not { } mayChooseRank) return;
        // A free rank filter goes back to the option for all ranks, a fixed one to the provider's
        // value.
        var hasChanged = Filter.SelectRankByIndex(mayChooseRank ? SpriteFilterOption.All : provider.RankFilterPredefinedValue);
        // Also refreshes the buttons, which SelectRankByIndex doesn't do.
        Filter.SetIsFilterInteractable(HeroFilterType.HeroesRankFilter, mayChooseRank);
        // SelectRankByIndex raises no event, so the list has to be sorted here.
        if (hasChanged) SortHeroes();
    }

    /// Applies the battle's rules to the list of heroes, as filters that the player can't remove.
    void UpdateFilterIfNeeded()
    {
        if (visible) SortOnceAfter(ImposeRules);
    }

    /// <summary>
    /// Each rule that becomes a filter raises an event, three for three rules. Callers therefore
    /// wrap this in SortOnceAfter.
    /// </summary>
    void ImposeRules()
    {
        var pack = dataProvider!.FullBattleRulesPack;
        Filter.ClearDisabledFilters();
        RefreshContainerView();
        partyLimitationInfoView.Init(limitations.Create(pack, isForDragon: dataProvider.CharacterPoolType == IAllHeroesDataProvider.CharacterType.Dragon));
        PlaceList();
        // Without a pack no filter is added. A rule that no filter supports is logged, and the
        // remaining ones are still applied.
        foreach (var rule in pack?.IndividualRules ?? [])
            if (!Filter.AddLockedFilter(rule)) VududuzLogger.LogWarning($"Unsupported limit type to filter in All Heroes Visuals {rule.Type} (rule: {rule})");
    }
}

using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Heroes.Book;
using Game.Kit;
using Game.Players;
using Game.Stages;
using Game.Widgets.Toggles;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Heroes.Lists;

/// What stands above the cells, and whom the grid listens to.
partial class AllHeroesVisuals
{
    [Inject] readonly IBookOfHeroesScreenUIController book = null!;
    [Inject] readonly IBookOfHeroesKnownDataHelper knownHeroes = null!;
    [Inject] readonly IArmyCapSizeManager armyCap = null!;
    IPlayer? watched;

    public event Action<int>? OnPresetSelectionChanged;

    public required AllHeroesFilter Filter { get; init; }
    public required SingleTogglePicker presetPicker { get; init; }
    public required Label partyLimitationInfo { get; init; }

    /// For screens that have room for them.
    public Currency? armyCapCurrencyBar { get; init; }
    public Button? bookOfHeroesButton { get; init; }
    public SceneObject? bookOfHeroesBadge { get; init; }

    public bool visible
    {
        get => Object.ActiveSelf;
        set
        {
            if (!IsAlive || visible == value) return;
            Object.SetActive(value);
            if (value) Filter.SelectDefaultFilter(Characters.CharacterWorldStatus.Init);
        }
    }

    public void InitWithDataProvider(IAllHeroesDataProvider provider)
    {
        LeaveProvider();
        dataProvider = provider;
        provider.OnUpdateFilterRequired += UpdateFilterIfNeeded;
        provider.OnResetFilterRequired += ResetFilter;
        provider.OnUIRefreshRequired += RefreshBar;
        provider.OnResetSortingRequired += ResetSorting;
        provider.OnResortRequired += SortHeroes;
        visible = true;
        ResetSorting();
        Filter.SelectDefaultFilter(provider.DefaultFilterStatus);
        UpdateFilterIfNeeded();
    }

    protected override void OnCreate()
    {
        Filter.onSortOrFilterChanged += SortHeroes;
        presetPicker.OnOptionSelected += option => OnPresetSelectionChanged?.Invoke(option);
        bookOfHeroesButton?.Clicked += () => book.ShowBook().Forget();
    }

    protected override void OnEnable()
    {
        watched = players.LocalPlayer;
        watched?.onPartyChanged += RefreshDataIfVisible;
        watched?.onPlayerCharactersAmountChanged += ShowArmySize;
        ListenWhileOn(() => armyCap.onArmyCapChanged += ShowArmySize, () => armyCap.onArmyCapChanged -= ShowArmySize);
        ListenWhileOn(() => knownHeroes.OnUncollectedHeroesChanged += ShowBookBadge, () => knownHeroes.OnUncollectedHeroesChanged -= ShowBookBadge);
        ShowArmySize();
        ShowBookBadge();
    }

    protected override void OnDisable()
    {
        watched?.onPartyChanged -= RefreshDataIfVisible;
        watched?.onPlayerCharactersAmountChanged -= ShowArmySize;
        Filter.HideFilterSelectionAndBlocking();
    }

    protected override void OnDestroy() => LeaveProvider();

    void LeaveProvider()
    {
        dataProvider?.OnUpdateFilterRequired -= UpdateFilterIfNeeded;
        dataProvider?.OnResetFilterRequired -= ResetFilter;
        dataProvider?.OnUIRefreshRequired -= RefreshBar;
        dataProvider?.OnResetSortingRequired -= ResetSorting;
        dataProvider?.OnResortRequired -= SortHeroes;
    }

    void ShowArmySize()
    {
        if (watched is not null) armyCapCurrencyBar?.AmountLabel.Text = $"{watched.AllCharacters.Count}/{armyCap.CurrentArmyCap}";
    }

    void ShowBookBadge() => bookOfHeroesBadge?.SetActive(knownHeroes.HasUncollectedHeroes() || knownHeroes.HasUncollectedBosses);

    void ResetSorting()
    {
        if (dataProvider!.SortingMethod is { } key) Filter.SetSortingMethod(key);
        Filter.SelectAscendingOrder(dataProvider.IsDefaultAscending);
    }

    void ResetFilter()
    {
        Filter.ClearFiltersPressed();
        SortHeroes();
    }

    void RefreshBar()
    {
        var provider = dataProvider!;
        if (presetPicker.Object.SetActiveState(provider.HasPresetPicker)) presetPicker.InitWithSelectedOption(provider.SelectedPartyPreset);
        if (provider.IsClassFilterInteractable is { } mayChooseClass) Filter.SetIsFilterInteractable(BattleRuleType.Class, mayChooseClass);
        if (provider.IsRankFilterInteractable is not { } mayChooseRank) return;
        Filter.SetIsFilterInteractable(BattleRuleType.Rank, mayChooseRank);
        if (Filter.SelectRankByIndex(mayChooseRank ? AllHeroesFilter.NoRank : provider.RankFilterPredefinedValue)) SortHeroes();
    }

    /// The rules of the battle are filters that the player can't take away; so are those that the provider lays down.
    void UpdateFilterIfNeeded()
    {
        if (!visible) return;
        Filter.ClearDisabledFilters();
        RefreshBar();
        partyLimitationInfo.Text = PartyLimitation.Text(dataProvider!.FullBattleRulesPack);
        foreach (var rule in dataProvider.FullBattleRulesPack?.IndividualRules ?? [])
            if (rule.Type == BattleRuleType.CharacterType) VududuzLogger.LogWarning($"Unsupported limit type to filter in All Heroes Visuals {rule.Type} (rule: {rule})");
            else
            {
                Filter.FilterBy(rule);
                Filter.SetIsFilterInteractable(rule.Type, false);
            }
    }
}

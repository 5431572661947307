using Engine;
using Engine.Input;
using Game.Characters;
using Game.Kit;
using Game.Widgets.Badges;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Heroes.Lists.HeroFilterType;

namespace Game.Heroes.Lists;

/// The part of the filter bar with its buttons. Those for classes and sorting are always visible, the other filters are in a drawer.
partial class AllHeroesFilter : IDismissibleOverlay
{
    [Inject] readonly TouchDispatcher touchDispatcher = null!;
    CharacterWorldStatus selectedStatus;

    /// Raised when the drawer with further filters was opened or closed, or when its content has changed.
    public event Action? OnHeightChanged;

    /// The filter buttons for the hero classes, in the order of the classes.
    public required IReadOnlyList<Toggle> classToggles { get; init; }
    public required Toggle filterToggle { get; init; }
    public required PanelNotificationController filterBadge { get; init; }
    public required ActionButton sortButton { get; init; }
    public required ActionButton orderButton { get; init; }
    public required SceneObject drawer { get; init; }
    public required IReadOnlyList<AllHeroesFilterSelectionButton> filterButtons { get; init; }
    public required ActionButton clearButton { get; init; }
    public required AllHeroesFilterSelection filterSelection { get; init; }

    /// The height of the open drawer with further filters, which reduces that of the list. 0 if it is closed.
    public float DrawerHeight => filterToggle.IsChosen ? drawer.Size.Y : 0;

    HeroFilterType ClassType => IsDragons ? DragonsClassFilter : HeroesClassFilter;

    public void HideFilterSelectionAndBlocking() => filterSelection.Hide();

    /// Closes the open menu of a filter or of the sort orders. If there is none, closes the area with further filters. False if both were already closed.
    public bool TryClose()
    {
        if (filterSelection.IsShown) filterSelection.Hide();
        else if (filterToggle.IsChosen) filterToggle.Turn();
        else return false;
        return true;
    }

    /// Opens the menu of a filter or of the sort orders below a button. Closes it if it is already open.
    public void UpdateFilterSelection(HeroFilterType type, ISceneElement button)
    {
        if (filterSelection.IsShown && filterSelection.type == type)
        {
            filterSelection.Hide();
            return;
        }
        var (choices, chosen) = type switch
        {
            HeroesSort or DragonsSort => ([.. Sorting.Orders.Select((order, i) => new SpriteFilterOption(i, null, order.Key.Translate(), order))],
                Sorting.Order),
            HeroesStatusFilter => (FilterOptions.WorldStatuses(), selectedStatus),
            HeroesTypeFilter => (FilterOptions.HeroTypes(
                players.LocalPlayer!, CharacterClassFilter, (CharacterFactionOrGroup?)FilterSelection[HeroesFactionOrGroupFilter]), FilterSelection[type]),
            _ => ((IReadOnlyList<SpriteFilterOption> Choices, object? Chosen))(options.OptionsOf(type), FilterSelection[type]),
        };
        filterSelection.InitWithButtons(choices, button, choices.FindOptionByData(chosen)?.Id ?? SpriteFilterOption.All, type);
    }

    public void RefreshButtons()
    {
        sortButton.Text = Sorting.Order.Key.Translate();
        orderButton.Icon.Object.Rotation = IsAscending ? -90 : 90;
        foreach (var (i, toggle) in classToggles.Index())
        {
            toggle.SetQuietly(CharacterClassesExtensions.VALUES[i].Equals(FilterSelection[ClassType]));
            toggle.Object.Get<Button>()!.Interactable = FilterSelection.IsFilterInteractive(ClassType);
        }
        foreach (var (i, button) in filterButtons.Index())
            if (button.Object.SetActiveState(i < Filters.Count)) Show(button, Filters[i].Type);
        var count = Filters.Count(filter => FilterSelection[filter.Type] is not null);
        filterBadge.SetNumberedNotification(count == 0 ? "" : $"{count}");
        clearButton.Interactable = Filters.Any(filter => FilterSelection[filter.Type] is not null && FilterSelection.IsFilterInteractive(filter.Type));
        drawer.SizeDelta = drawer.SizeDelta with { Y = HeroGridElements.PlaceInDrawer(clearButton, Filters.Count) };
        OnHeightChanged?.Invoke();
    }

    protected override void OnCreate()
    {
        foreach (var (i, toggle) in classToggles.Index()) toggle.Changed += isOn => Select(ClassType, isOn ? CharacterClassesExtensions.VALUES[i] : null);
        foreach (var (i, button) in filterButtons.Index()) button.button.Clicked += () => UpdateFilterSelection(Filters[i].Type, button);
        sortButton.Clicked += () => UpdateFilterSelection(IsDragons ? DragonsSort : HeroesSort, sortButton);
        orderButton.Clicked += () => SelectAscendingOrder(!IsAscending);
        clearButton.Clicked += ClearFiltersPressed;
        filterToggle.Shown += isOpen =>
        {
            drawer.SetActive(isOpen);
            OnHeightChanged?.Invoke();
        };
        filterSelection.onButtonPressed += FilterSelectionButtonPressed;
        filterSelection.blockingPanel.onObjectStartClick += _ => OpenTouchedFilter();
    }

    protected override void OnEnable() => RefreshButtons();

    void Show(AllHeroesFilterSelectionButton button, HeroFilterType type)
    {
        var option = FilterSelection.OptionOf(type);
        button.InitWithSprite(option.CollapsedTitle, AllHeroesFilterSelection.PictureOf(option), isLit: option.Data is not null);
        button.Interactable = FilterSelection.IsFilterInteractive(type);
    }

    void FilterSelectionButtonPressed(HeroFilterType type, SpriteFilterOption option)
    {
        if (option.Data is HeroSortOption order) Sort(order);
        else if (type == HeroesStatusFilter) selectedStatus = (CharacterWorldStatus?)option.Data ?? CharacterWorldStatus.Init;
        else Select(type, option.Data);
    }

    /// Opens the menu of another filter if the click that closed this one was on its button.
    void OpenTouchedFilter()
    {
        var touched = touchDispatcher.At(touchDispatcher.Point);
        foreach (var (filter, button) in Filters.Zip(filterButtons))
            if (filter.Type != filterSelection.type && touched.Contains(button.Object)) button.button.Click();
    }
}

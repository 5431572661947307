/*
 * Shows the heroes or dragons of a data provider as rows of cells in a SmartScroll. Ready starts
 * SortHeroes, which collects the player's characters, has the sorter fill presentedCharacters and
 * hands this object to the scroll as its source of rows. FillItem builds the cells of a row from
 * that shared list, and presses on them come back through OnCellPressed and OnCellInfoPressed.
 * Until Ready has found a data provider, the list counts as empty.
 */
using Engine;
using Engine.Typography;
using Game.Characters;
using Game.Players;
using Game.StaticData;
using Game.Summons.List;
using Game.Widgets.Lists;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Heroes.Lists.AllHeroesVisualsSorter;
using static Game.Heroes.Lists.IAllHeroesDataProvider;

namespace Game.Heroes.Lists;

/// A scrollable list of heroes or dragons. The screen sets a data provider and then calls Ready.
public sealed partial class AllHeroesVisuals : Component, ISmartScrollDataProvider
{
    const int RowsKept = 16;
    readonly List<ICharacter> presentedCharacters = [];
    readonly List<AllHeroesRow> visibleRows = [];
    readonly Dictionary<int, ICharacter> missingDragons = [];
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly AllHeroesVisualsSorter sorter = null!;
    [Inject] readonly ICharacterFactory characterFactory = null!;
    [Inject] readonly ISummonListUIController summons = null!;
    IAllHeroesDataProvider? dataProvider;
    Action<IAllHeroesCell>? cellPressed, infoPressed;
    bool isReady;

    public event Action<IAllHeroesCell>? onCellPressed;

    /// Raised to open a character's details. Also passes all listed characters, so that the player can switch between them.
    public event Action<ICharacter, IReadOnlyList<ICharacter>>? onInfoPressed;

    /// Raised when the list of heroes was sorted or filtered again.
    public event Action? OnSorted;

    public required SmartScroll SmartScroll { get; init; }
    public required Label emptyStateText { get; init; }
    public bool supportBigCells { get; init; } = true;
    public float rowHeight { get; init; } = 212;
    public float bigCellRowHeight { get; set; } = 300;
    public string? sharedSmartScrollPoolId { get; init; }

    /// The listed characters in their order. Selected ones come first.
    public IReadOnlyList<ICharacter> PresentedCharacters => presentedCharacters;
    /// <summary>
    /// False without a data provider, so the hero layout applies then.
    /// </summary>
    public bool IsBigCells => dataProvider?.CharacterPoolType == CharacterType.Dragon;

    public int CellsPerRow => IsBigCells && supportBigCells ? AllHeroesRow.BIG_CELLS_PER_ROW : AllHeroesRow.CELLS_PER_ROW;

    /// <summary>
    /// Rounds up, so that a partly filled last row counts. With 4 cells per row, 9 cells would give
    /// (9 + 3) / 4 = 3 rows, and 0 cells 3 / 4 = 0 rows.
    /// </summary>
    public int ItemCount => (CellCount + CellsPerRow - 1) / CellsPerRow;
    /// <summary>
    /// Cells without a character are added to the characters, so such a list has rows even if the
    /// filter lets nobody through. Checking isReady first keeps a missing data provider from being
    /// read.
    /// </summary>
    int CellCount => isReady ? presentedCharacters.Count + dataProvider!.NonHeroCellCount : 0;

    public IReadOnlyList<IAllHeroesCell> VisibleCells
    {
        get
        {
            // visibleRows is only a reused buffer. The cells are copied into a new list, so a
            // later call doesn't change an earlier result.
            SmartScroll.PopulateWithVisible(visibleRows);
            return [.. visibleRows.SelectMany(row => row.Cells)];
        }
    }

    public void Ready()
    {
        // Without a data provider this stays false, and SortHeroes returns at once.
        isReady = dataProvider is not null;
        SortHeroes();
    }

    /// Updates which heroes of the list are marked as selected or locked, without changing the order.
    public void RefreshData()
    {
        if (!isReady) return;
        // Cells outside the visible rows are left out, since FillItem sets their state when their
        // row is filled.
        foreach (var cell in VisibleCells) cell.SetState(dataProvider!.GetCellState(cell));
    }

    public void RefreshDataIfVisible()
    {
        if (visible) RefreshData();
    }

    public void RefreshVisibleCells()
    {
        foreach (var cell in VisibleCells) dataProvider?.RefreshCell(cell);
    }

    public void Clear()
    {
        // isReady and the data provider stay as they are, so the next sorting can fill the list
        // again.
        presentedCharacters.Clear();
        SmartScroll.Refresh(shouldResetScroll: true);
    }

    public int PoolSizeForTemplateIndex(int templateIndex) => RowsKept;
    public float GetHeight(int index) => IsBigCells ? bigCellRowHeight : rowHeight;

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        var row = item.Get<AllHeroesRow>()!;
        row.Init(CellsPerRow);
        // i counts cells over the whole list, not within the row. The upper limit stops at
        // CellCount, so the last row may get fewer cells than the others.
        for (var i = index * CellsPerRow; i < Math.Min(CellCount, (index + 1) * CellsPerRow); i++)
        {
            var cell = dataProvider!.CreateCellForIndex(i, row, presentedCharacters, Filter.GetSortingMethod(), Filter.IsAscending);
            // Must come before the handlers are added below. Otherwise a cell that is used again
            // would call its old handlers too, or lose the provider's extra ones.
            cell.ClearAllCallbacks();
            dataProvider.RegisterToExtraCellEvents(i, cell);
            cell.SetState(dataProvider.GetCellState(cell));
            // The delegate is created once and then shared by the cells, instead of a new one for
            // each cell.
            cell.OnCellPressed += cellPressed ??= OnCellPressed;
            cell.OnCellInfoPressed += infoPressed ??= OnCellInfoPressed;
        }
    }

    void SortHeroes()
    {
        if (!isReady) return;
        var provider = dataProvider!;
        // Comes before the sorting and the filter selection are read, so that both are taken after
        // the change of type.
        Filter.SetCharacterType(provider.CharacterPoolType);
        var sorting = Filter.Sorting;
        sorter.SortHeroes(Owned(provider), IsBigCells ? provider.SelectedDragons ?? [] : provider.SelectedCharacters,
            provider.ShouldIncludeCharacter, Filter.FilterSelection.ShouldShowCharacter, sorting.SelectedSortOption, sorting.IsAscending,
            sorting.IsSortingByPower ? PrecalculateSortCriteria.Power : PrecalculateSortCriteria.None,
            presentedCharacters, sorting.PrioritySortOption);
        // Follows the sorting, because the scroll takes its rows from presentedCharacters through
        // ItemCount and FillItem.
        SmartScroll.Init(this, shouldRefresh: true, sharedSmartScrollPoolId);
        emptyStateText.Object.SetActive(ItemCount == 0);
        emptyStateText.Text = (IsBigCells ? "AllHeroes.NoDragonsFound" : "AllHeroes.NoHeroesFound").Translate();
        // Raised last, so handlers already find the new order and the updated scroll.
        OnSorted?.Invoke();
    }

    /// <summary>
    /// Empty while there is no local player. Heroes are the player's own; dragons also include
    /// missing ones if the provider asks for them.
    /// </summary>
    IReadOnlyList<ICharacter> Owned(IAllHeroesDataProvider provider) => players.LocalPlayer is not { } player ? []
        : !IsBigCells ? player.AllCharacters
        : provider.ShouldShowAllPossibleCharacters ? GetAllDragonsList(player) : player.AllDragons;

    /// <summary>
    /// Keeps the order of the static data and yields one entry per dragon definition: the player's
    /// own if the lookup finds it, otherwise a placeholder from Missing.
    /// </summary>
    ICharacter[] GetAllDragonsList(IPlayer player) =>
    [
        .. from definition in DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas
           where definition.IsDragon
           select player.CharactersLookupService.CharactersByBaseId.Get(definition.id) ?? Missing(definition.id, player),
    ];

    /// <summary>
    /// Creates a placeholder once per base id and returns the same object on later sortings. When
    /// the player gets the dragon, the lookup in GetAllDragonsList succeeds and the placeholder is
    /// no longer listed.
    /// </summary>
    ICharacter Missing(int baseId, IPlayer player)
        => missingDragons.GetValueOrDefault(baseId) ?? (missingDragons[baseId] = characterFactory.CreateWithBaseInitials(baseId, player));

    void OnCellPressed(IAllHeroesCell cell)
    {
        if (cell.CellType is AllHeroesCellType.Default or AllHeroesCellType.SkillScroll) onCellPressed?.Invoke(cell);
        else if (cell.CellType == AllHeroesCellType.GetMoreHeroes) summons.ShowSummonList();
    }

    void OnCellInfoPressed(IAllHeroesCell cell)
    {
        // Passes a copy, since presentedCharacters is refilled by the next sorting while the
        // receiver may still be using the list.
        if (cell.CellType == AllHeroesCellType.Default) onInfoPressed?.Invoke(cell.Character!, [.. presentedCharacters]);
        else if (cell.CellType == AllHeroesCellType.GetMoreHeroes) summons.ShowSummonList();
    }
}

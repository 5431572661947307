/*
 * Shows up to six countries side by side as flags and marks the selected one. RegionFlagRow
 * creates its cells once and is bound again whenever the list reuses it, so that the cells change
 * their country instead of being rebuilt. A click goes from a cell's button through OnCellSelected
 * to the dialog, which answers by calling Select on the visible rows.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;
using Game.Kit.Surfaces;
using Infrastructure.Wiring;

namespace Game.Guilds.Regions;

/// A row of countries in the dialog for choosing a guild's region.
sealed class RegionFlagRow : Component
{
    /// <summary>
    /// ChooseRegionDialog splits the countries by this number. Bind would leave out any beyond it.
    /// </summary>
    public const int CELLS_PER_ROW = 6;
    public const float Height = 74;
    const float CellWidth = 92;

    public required IReadOnlyList<RegionListItem> cells { get; init; }
    public Action<string>? OnCellSelected { get; set; }

    public static RegionFlagRow Build(SceneObject root)
    {
        root.DockTop(Height);
        return root.Add(new RegionFlagRow
        {
            cells = [.. Enumerable.Range(0, CELLS_PER_ROW)
                .Select(index => RegionListItem.Build(root.Child("Country").Left(CellWidth, Height, x: 6 + index * (CellWidth + 6))))],
        });
    }

    public void Bind(IReadOnlyList<string> countries, string selected)
    {
        // Cells without a country are hidden: a row of two countries shows cells 0 and 1.
        foreach (var (index, cell) in cells.Index())
            if (cell.Object.SetActiveState(index < countries.Count)) cell.Bind(countries[index]);
        // Must come after the binding, since it compares the cells' new keys.
        Select(selected);
    }

    public void Select(string selected)
    {
        foreach (var cell in cells) cell.SetSelected(cell.CountryKey.Equals(selected, StringComparison.OrdinalIgnoreCase));
    }

    protected override void OnCreate()
    {
        // The key and the callback are read at the time of the click, so this one subscription
        // stays right after the row is bound again.
        foreach (var cell in cells) cell.button.Clicked += () => OnCellSelected?.Invoke(cell.CountryKey);
    }
}

sealed class RegionListItem : Component
{
    [Inject] readonly ICountryFlagsSpriteProvider flags = null!;

    public required Button button { get; init; }
    public required SpriteGraphic flagImage { get; init; }
    public required SceneObject selectedOutline { get; init; }

    public string CountryKey { get; private set; } = "";

    public static RegionListItem Build(SceneObject root)
    {
        var plate = root.Paint(new RowBackground(RowState.Open)).Fill();
        return root.Add(new RegionListItem
        {
            button = plate.Clickable(),
            flagImage = plate.Child("Flag").Add(new SpriteGraphic()).Center(75, 50),
            selectedOutline = plate.ChosenRing().Hidden().Object,
        });
    }

    public void Bind(string countryKey)
    {
        CountryKey = countryKey;
        // If there is no flag for the key, the image is hidden, lest a reused cell show the
        // previous country's flag. The cell can still be clicked.
        if (flagImage.Object.SetActiveState(flags.TryGetFlagSprite(countryKey, out var flag))) flagImage.Show(flag!);
    }

    public void SetSelected(bool isSelected) => selectedOutline.SetActive(isSelected);
}

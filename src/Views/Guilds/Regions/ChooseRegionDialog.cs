/*
 * Lets the player pick a country from a scrolling list of flags grouped by region. OnCreate
 * flattens the catalog into rowEntries, where each group gives a header row followed by rows of
 * flags, and the dialog serves these rows to SmartScroll as its data provider. InitAndDisplay sets
 * the starting country and the callback. Clicks on flags then change selectedCountryKey, and
 * Confirm hands it to the callback.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Screens.Dialogs;
using Game.Widgets.Lists;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Guilds.Regions;

/// A dialog for selecting a guild's country by its flag. The country's code is passed to the caller if the player confirms.
public sealed class ChooseRegionDialog : ModalPopup, ISmartScrollDataProvider
{
    const int PoolSize = 6;

    readonly List<RowEntry> rowEntries = [];
    readonly List<RegionFlagRow> visibleRowsCache = [];
    [Inject] readonly RegionsCatalogObject regionsCatalog = null!;
    string selectedCountryKey = GameConsts.Guilds.DEFAULT_GUILD_REGION_ID;
    Action<string>? onSave;

    public required SmartScroll smartScroll { get; init; }
    public required Label chosenText { get; init; }
    public required ActionButton confirmButton { get; init; }

    public override bool IsSingleInstance => true;
    public int ItemCount => rowEntries.Count;

    public void InitAndDisplay(string? currentRegionId, Action<string> onSaveCallback)
    {
        // Without a current region the default is preselected, so confirming at once passes the
        // default to the callback.
        selectedCountryKey = string.IsNullOrEmpty(currentRegionId) ? GameConsts.Guilds.DEFAULT_GUILD_REGION_ID : currentRegionId;
        onSave = onSaveCallback;
        Show();
        ShowChosen();
        smartScroll.Refresh(shouldResetScroll: true);
        // Index 0 is a header without countries, so a match is above 0, and -1 (not found) doesn't
        // scroll. If the row above is a header, the list scrolls to that header to keep the
        // region's name in view: a match in row 4 below a header in row 3 scrolls to 3.
        if (rowEntries.FindIndex(row => row.Countries.Contains(selectedCountryKey, StringComparer.OrdinalIgnoreCase)) is > 0 and var index)
            smartScroll.ScrollToItem(rowEntries[index - 1].IsHeader ? index - 1 : index);
    }

    public int PoolSizeForTemplateIndex(int templateIndex) => PoolSize;
    /// <summary>
    /// These indices must follow the order in which ChooseRegionScene passes the templates, since
    /// FillItem expects the matching component on the item.
    /// </summary>
    public int TemplateIndexForItemAt(int index) => rowEntries[index].IsHeader ? 0 : 1;
    public float GetHeight(int index) => rowEntries[index].IsHeader ? RegionGroupHeader.Height : RegionFlagRow.Height;

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        if (rowEntries[index] is { GroupKey: { } group }) item.Get<RegionGroupHeader>()!.Bind(RegionsLocalizationKeys.GroupTerm(group).Translate());
        else
        {
            var row = item.Get<RegionFlagRow>()!;
            // Assigned instead of added, because a reused row would otherwise call the handler
            // several times per click.
            row.OnCellSelected = HandleCellSelected;
            row.Bind(rowEntries[index].Countries, selectedCountryKey);
        }
    }

    protected override void OnCreate()
    {
        foreach (var group in regionsCatalog.RegionGroups.Where(group => group.Countries.Count > 0))
        {
            // Groups without countries are skipped above, so no header stands alone.
            rowEntries.Add(new(group.Key, []));
            // A group of 14 countries gives rows of 6, 6 and 2.
            rowEntries.AddRange(group.Countries.Chunk(RegionFlagRow.CELLS_PER_ROW).Select(countries => new RowEntry(null, countries)));
        }
        smartScroll.Init(this, shouldRefresh: false);
        confirmButton.Clicked += Confirm;
    }

    void HandleCellSelected(string countryKey)
    {
        selectedCountryKey = countryKey;
        // Rows in view are updated directly, without a refresh that could move the list. Rows that
        // are filled later get the selection from FillItem.
        smartScroll.PopulateWithVisible(visibleRowsCache);
        foreach (var row in visibleRowsCache) row.Select(countryKey);
        ShowChosen();
    }

    void ShowChosen() => chosenText.Text = RegionsLocalizationKeys.CountryTerm(selectedCountryKey.ToUpperInvariant()).Translate();

    void Confirm()
    {
        onSave?.Invoke(selectedCountryKey);
        Close();
    }

    /// A row of the dialog for choosing a guild's region. Either the name of a region, or some of its countries; then GroupKey is null.
    readonly record struct RowEntry(string? GroupKey, IReadOnlyList<string> Countries)
    {
        public bool IsHeader => GroupKey is not null;
    }
}

sealed class RegionGroupHeader : Component
{
    public const float Height = 52;

    public required Label titleText { get; init; }

    public static RegionGroupHeader Build(SceneObject root) =>
        root.DockTop(Height)
            .Add(new RegionGroupHeader { titleText = root.Text("", TextStyles.Strong(27)).Aligned(Align.Start).AutoSize(18).Fill(sides: 16, ends: 0) });

    public void Bind(string displayName) => titleText.Text = displayName;
}

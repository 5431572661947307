/*
 * Feeds a scrolling list with rows of reward tiles. ReloadScreenData hands this view to the
 * scroll, which then asks it for the number of rows, their height and their content.
 */
using Engine;
using Game.DailyCalendar;
using Game.Empire;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Widgets.Lists;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Completion.LevelPrizes;

/// Lists the rewards for every fifth player level, three in each row.
public sealed class PlayerLevelRewardsListView : ModalPopup, IUIControllerViewVoidPayload, ISmartScrollDataProvider
{
    const int Columns = 3, RowsKept = 20;

    [Inject] readonly PlayerLevelRewardsListViewModel prizes = null!;

    public required SmartScroll smartScroll { get; init; }

    /// <summary>
    /// Rounds up, so that a partly filled last row counts: 7 tiles give (7 + 2) / 3 = 3 rows.
    /// </summary>
    public int ItemCount => (prizes.TilesCount + Columns - 1) / Columns;

    public int PoolSizeForTemplateIndex(int templateIndex) => RowsKept;
    public float GetHeight(int index) => CalendarRowBuilder.TileHeight;

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        var row = item.Get<DailyCalendarRow>()!;
        row.SetItemsCount(Columns);
        foreach (var (slot, tile) in row.Items.Index())
        {
            tile.TitlePrefix = "General.Level".Translate();
            // Row 2, slot 1 shows tile 7. With 7 tiles, the last row therefore also queries
            // indexes 7 and 8, past the end.
            tile.Show(prizes.QueryTile(index * Columns + slot));
        }
    }

    public override void ReloadScreenData() => smartScroll.Init(this);
}

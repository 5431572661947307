using Engine;
using Engine.Building;
using Game.Pools;

namespace Game.Rewards.Probabilities;

/// A list of the possible results of one random draw, for example from a chest, with their probabilities. The height depends on the number of rows.
public sealed class ChanceStatsCell(TemplateListItemManager<ChanceStatsRow> rows) : Component
{
    public const float RowHeight = 88, Gap = 6, Margin = 10;

    /// Shows the possible results of one random draw, such as the content of a chest, with their chances. Results with a chance of 0 are omitted; if there
    /// are no others, the cell is hidden.
    public void LoadCell(IEnumerable<ChanceStatsCellViewModel> all)
    {
        rows.DeleteAll();
        foreach (var row in all.Where(row => row.Chance > 0)) rows.CreateItem().Top(y: Margin + (rows.Items.Count - 1) * (RowHeight + Gap)).LoadRow(row);
        Object.SizeDelta = Object.SizeDelta with { Y = rows.Items.Count * (RowHeight + Gap) - Gap + 2 * Margin };
        Object.SetActive(rows.Items.Count > 0);
    }
}

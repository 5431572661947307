/*
 * Feeds a smart scroll with 10,000 rows of one height, so that tests can strain a list far beyond
 * its pool. Row builds the template with fixed sample texts, and FillItem then changes just the
 * rank number when a row is given an index.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Widgets.Lists;

namespace Tests.Widgets;

/// A list that is longer than any in the game.
sealed class Ranks : ISmartScrollDataProvider
{
    public const int Count = 10_000;
    const float Height = 95;

    public static TemplateInstantiator<Component> Row => new(root =>
    {
        var row = root.ListRow(Height).Fill();
        // The rank must stay the first label of the row, because FillItem writes to the first one
        // it finds.
        row.Text("", TextStyles.Strong(31)).Left(64, 64, x: 8);
        row.Portrait("pip", Palette.Blue).Left(72, 72, x: 82);
        row.Text("Rowan", TextStyles.Strong(27)).Aligned(Align.Start).Left(320, 36, x: 168, y: 16);
        row.Text("Emberguard", TextStyles.Quiet(21)).Aligned(Align.Start).Left(320, 30, x: 168, y: -16);
        row.Text("742", TextStyles.Strong(27)).Aligned(Align.End).Right(120, 64, x: -22);
        return row;
    });

    public int ItemCount => Count;
    public int PoolSizeForTemplateIndex(int templateIndex) => 20;
    public float GetHeight(int index) => Height;
    /// <summary>
    /// Indexes start at 0 and ranks at 1. Inactive labels are searched too, so a hidden row can be
    /// filled.
    /// </summary>
    public void FillItem(int index, SceneObject item, int templateIndex) => item.GetAll<Label>(includeInactive: true).First().Text = $"{index + 1}";
}

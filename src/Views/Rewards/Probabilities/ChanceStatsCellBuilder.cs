/*
 * Builds the two nested templates of the probabilities list: a cell for one random draw, and a row
 * for one of its results. The cell gets the row's builder and creates rows with it when it is
 * loaded.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Kit;

namespace Game.Rewards.Probabilities;

public static class ChanceStatsCellBuilder
{
    const float Width = 590;

    /// Creates a cell that lists the probabilities of rewards, for use in a column of such cells.
    public static ChanceStatsCell ChanceStatsCell(SceneObject root)
    {
        // The height of 0 is temporary, since LoadCell sets it from the number of rows: three rows
        // give 3 * 94 - 6 + 20 = 296.
        root.Top(Width, 0).SunkField().Fill();
        return root.Add(new ChanceStatsCell(new(new(ChanceStatsRow), root.Child("Rows").Fill(), poolSize: 3)));
    }

    public static ChanceStatsRow ChanceStatsRow(SceneObject root)
    {
        // The width is 590 - 2 * 10 = 570. The height must remain RowHeight, from which LoadCell
        // calculates the positions.
        var plate = root.Top(Width - 2 * Probabilities.ChanceStatsCell.Margin, Probabilities.ChanceStatsCell.RowHeight).ListRow(height: 0).Fill();
        var background = plate.Child("Ground").Add(new SpriteGraphic()).Left(72, 72, x: 10, y: 2);
        var picture = plate.Child("Picture").Add(new SpriteGraphic()).Left(64, 64, x: 14, y: 2);
        return root.Add(new ChanceStatsRow
        {
            cell = plate.EmptyRewardCell(size: 72).Left(x: 10, y: 2),
            ground = background,
            picture = picture,
            descriptionText = plate.Text("", TextStyles.Strong(24)).Rich().Wrapped().AutoSize(15).Aligned(Align.Start).Left(330, 76, x: 96),
            chanceText = plate.Text("", TextStyles.Strong(27)).AutoSize(18).Aligned(Align.End).Right(124, 40, x: -16),
            originalChanceText = plate.Text("", TextStyles.Quiet(20)).AutoSize(16).Aligned(Align.End).Right(124, 30, x: -16, y: -20),
        });
    }
}

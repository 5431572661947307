/*
 * Builds the dialog of the battle statistics with a fixed number of rows, one more than the
 * largest party. `BattleStatsView` fills the rows it needs, hides the others and adapts the height
 * of the dialog.
 */
using Engine;
using Engine.Building;
using Game.Battles;
using Game.Kit;

namespace Game.Completion.Summary;

public static class BattleStatsScene
{
    public const string Name = "BattleStatsScene";

    [SceneBuilder(Name)]
    public static BattleStatsView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        // This height fits six rows, 124 + 6 * 140, and is replaced when the view gets its data.
        var dialog = root.Dialog("BattleStats.Title", width: 672, height: 964);
        var rows = dialog.Column(spacing: 10).Top(616, 0, y: 86);
        return root.Add(new BattleStatsView
        {
            background = backdrop.Touchable(),
            closeButton = dialog.CloseButton(),
            dialog = dialog.Object,
            heroPanels = [.. Enumerable.Range(0, BattleInfo.MaxPartySize + 1).Select(_ => Row(rows))],
        });
    }

    /// <summary>
    /// The bars form two columns and two lines: x is 120 or 364, y is 28 for the first two and 28 -
    /// 52 = -24 for the others.
    /// </summary>
    static BattleStatsHeroPanel Row(ISceneElement rows)
    {
        var row = rows.ListRow(height: 130);
        return row.Object.Add(new BattleStatsHeroPanel
        {
            heroCell = row.HeroCell(null, width: 94).Left(x: 14, y: 2),
            bars = [.. BattleStatDefinition.All.Select((stat, i) => BattleStatBar.Build(row, stat).Left(x: 120 + i % 2 * 244, y: 28 - i / 2 * 52))],
        });
    }
}

using Engine;
using Engine.Building;
using Engine.Input;
using Game.Art;
using Game.Battles;
using Game.Kit;

namespace Game.Completion.Summary;

public static class BattleStatsScene
{
    public const string Name = "BattleStatsScene";

    [Scene(Name)]
    public static BattleStatsView Build(SceneObject root)
    {
        var veil = root.Fill().Veil();
        var dialog = root.Dialog("BattleStats.Title", width: 672, height: 964).Solid();
        var rows = dialog.Column(spacing: 10).Top(616, 0, y: 86);
        return root.Add(new BattleStatsView
        {
            background = veil.Touchable(),
            closeButtons = [dialog.CloseButton()],
            dialog = dialog.Object,
            heroPanels = [.. Enumerable.Range(0, BattleInfo.MaxPartySize + 1).Select(_ => Row(rows))],
        });
    }

    static BattleStatsHeroPanel Row(IPlaced rows)
    {
        var row = rows.ListRow(height: 130);
        return row.Object.Add(new BattleStatsHeroPanel
        {
            heroCell = row.HeroCell(null, width: 94).Left(x: 14, y: 2),
            bars = [.. BattleStat.All.Select((stat, i) => Bar(row, stat).Left(x: 120 + i % 2 * 244, y: 28 - i / 2 * 52))],
        });
    }

    static BattleStatBar Bar(IPlaced row, BattleStat stat)
    {
        var area = row.Child(stat.Name).Add(new TouchArea()).Center(236, 50);
        var bar = area.ProgressBar(stat.Color, part: 0, textSize: 22).Right(206, 36);
        area.Icon(stat.Icon, 46).Left();
        return area.Object.Add(new BattleStatBar { stat = stat, bar = bar, button = area.Clickable() });
    }
}

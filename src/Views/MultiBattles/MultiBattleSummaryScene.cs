using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Rewards;

namespace Game.MultiBattles;

public static class MultiBattleSummaryScene
{
    public const string Name = "MultiBattleSummaryScene";

    const float Width = 580;

    [SceneBuilder(Name)]
    public static MultiBattleSummaryView Build(SceneObject root)
    {
        root.Fill();
        root.BlurBehind();
        // leaves room for notifications about quest progress
        var dialog = root.Dialog("MultiBattle.Summary", width: 660, height: 880).Move(y: -98).Pops();
        var stats = dialog.Row(spacing: 14).Top(Width, 100, y: 74);
        var battles = Stat(stats, "battle", "MultiBattle.Victories");
        var spent = Stat(stats, "energy", "");
        var xp = Stat(stats, "xp-player", "MultiBattle.Experience");
        var field = dialog.SunkField().Top(Width, 236, y: 186);
        var heroes = dialog.Viewport().Top(Width, 190, y: 434).Row(spacing: 14).Left(0, 190);
        heroes.Object.Add(new Scroll { IsHorizontal = true, IsVertical = false, IsTouchTarget = true });

        return root.Add(new MultiBattleSummaryView
        {
            closeButton = dialog.CloseButton(),
            doneButton = dialog.ActionButton("Done", Palette.Yellow).AsDefault().Bottom(380, 104, y: 42),
            battlesStat = battles,
            currencyStat = spent,
            xpStat = xp,
            rewardsPanel = field.RewardsPanel(cellSize: 96, spacing: 14).Fill(8),
            noRewardsText = field.Text("MultiBattle.NoRewards", TextStyles.Quiet(26)).Wrapped().Fill(30),
            heroesXpSummary = heroes.Object,
            notesText = dialog.Text("", TextStyles.Strong(24)).Wrapped().AutoSize(18).Top(Width, 100, y: 628),
        });
    }

    static SummaryStatView Stat(ISceneElement row, string icon, string title)
    {
        var field = row.SunkField().Center(184, 100);
        return new(
            field.Object, field.Icon(icon, 44).BottomLeft(x: 12, y: 12), field.Text(title, TextStyles.Quiet(21)).AutoSize(15).Top(170, 32, y: 8),
            field.Text("", TextStyles.Strong(30)).AutoSize(20).BottomRight(118, 44, x: -8, y: 12));
    }
}

public sealed record SummaryStatView(SceneObject Field, SpriteGraphic Icon, Label Title, Label Value);

/*
 * Builds the dialog that sums up a finished series of battles: three figures, the rewards, a row
 * of heroes that scrolls sideways, the notes and a button. Build leaves the rewards field and the
 * viewport of the heroes without a place. They get it from the Arrange delegate, which
 * MultiBattleSummaryView calls once it knows whether there are notes.
 */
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

    const float Width = 580, RewardsHeight = 326, NotesHeight = 88;

    [SceneBuilder(Name)]
    public static MultiBattleSummaryView Build(SceneObject root)
    {
        root.BlurBehind();
        // leaves room for notifications about quest progress
        var dialog = root.Dialog("MultiBattle.Summary", width: 660, height: 884).Move(y: -99).Pops();
        var stats = dialog.Row(spacing: 14).Top(Width, 94, y: 68);
        var battles = Stat(stats, "battle", "MultiBattle.Victories");
        var spent = Stat(stats, "energy", "");
        var xp = Stat(stats, "xp-player", "MultiBattle.Experience");
        var field = dialog.SunkField();
        var heroesView = dialog.Viewport();
        // Starts with no width; the view sets it from the number of heroes.
        var heroes = heroesView.Row(spacing: 14).Left(0, 158);
        heroes.Object.Add(new Scroll { IsHorizontal = true, IsVertical = false, IsTouchTarget = true });

        return root.Add(new MultiBattleSummaryView
        {
            closeButton = dialog.CloseButton(),
            doneButton = dialog.ActionButton("Done", Palette.Yellow).AsDefault().Bottom(380, 94, y: 32),
            battlesStat = battles,
            currencyStat = spent,
            xpStat = xp,
            rewardsPanel = field.RewardsPanel(cellSize: 80, spacing: 12).Fill(sides: 8, ends: 3),
            noRewardsText = field.Text("MultiBattle.NoRewards", TextStyles.Quiet(26)).Wrapped().Fill(30),
            heroesXpSummary = heroes.Object,
            notesText = dialog.Text("", TextStyles.Strong(24)).Wrapped().AutoSize(18).Bottom(Width, NotesHeight - 4, y: 134),
            Arrange = hasNotes =>
            {
                // With notes, the field is 326 high and the heroes reach from 504 to 662, just
                // above the notes, which begin at 884 - 134 - 84 = 666. Without notes, the field
                // grows by 88 and the heroes move down to 592, over the empty text.
                var height = hasNotes ? RewardsHeight : RewardsHeight + NotesHeight;
                field.Top(Width, height, y: 172);
                heroesView.Top(Width, 158, y: 178 + height);
            },
        });
    }

    static SummaryStatView Stat(ISceneElement row, string icon, string title)
    {
        // Three tiles of 184 and two gaps of 14 fill the row's 580 exactly.
        var field = row.SunkField().Center(184, 94);
        return new(
            field.Object, field.Icon(icon, 44).BottomLeft(x: 12, y: 10), field.Text(title, TextStyles.Quiet(21)).AutoSize(15).Top(170, 32, y: 6),
            field.Text("", TextStyles.Strong(30)).AutoSize(20).BottomRight(118, 44, x: -8, y: 10));
    }
}

/// <summary>
/// Field is the whole tile, so hiding it removes icon, title and value together.
/// </summary>
public sealed record SummaryStatView(SceneObject Field, SpriteGraphic Icon, Label Title, Label Value);

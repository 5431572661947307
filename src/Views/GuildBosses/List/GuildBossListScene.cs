/*
 * Lays out the guild boss list as a scene above and a sheet with the rows below, and hands the
 * created elements to the view. It fills nothing with boss data: texts, rows and scenery stay
 * empty until the view shows a loaded cycle. The view's required properties make the compiler
 * check that each element is passed.
 */
using Engine;
using Engine.Building;
using Game.Bars;
using Game.Kit;
using Game.Widgets.Artifacts;

namespace Game.GuildBosses.List;

public static class GuildBossListScene
{
    public const string Name = "GuildBossListScene";
    /// <summary>
    /// Top sets both the split and the button for collecting all, which at y 560 - 112 = 448 with a
    /// height of 80 ends 32 above it.
    /// </summary>
    const float Top = 560, SetsHeight = 160;

    [SceneBuilder(Name)]
    public static GuildBossListView Build(SceneObject root)
    {
        var (scene, lower) = (root.Child("Scene"), root.Child("Lower"));
        root.Add(new VerticalSplitLayout { Upper = scene, UpperReach = float.MaxValue, Lower = lower, Height = -Top, Share = 1, SideBySideBottomShare = 0 });
        var ground = scene.Child("Ground").Fill();
        scene.TopShade();
        var sheet = lower.Frame().BlockTouches().FullHeight(712);
        // The bottom inset of 160 + 24 = 184 keeps the scrolling rows clear of the field with the
        // artifact sets, which takes up that space.
        var rows = sheet.Viewport().FullHeight(660, top: 24, bottom: SetsHeight + 24).Column(spacing: 12, ends: 8).Scrolls();
        var sets = sheet.SunkField().Bottom(660, SetsHeight, y: 24);
        return root.Add(new GuildBossListView
        {
            scenery = ground,
            titlePlace = scene.Child("TitlePlace").DockTop(0),
            subTitle = scene.Text("", TextStyles.Bright(24)).AutoSize(16).Top(600, 34, y: 166),
            timeRemaining = scene.Child("Time").Top(300, 44, y: 204),
            closeButton = scene.BackButton(),
            topPanel = root.CurrencyPanel(right: []),
            page = sheet.Object,
            guideButton = scene.HelpButton(),
            rows = rows,
            setsTitle = sets.Text("", TextStyles.Quiet(22)).Top(620, 30, y: 12),
            sets = sets.Child("Sets").Center(1, 90, y: -14).ArtifactSets(),
            collectAllButton = scene.ActionButton("General.ClaimAll", Palette.Yellow, textSize: 32).AsDefault().TopRight(190, 80, x: -14, y: Top - 112),
            waiting = sheet.Spinner(90).Object,
        });
    }
}

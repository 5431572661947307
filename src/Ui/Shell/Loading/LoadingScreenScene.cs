/*
 * Builds the loading screen's object tree and hands its parts to LoadingOverlayVisuals, which
 * changes them at run time. The canvas and the splash picture come first, since later steps look
 * up components on the root and hang the tip, bar and texts on the footer. TopInfo adds the strip
 * with the version and the support button.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Shell.Loading;

public static class LoadingScreenScene
{
    const int AboveAll = 20_000;                                  // only critical errors are shown above the loading screen

    [TemplateBuilder("LoadingScreen")]
    public static LoadingOverlayVisuals Build(SceneObject root)
    {
        root.Fill().OnCanvas(SortingLayer.UITopFeedback, AboveAll);

        var footer = root.SplashPicture();
        var night = root.Paint(new PlainBackground(RgbColor.Ink)).FillWindow().Hidden();
        // The background was added after the footer. Taking over the footer's index moves it in
        // front of the footer in the order of children, so that it doesn't cover the tip and the
        // bar.
        night.Object.Index = footer.Index;
        footer.Get<SplashContentLayout>()!.DarkBackground = night.Object;
        var tip = footer.Text("", TextStyles.Bright(25)).Wrapped().Top(620, 66, y: 68);
        var bar = footer.ProgressBar(BarColor.Prize, part: 0).Bottom(600, 48, y: 101);
        // This becomes the marker. UpdateProgress sets its horizontal anchor to the progress, and
        // as a child of the bar it then moves along it: .5 puts it in the middle.
        var egg = bar.Icon("dragon-egg-featured", 83);
        var words = footer.Row(spacing: 11).Bottom(640, 40, y: 48);
        var percent = words.Text("0%", TextStyles.Bright(29));
        var description = words.Text("Loading.Loading", TextStyles.Bright(22) with { Color = Palette.Lilac });
        // Stays hidden until AcquireQuickBattleHold shows it, and is hidden again by
        // ReleaseQuickBattleHold.
        var count = root.Child("Sky").HeightShare(.66f, .74f).Plate("").Center(460, 60).Hidden();
        return root.Add(new LoadingOverlayVisuals
        {
            fadeOverlay = root.Add(new LoadingFadeOverlay { canvas = root.Get<Canvas>()!, group = root.Add(new Group()) }),
            splash = root.Get<SeasonalSplashView>()!,
            slider = bar,
            marker = egg.Object,
            sliderText = percent,
            tips = tip.Object.Add(new GameTipsVisuals { tipsText = tip }),
            loadingDescription = description,
            loadingTopInfo = root.TopInfo().Hidden(),
            darkBackground = night.Object,
            quickBattleProgressGroup = count.Object,
            quickBattleDamageText = count.Text("", TextStyles.Bright(32)).Fill(),
        });
    }

    /// <summary>
    /// Build hides the strip, and ShowSplashBackground shows it. Its active state matters beyond
    /// its looks: while it is visible, StartLoading doesn't lock input.
    /// </summary>
    internal static LoadingTopInfo TopInfo(this SceneObject root)
    {
        var info = root.Child("TopInfo").DockTop(80).FromEdgeToEdge();
        return info.Add(new LoadingTopInfo
        {
            versionText = info.Text("", TextStyles.Bright(21) with { Color = Palette.Lilac }).Aligned(Align.Start).TopLeft(250, 56, x: 24, y: 23),
            supportButton = info.ActionButton("General.Support", Palette.Slate, textSize: 23, "support").TopRight(130, 56, x: -20, y: 23),
        });
    }
}

/*
 * Builds the object tree of a pass's page and hands the parts that change later to a
 * BattlePassScreenView. The tree has a lower part with the reward tracks and the missions, and an
 * upper part with title, timer, progress bar and buttons. Nothing here depends on a particular
 * pass: the title, subtitle and characters stay empty until the view is enabled with one. Sizes
 * given here are partly provisional, because the view's LayOut places the movable parts again for
 * narrow and wide windows.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Currencies;
using Game.Kit;
using Game.Widgets.Badges;
using Game.Widgets.Timers;
using static Game.Passes.BattlePassTierRewardType;

namespace Game.Passes;

public static class BattlePassScene
{
    /// <summary>
    /// Links the builder below to BattlePassUIController, which opens the scene by this name, so
    /// both must use the same constant.
    /// </summary>
    public const string Name = "BattlePassScene";

    /// The heights of the upper part of a pass's page on high screens, and of the page's bars.
    internal const float HeaderHeight = 428, BarHeight = 100, FooterHeight = 172, ButtonsHeight = 134;

    [SceneBuilder(Name)]
    public static BattlePassScreenView Build(SceneObject root)
    {
        var scenery = root.Child("Scenery").Fill();
        root.LeftShade();
        root.TopShade();

        var lower = root.Child("Lower");
        // Starts 50 units below the top of the lower part, which is half the height of the
        // progress bar that LayOut puts across that edge in narrow windows.
        var background = lower.Paint(new DarkBackdropPicture()).BlockTouches().FullHeight(0, top: BarHeight / 2).FromEdgeToEdge();
        var wall = lower.Paint(new DarkBackdropPicture()).BlockTouches().Fill().Hidden();
        var ladder = lower.Child("Ladder");
        Column(FreeTier, "General.Free", 0x9384C4, width: 280, x: -198, icon: null);
        Column(PremiumTier, "Pass.Premium", 0xFFB93E, width: 184, icon: "crown");
        Column(EliteTier, "Pass.Elite", 0xA868EE, width: 184, icon: "elite");
        // Starts 66 + 4 = 70 units down, so that the rows begin just below the heads of the three
        // columns.
        var rewards = BattlePassRewardsView.Build(ladder.Child("Rewards").FullHeight(688, top: PassTrackBackgroundPicture.HeadHeight + 4),
            bottomPadding: FooterHeight);
        var shade = root.Fade().DockBottom(FooterHeight * 1.5f);

        var scene = root.Child("Scene").Fill();
        var hosts = scene.Child("Hosts");
        var title = scene.Child("TitlePlace").TopLeft(305, 180, x: 34, y: 84);
        var subtitle = scene.Text("", TextStyles.Bright(25)).Aligned(Align.Start).AutoSize(17).TopLeft(300, 34, x: 32, y: 268);
        var timer = scene.Countdown().TopLeft(x: 28, y: 310);
        var info = scene.HelpButton();
        info.Object.Name = "Info";
        var points = PassPointsSliderView.Build(scene, 688);
        // Only 172 - 134 = 38 units of padding are needed, because in narrow windows LayOut
        // already ends this section 134 units above the bottom. The rewards list runs to the
        // bottom and gets the full 172.
        var missions = BattlePassMissionsSectionView.Build(lower.Child("Missions").Hidden(), points, bottomPadding: FooterHeight - ButtonsHeight);
        var buttons = scene.Child("Buttons").Bottom(688, 100, y: 22);
        // The tab button takes 200 of the 688 units and the wide buttons 474, which leaves a gap
        // of 14.
        var tab = buttons.ActionButton("Pass.Tasks", Palette.Blue, textSize: 33).Left(200, 100);
        tab.Label.AutoSize(18);
        tab.Object.Name = "Tab";
        return root.Add(new BattlePassScreenView
        {
            closeButton = root.BackButton(),
            topPanel = root.CurrencyPanel(right: [TopPanelCurrency.Diamond]),
            scenery = scenery,
            hostsPlace = hosts,
            titlePlace = title,
            subtitleText = subtitle,
            cycleTimer = timer,
            infoButton = info,
            scene = scene,
            lower = lower,
            background = background.Object,
            wall = wall.Object,
            shade = shade.Object,
            pointsSliderView = points,
            ladder = ladder,
            rewardsTabView = rewards,
            missionsTabView = missions,
            tabButton = tab,
            tabBadges = tab.Badges(),
            premiumPassButton = CreateWideButton("BuyPass", "Pass.Activate.GeneralText", Palette.Yellow, icon: "crown"),
            collectAllButton = CreateWideButton("CollectAll", "General.ClaimAll", Palette.Green),
        });

        // Paints one track with its head. Without an explicit x, the column is centred on the
        // position that the rows use for the same track, so the rewards line up with it.
        void Column(BattlePassTierRewardType track, string name, RgbColor rgbColor, float width, string? icon, float? x = null)
        {
            var column = ladder.Paint(new PassTrackBackgroundPicture(rgbColor)).FullHeight(width, bottom: -40)
                .Move(x: x ?? BattlePassRewardsTierView.TrackCenters[track]);
            var header = column.Child("Head").DockTop(PassTrackBackgroundPicture.HeadHeight);
            var words = header.Child("Words").Add(new Engine.Layout.Row { Spacing = 6, FitsContent = true }).Center(0, 1).Shrinks(margin: 16);
            words.Text(name, TextStyles.Title(30));
            if (icon != null) words.Icon(icon, 46);
        }

        // Both wide buttons occupy the same place at the right. That works because the view's
        // Refresh shows at most one of them.
        ActionButton CreateWideButton(string name, string text, RgbColor rgbColor, string? icon = null)
        {
            var button = buttons.ActionButton(text, rgbColor, textSize: 38, icon).Right(474, 100);
            button.Object.Name = name;
            return button;
        }
    }
}

/*
 * Builds the object tree of the stage dialog and hands its parts to a BattleStageInfoDialogView.
 * Build first creates the elements that hold others, such as the subtitle row, the enemy area and
 * the rewards field, then fills them while it sets the view's members. The helpers below it create
 * single buttons and the blitz counter, and leave their placement to Build. The stage's texts
 * start out empty, as nothing here depends on a particular stage.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Bars;
using Game.Campaign;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Tutorials;
using Game.Tutorials.Tags;
using Game.Widgets.Timers;
using Infrastructure.Localization;

namespace Game.Stages;

public static class BattleStageInfoScene
{
    /// <summary>
    /// Shared with BattleStageInfoUIController, which passes it to its base class, so the builder
    /// and the controller must keep using the same constant.
    /// </summary>
    public const string Name = "BattleStageInfoScene";
    /// <summary>
    /// Inner leaves a margin of (667 - 611) / 2 = 28 on both sides of centred content. RibbonRise
    /// is how far the title extends beyond the dialog's top edge.
    /// </summary>
    const float Width = 667, Height = 1013, Inner = 611, RibbonRise = 48;

    [SceneBuilder(Name)]
    public static BattleStageInfoDialogView Build(SceneObject root)
    {
        root.BlurBehind();
        // The place is 1013 + 2 * 48 = 1109 high, so that the title, which lies partly outside the
        // dialog, is included in the space reserved for it.
        var container = root.Child("Room").FullHeight(720, top: ScreenBarElements.CurrencyPanelHeight).Child("Place")
            .Center(720, Height + 2 * RibbonRise).Shrinks();
        var dialog = container.Frame().BlockTouches().Center(Width, Height, y: -RibbonRise / 2).Pops();
        var subtitle = dialog.Row(spacing: 12).Top(500, 34, y: 62);
        var enemies = CharacterPreviewsContainerView.Build(dialog).Top(616, 350, y: 107);
        // Starts at 431, while the enemies end at 107 + 350 = 457. The plate therefore overlaps
        // them by 26 and must be created after them to be drawn in front.
        var stars = dialog.Paint(new CaptionBackground()).Top(199, 64, y: 431);
        var bestTime = dialog.Child("BestTime").TopLeft(290, 44, x: 39, y: 508);
        // The icon and the text share the width of 290: the text starts at 46 and is 244 wide.
        bestTime.Icon("clock", 39).Left();
        var rewards = dialog.SunkField().Top(Inner, 224, y: 563);
        // Takes up 60 to 177 from the bottom, between the disclaimer, which ends at 56, and the
        // party limitation, which starts at 182. A change of height or position has to respect
        // both. The place for the blocked view starts at the same 60.
        var buttons = dialog.Row(spacing: 14).Bottom(600, 117, y: 60);
        var guide = buttons.IconButton("info", Palette.Blue, iconSize: 63).Center(100, 117);
        var start = buttons.ActionButton("General.Battle", Palette.Yellow, textSize: 49).AsDefault().Center(0, 117).Grows();
        guide.Object.Name = "Guide";

        // The members are set in written order, which is also the order in which children are
        // created. Hence placeText comes before subtitleTag in their row, and moving lines here
        // can change the layout or what is drawn in front.
        return root.Add(new BattleStageInfoDialogView
        {
            currencyPanel = root.CurrencyPanel([]),
            titlePlace = dialog.Child("Title").Top(567, 115, y: -RibbonRise),
            closeButton = dialog.CloseButton(),
            placeText = subtitle.Text("", TextStyles.Quiet(24)),
            subtitleTag = subtitle.Tag("", Palette.Green),
            enemiesContainerView = enemies,
            descriptionText = enemies.Text("", TextStyles.Bright(22)).Wrapped().AutoSize(16).Aligned(Align.Middle, Align.Start).Top(476, 60, y: 10),
            timerText = dialog.DigitalCountdown().TopLeft(x: 40, y: 468),
            starsPlate = stars.Object,
            starsController = stars.StageStars(59).Fill(),
            infoButton = Sign(dialog, "Info", "info").TopRight(52, 52, x: -40, y: 121),
            leaderboardButton = Sign(dialog, "Leaderboard", "trophy").TopLeft(52, 52, x: 40, y: 121),
            prevButton = BlueButton(dialog, "Previous", "arrow").TopLeft(56, 75, x: -13, y: 244),
            nextButton = BlueButton(dialog, "Next", "arrow").TopRight(56, 75, x: -43, y: 244).Mirrored(),
            bestTime = bestTime,
            bestTimeText = bestTime.Text("", TextStyles.Strong(24)).Aligned(Align.Start).AutoSize(16).Left(244, 39, x: 46),
            blitzVictoryCounter = BlitzGoal(dialog).TopRight(290, 44, x: -37, y: 508),
            wavesCounter = WavesCounterView.Build(dialog).Top(y: 441),
            rewardProbabilitiesButton = Chances(rewards).TopLeft(300, 54, x: 14, y: 10),
            rewardsTitle = rewards.Text("", TextStyles.Strong(27)).Aligned(Align.Start).AutoSize(18).TopLeft(460, 40, x: 20, y: 16),
            rewardsPanel = rewards.RewardsPanel(cellSize: 86, isSideways: true, spacing: 9).Bottom(Inner - 12, 160, y: 8),
            partyLimitationInfoView = PartyLimitationInfoView.Build(dialog, TextStyles.Strong(23)).Bottom(Inner, 40, y: 182),
            stageDisclaimerText = dialog.Text("", TextStyles.Quiet(20)).AutoSize(14).Bottom(Inner - 40, 28, y: 28),
            guideButton = guide,
            startButton = start.Tagged("enter-stage"),
            blockedPlace = dialog.Child("Blocked").Bottom(600, 160, y: 60),
            tutorialHand = start.PointingHand().Hidden().Object,
        });
    }

    static ActionButton BlueButton(ISceneElement parent, string name, string icon, float iconSize = 35)
    {
        var button = parent.IconButton(icon, Palette.Blue, iconSize);
        button.Object.Name = name;
        return button;
    }

    /// Creates the button that shows the probabilities of a stage's rewards. It is placed beside the title.
    static ActionButton Chances(ISceneElement parent)
    {
        var button = parent.ActionButton("", Palette.Blue, textSize: 24, icon: "info");
        button.Object.Name = "Probabilities";
        return button;
    }

    /// <summary>
    /// Unlike BlueButton, makes the bare icon clickable, without a coloured button behind it.
    /// </summary>
    static Button Sign(ISceneElement parent, string name, string icon)
    {
        var button = parent.Icon(icon, 52).Clickable();
        button.Object.Name = name;
        return button;
    }

    static BlitzVictoryCounterView BlitzGoal(ISceneElement dialog)
    {
        // The touch area belongs to the parent of the row, so that a click anywhere on the icon or
        // words counts.
        var area = dialog.Child("Blitz").Add(new TouchArea());
        var row = area.Child("Words").Add(new Row { Spacing = 7, Align = Align.End }).Fill();
        var image = row.Icon("haste", 39);
        // Added to the outer object because the counter's Init deactivates its own object when
        // there is no goal, which then hides the icon, words and touch area together. The tick is
        // a child of the icon, so that it keeps its place on it when the row's text changes in
        // length.
        return area.Object.Add(new BlitzVictoryCounterView
        {
            mainButton = area.Touchable().WithClickSound(),
            image = image,
            completedOverlay = image.Icon("tick", 28).Move(x: 10, y: -10).Object,
            counterText = row.Text("", TextStyles.Strong(24)),
            wording = turns => "Campaign.Blitz.Goal".Translate(("turns", turns)),
        });
    }
}

/*
 * Builds the objects of the battle result page and returns the `CompletionScreenView` that fills
 * them. The page is split into parts that are raised by different amounts: `upper` carries the
 * title, `middle` the party and the texts, `lower` the rewards. Heights and centred ranges are
 * passed as functions, because they depend on the active scenery, the defeat cards and the party's
 * upgrade buttons, which can change with each loaded result.
 */
using Engine;
using Engine.Building;
using Engine.Layout;
using Engine.Typography;
using Game.Completion.Actions;
using Game.Completion.Pieces;
using Game.Kit;
using Game.Stages.AfterBattle;
using Game.Tutorials.Tags;

namespace Game.Completion.Results;

static class BattleResultScene
{
    const float MiddleRise = 116, RewardsTop = 964, RewardsRise = 174, HeightOfDefeat = 1484;

    public static CompletionScreenView Build(SceneObject root)
    {
        var page = root.Poster();
        var (victory, defeat) = BattleOutcomeView.Sceneries(page, defeatAt: 590, MiddleRise);
        var (middle, party) = (page.Part(MiddleRise), page.Part(MiddleRise).StageVictoryParty());
        var upper = page.Part(up: -8, scale: .85f);        // this part is above the heads of the party
        var title = upper.TitleArea();
        var lower = page.Part(() => new(0, RewardsUp()));
        var rewards = lower.RewardArea(rows: 2, page).Top(y: RewardsTop);
        // A defeat takes a fixed height. Otherwise the height follows from the rewards, counted
        // from their raised top: 964 - 174 = 790, or 964 - 116 = 848 when the party offers
        // upgrades.
        page.CompactHeight = () => defeat.ActiveSelf ? HeightOfDefeat
            : ScaledPageLayout.HeightWith(rewards, RewardsTop - RewardsUp(), below: BottomActionElements.Height + 10);
        page.Wide = new(title.WideBand(upper), party.InWide(party.Object.Parent!));
        var corner = root.Child("Corner").Add(new Row { Spacing = 10, Align = Align.Start }).TopLeft(160, 66, x: 14, y: 12).AtWindowEdge();
        var actions = page.BottomActions(closeButton: corner.CloseButton().Center());
        // The home button gets index 0 below, and `AddSideButton` in the view derives the index of
        // further buttons from it.
        var home = actions.MainRow.IconButton("home", Palette.Slate, iconSize: 75)
            .Center(BottomActionElements.RowHeight, BottomActionElements.RowHeight).Tagged("go-home");
        (home.Object.Name, home.Object.Index) = ("HomeButton", 0);

        var cards = middle.DefeatCards().Top(y: 826).Hidden();
        // The range to centre. A defeat starts at 715, where the consolation rewards stand, and
        // ends at 1366 with the cards or at 839 without them. A victory spans 884 to 1224.
        page.CenterInColumn(middle, BottomActionElements.Height, () => defeat.ActiveSelf ? (715, cards.Object.ActiveSelf ? 1366 : 839) : (884, 1224));
        // The range starts 40 above the rewards and ends at their current lower edge, so it grows
        // with the reward area.
        page.CenterInColumn(lower, BottomActionElements.Height, () => (RewardsTop - 40, RewardsTop + rewards.Object.Size.Y));

        return root.Add(new CompletionScreenView
        {
            Page = page.Object,
            Corner = corner.Object,
            victoryScenery = victory,
            defeatScenery = defeat,
            titleAreaView = title,
            heroContainer = party,
            rewardAreaView = rewards,
            consolationAreaView = middle.RewardStrip().Top(y: 715),
            defeatCards = cards,
            mainContentLabel = middle.Text("", TextStyles.Bright(25)).Rich().Wrapped().AutoSize(18).Top(690, 64, y: 734),
            centeredContentTopLabel = middle.Text("", TextStyles.Title(60)).Rich().AutoSize(30).Top(660, 90, y: 1000),
            centeredContentBottomLabel = middle.Text("", TextStyles.Bright(30)).Rich().Wrapped().AutoSize(20).Top(640, 120, y: 1104),
            bottomActionsView = actions,
            homeButton = home,
            battleStatsButton = actions.ToolRow.ActionButton("BattleStats.Title", Palette.Slate, textSize: 24)
                .Center(BottomActionElements.ToolWidth, BottomActionElements.ToolHeight),
        });

        float RewardsUp() => party.OffersUpgrades ? MiddleRise : RewardsRise;      // leaves room for the upgrade buttons below the heroes
    }
}

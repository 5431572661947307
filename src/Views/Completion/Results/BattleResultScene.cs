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
    public static CompletionScreenView Build(SceneObject root)
    {
        var page = root.Poster();
        var (victory, defeat) = OutcomeView.Sceneries(page, defeatAt: 590);
        var title = page.TitleArea();
        var party = page.StageVictoryParty();
        var corner = root.Child("Corner").Add(new Row { Spacing = 10, Align = Align.Start }).TopLeft(160, 66, x: 14, y: 12);
        var actions = page.BottomActions(closeButton: corner.CloseButton().Center());
        var home = actions.MainRow.IconButton("home", Palette.Slate, iconSize: 75).Center(BottomActionWords.RowHeight, BottomActionWords.RowHeight).Tagged("go-home");
        (home.Object.Name, home.Object.Index) = ("HomeButton", 0);

        return root.Add(new CompletionScreenView
        {
            Page = page.Object,
            Corner = corner.Object,
            victoryScenery = victory,
            defeatScenery = defeat,
            titleAreaView = title,
            heroContainer = party,
            rewardAreaView = page.RewardArea(rows: 2).Top(y: 964),
            consolationAreaView = page.RewardStrip().Top(y: 715),
            defeatCards = page.DefeatCards().Top(y: 826).Hidden(),
            mainContentLabel = page.Text("", Letters.Bright(25)).Rich().Wrapped().AutoSize(18).Top(690, 64, y: 734),
            centeredContentTopLabel = page.Text("", Letters.Title(60)).Rich().AutoSize(30).Top(660, 90, y: 1000),
            centeredContentBottomLabel = page.Text("", Letters.Bright(30)).Rich().Wrapped().AutoSize(20).Top(640, 200, y: 1100),
            bottomActionsView = actions,
            homeButton = home,
            battleStatsButton = actions.ToolRow.ActionButton("BattleStats.Title", Palette.Slate, textSize: 24).Center(BottomActionWords.ToolWidth, BottomActionWords.ToolHeight),
        });
    }
}

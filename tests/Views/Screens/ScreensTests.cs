using Game.Campaign;
using Game.Heroes;
using Game.Screens;
using Game.Screens.Dialogs;
using Xunit;

namespace Tests.Screens;

public class ScreensTests
{
    readonly PlayedGame game = new();

    public ScreensTests() => _ = game.Kingdom;

    [Fact]
    public void From_the_kingdom_over_the_map_to_the_party_and_back()
    {
        game.SavePicture("Kingdom");
        game.Click(360, 1370);
        Assert.NotNull(game.Shown<CampaignSceneView>());
        game.SavePicture("Campaign");
        game.Click(173, 587);             // a stage that is still locked
        Assert.Null(game.Shown<BattleStageInfoDialogView>());
        game.Click(527, 713);
        Assert.NotNull(game.Shown<BattleStageInfoDialogView>());
        game.Host.Run(seconds: .3);
        game.Click(25, 575);              // back to the stage before
        Assert.Equal("Stage 3", game.Shown<BattleStageInfoDialogView>()!.stageLabel.Text);
        game.SavePicture("StageInfo");
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void A_tower_without_a_page_says_that_it_is_to_come()
    {
        game.Tap("Guild").See("Coming soon*").SavePicture("ComingSoon");
        Assert.Equal(MainTabBarButtonType.Home, game.Shown<MainTabBar>()!.ActiveTab);
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void The_hero_card_turns_to_the_next_hero()
    {
        game.Click(216, 1530);
        var card = game.Shown<HeroCardView>();
        Assert.NotNull(card);
        game.SavePicture("HeroCard");
        var before = card.figurePlace.Children[0].Name;
        game.Click(675, 510);
        Assert.NotEqual(before, card.figurePlace.Children[0].Name);
        game.Click(270, 830);
        game.SavePicture("HeroGear");
        game.Click(50, 50);
        Assert.Null(game.Shown<HeroCardView>());
        Assert.Empty(game.Host.Errors);
    }
}

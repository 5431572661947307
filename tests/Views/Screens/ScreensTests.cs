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
    public void A_tower_without_a_page_says_that_it_is_to_come()
    {
        game.Tap("Guild").See("Coming soon*").SavePicture("ComingSoon");
        Assert.Equal(MainTabBarButtonType.Home, game.Shown<MainTabBar>()!.ActiveTab);
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void The_hero_card_turns_to_the_next_hero()
    {
        game.Show(Game.Samples.Heroes);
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

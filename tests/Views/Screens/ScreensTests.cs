/*
 * Taps the guild tower, which has no page, and checks that "Coming soon" appears while Home stays
 * the active tab and no error is logged.
 */
using Game.Screens;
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
}

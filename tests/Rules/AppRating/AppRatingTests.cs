/*
 * Checks that the rating popup is offered once to a player whose level is set by hand around the
 * configured threshold.
 */
using Game.AppRating;
using Game.StaticData;
using Infrastructure.Signals;
using Tests.Players;
using Xunit;

namespace Tests.AppRating;

public class AppRatingTests
{
    [Fact]
    public void Everybody_is_asked_once_as_soon_as_the_level_is_reached()
    {
        using var home = GrownPlayer.AtHome(7);
        home.Player.data.didShowAskForRatingPopup = false;
        var rating = home.Create<AskForAppRatingPopupCoordinator>(new ProjectSignalBus());
        var level = home.Get<GameConfiguration>().playerLevelToAskForRating;
        List<bool> answers = [];
        // One below, exactly at and one above the threshold. The second answer shows that reaching
        // the level is enough, the third that the same coordinator doesn't ask again.
        foreach (var reached in new[] { level - 1, level, level + 1 })
        {
            home.Player.data.level = reached;
            answers.Add(rating.TryShow());
        }
        Assert.Equal([false, true, false], answers);
    }
}

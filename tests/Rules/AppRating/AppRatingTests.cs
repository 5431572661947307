using Game.AppRating;
using Game.Battles;
using Infrastructure.Signals;
using Tests.Players;
using Xunit;

namespace Tests.AppRating;

public class AppRatingTests
{
    [Fact]
    public void Nobody_is_asked_after_a_defeat_and_everybody_once()
    {
        using var home = GrownPlayer.AtHome(7);
        home.Player.data.didShowAskForRatingPopup = false;
        IProjectContextSignalBus signals = new ProjectSignalBus();
        using var rating = home.Create<AskForAppRatingPopupCoordinator>(signals);
        rating.Initialize();
        List<bool> answers = [];
        foreach (var result in (BattleInfoResult[])[BattleInfoResult.Defeat, BattleInfoResult.Retreat, BattleInfoResult.Victory, BattleInfoResult.Victory])
        {
            signals.TryFire(new BattleCompletedSignal(result, null!));
            answers.Add(rating.TryShow());
        }
        Assert.Equal([false, false, true, false], answers);
    }
}

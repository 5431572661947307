/*
 * Shows a campaign battle with prepared progress and checks that the blitz counter appears where
 * blitz is unlocked and its stars are still missing, and that it then follows the turns taken.
 */
using Game.Campaign;
using Game.Stages;
using Game.StaticData;
using Xunit;

namespace Tests.Battles;

public class BlitzCounterTests
{
    [Theory]
    [InlineData(true, StageStars.ThreeStars, true)]
    [InlineData(true, StageStars.BlitzStars, false)]
    [InlineData(false, StageStars.ThreeStars, false)]
    public void It_counts_down_where_a_blitz_is_still_to_be_won(bool isUnlocked, StageStars stars, bool isShown)
    {
        using var shown = new ShownBattle(new StartedGame(), game =>
        {
            var (info, saga) = (game.Order("1-4"), game.Player.data.GetSagaProgressData(SagaDifficulty.Normal));
            // Progress is set before the order is returned, since the battle is shown from that
            // order.
            if (isUnlocked) saga.GetStageProgress(DataLoader.gamesStaticData.Milestones.BlitzCompletionUnlockStage).MarkAsCompleted(StageStars.OneStar);
            saga.GetStageProgress(info.StageData!.StageID).MarkAsCompleted(stars);
            return info;
        });
        var (game, state) = (shown.Game, shown.Battle.BattleState);
        var counter = game.Shown<BlitzVictoryCounterView>();
        Assert.Equal(isShown, counter is not null);
        if (counter is null) return;

        var goal = ((CampaignStageData)shown.Info.StageData!).BlitzDefinitions[SagaDifficulty.Normal].MaxTurns;
        game.SavePicture("Hud-blitz");
        // Turns are only added here, so the rows must rise; with a goal of 5 the texts are 5, 1
        // and then nothing.
        foreach (var (taken, text) in new[] { (0, $"{goal}"), (goal - 1, "1"), (goal, "") })
        {
            while (state.TurnsTaken < taken) state.IncrementTurnsTaken();
            game.Host.Run(seconds: .05);
            Assert.Equal(text, counter.counterText.Text);
        }
    }
}

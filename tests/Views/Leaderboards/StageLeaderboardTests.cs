/*
 * Opens the leaderboard of one campaign stage, as a sample scene and as a journey from a rival's
 * hero to the rival's profile. Both go online first and then call ShowBoard, which asks the
 * dialog's controller for a fixed stage at normal difficulty. A visible HeroCell is the sign that
 * the rows have arrived.
 */
using Game.Campaign;
using Game.Heroes.Card;
using Game.Leaderboards;
using Tests.Profiles;
using Tests.Screens;
using Xunit;

namespace Tests.Leaderboards;

public sealed class StageLeaderboardSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples => [new(StageLeaderboardDialogScene.Name) { Opening = game => game.ShowBoard(), Then = game => game.See("HeroCell") }];

    protected internal override void Prepare(PlayedGame game) => game.GoOnline();
}

public sealed class StageLeaderboardTests
{
    readonly PlayedGame game = new();

    [Fact]
    public void Whoever_stands_on_a_board_shows_their_heroes_and_themselves()
    {
        game.GoOnline();
        game.ShowBoard();
        game.See("HeroCell");
        // Counted before a rival's hero is opened and compared after all screens are closed:
        // looking at others must leave no artifacts behind in the player's own data.
        var before = game.Player.data.EnemyArtifacts.Count;
        game.Tap("HeroCell#2").Until(() => game.Shown<HeroCardView>() != null, "see the hero's card").Settled();
        game.Stack.CloseScreen(game.Stack.TopScreen!);
        game.Settled().Tap("Avatar").See("A simulated player").Settled();
        game.Stack.CloseAllScreens();
        Assert.Equal(before, game.Player.data.EnemyArtifacts.Count);
    }
}

static class Boards
{
    public static void ShowBoard(this PlayedGame game) => game.Open(() => game.Host.Services.Get<IStageLeaderboardDialogUIController>()
        .Show(default, state: new StageLeaderboardView.State(new("DungeonStage-Wisdom-12", SagaDifficulty.Normal))));
}

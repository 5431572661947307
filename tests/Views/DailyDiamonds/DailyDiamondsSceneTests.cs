/*
 * Supplies two samples of the daily diamonds scene: as it opens, and after the pack has been
 * bought through the screen itself. Prepare adds 2000 diamonds, which covers the price of 400 that
 * Buy taps.
 */
using Game.DailyDiamonds;
using Game.Players;
using Infrastructure.Clocks;
using Tests.Screens;

namespace Tests.DailyDiamonds;

public sealed class DailyDiamondsSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(DailyDiamondsScene.Name) { Then = game => game.Until(() => game.Shown<DailyDiamondsScreenView>()?.character.Avatar is not null, "Greta").Settled() },
        new(DailyDiamondsScene.Name) { Name = "DailyDiamonds-Pack", Then = Buy },
    ];

    protected internal override void Prepare(PlayedGame game) => game.Player.AddDiamonds(2000);

    /// Only if the player doesn't have it yet.
    static void Buy(PlayedGame game)
    {
        if (game.Player.GetDiamondsRewardPack() is not null) return;
        game.Tap("400").Settled().Tap("Buy now").Settled().Tap("Collect").Settled();
        // Moves the last collection three hours behind the game's clock, and the screen then
        // settles again.
        game.Player.data.DailyDiamondsData.lastCollectTime = GameClock.Current.Now.AddHours(-3).toTimestamp();
        game.Settled();
    }
}

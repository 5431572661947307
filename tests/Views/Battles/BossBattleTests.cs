/*
 * Plays stage 12 of each campaign episode on auto battle with five heroes whose level grows with
 * the episode, from start to end. Passes if a boss is among the enemies lost and the host has
 * logged no errors.
 */
using Game.Battles.States;
using Game.Characters;
using Xunit;

namespace Tests.Battles;

public class BossBattleTests
{
    public static TheoryData<int> Episodes => [.. RealContent.Tables.Campaign.Indices.Select(episode => episode.episodeNumber)];

    /// Tests of the rules don't load figures, effects and sceneries.
    [Theory]
    [MemberData(nameof(Episodes))]
    public void The_boss_of_a_land_is_shown_with_all_that_it_does(int episode)
    {
        using var game = new StartedGame();
        var order = game.Order($"{episode}-12", ["aldric", "brom", "vesper", "ravka", "lioba"], auto: true, level: 60 + 10 * episode);
        var battle = new ShownBattle(game, _ => order);
        var state = battle.Services.Get<IBattleState>();

        // Both waits are needed: turns already taken in an earlier wave would meet the second one
        // at once, so the first waits for the last wave to begin untouched.
        game.RunUntil(() => state.Wave == state.TotalWaves - 1 && state.TurnsTakenInWave == 0);
        game.RunUntil(() => state.TurnsTakenInWave > 0);
        game.Game.SavePicture($"Boss-{episode}", pixelsPerUnit: .6f);
        battle.RunToEnd();

        Assert.Contains(order.enemyPlayerLosses, enemy => enemy.BaseData.type == CharacterTypes.CharacterTypeBoss);
        Assert.Empty(game.Game.Host.Errors);
    }
}

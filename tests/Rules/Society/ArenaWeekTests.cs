/*
 * Plays an arena week with the game's own rules on a device that talks to the server in Sky.
 * Battles are not fought: the local function Win marks the records of offered cards as won, and
 * ReportUnreportedBattles sends them. The test then repeats a report, moves the shared clock past
 * the end of the cycle and back again, and compares device and server after each step.
 */
using Game.Arena;
using Game.Characters;
using Infrastructure.Clocks;
using Infrastructure.Wiring;
using Tests.Cloud;
using Xunit;

namespace Tests.Society;

/// Tests for the rules of the arenas together with the server.
public sealed class ArenaWeekTests
{
    [Theory, InlineData(false), InlineData(true)]
    public void A_week_against_the_worlds_players_is_counted_once_and_ends_with_a_chest(bool isRaids)
    {
        using var sky = new Sky();
        var device = sky.Playing(isWhole: true);
        ArenaRules arena = null!;
        device.Do(() => arena = isRaids ? device.Get<TowersArenaRules>() : device.Get<MainArenaRules>());
        device.Do(device.Get<Container>().Create<ArenaCycleMonitor>().Initialize);
        device.Run(() => arena.Stats.UpdateStatsFromBackend());
        var cards = device.Run(() => arena.Manager.GetPotentialBattles(default)).Value;
        Assert.Equal(10, cards.Select(card => card.playerFirebaseId).Distinct().Count());
        // Raids offer ten cards that are not bots, the other arena four, so the cards won below
        // include both kinds there.
        Assert.Equal(isRaids ? 10 : 4, cards.Count(card => !card.IsBot));

        var cycle = arena.Manager.CurrentCycleProgress!;
        // The first card and the last five make the six battles counted below.
        foreach (var card in cards.TakeLast(5).Prepend(cards[0])) Win(cycle.Battle(card.id)!);
        var score = cards.TakeLast(5).Prepend(cards[0]).Sum(card => card.attackStats.winScoreDelta);
        Assert.Equal(6, device.Run(() => arena.Manager.ReportUnreportedBattles(default)).Value.Count);
        Assert.Equal((6, score), (cycle.victories, cycle.trophies));
        Assert.Equal(score, device.Run(() => arena.Manager.GetPlayerScore(default)).Value);
        Assert.Equal(6, device.Run(() => arena.Manager.GetBattleLogs(default)).Value.Logs.Count);

        // Raising the flag again sends a battle that the server has already counted, and the score
        // must stay the same.
        cycle.Battle(cards[0].id)!.requiresReporting = true;     // the answer was lost
        device.Run(() => arena.Manager.ReportUnreportedBattles(default));
        Assert.Equal(score, device.Run(() => arena.Manager.GetPlayerScore(default)).Value);

        // Eight days lead past the end of the weekly cycle, wherever in it the test began.
        sky.Clock.Now += TimeSpan.FromDays(8);
        device.Run(() => arena.Stats.UpdateStatsFromBackend());
        device.Pass(60);
        Assert.Equal(arena.Tiers.GetCurrentTierForScore(score)!.Type, arena.Finalizer.RewardsToCollect?.tierType);
        // The new cycle starts at the lowest score of the tier reached, not at the old score.
        Assert.Equal(arena.Tiers.GetCurrentTierForScore(score)!.MinScore, arena.Stats.Score);
        Assert.Equal((false, (int)arena.Stats.CycleStartingTier!), (((ITowersArenaCycleFinalizer)arena.Finalizer).HasCycleToFinalize, arena.Manager.SessionInitModel!.CycleStartTierId));

        sky.Clock.Now -= TimeSpan.FromDays(8);                    // it was ahead before
        device.Run(() => arena.Stats.UpdateStatsFromBackend());
        Assert.True(arena.Stats.IsCycleInProgress);

        void Win(IArenaOpponentRecord battle)
        {
            // Raids demand the class shown on the card. Elsewhere the class of the player's first
            // character will do.
            var fighter = device.Player!.AllCharacters[0];
            var classId = isRaids ? battle.partyClass : (int)fighter.ClassId;
            (battle.requiresReporting, battle.battleResult, battle.endTime, battle.attackingPartyPower) = (true, BattleResult.Win, sky.Clock.Now.toTimestamp(), 100);
            // First throws if the content has no supported hero of this class, so a gap in the
            // tables fails the test here.
            var hero = RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas
                .First(known => known is { IsSupported: true, type: CharacterTypes.CharacterTypeHero } && (int)known.classId == classId);
            battle.SetAttackers([device.Get<ICharacterFactory>().CreateWithBaseInitials(hero.id, player: null)], dragon: null);
        }
    }
}

/*
 * Follows what simulated players do to a stored defence as time passes. A test sets defenders
 * through ArenaGate, gives the player a first battle, moves the crowd's clock and then reads the
 * score or the log, by which time the attacks that fell due must be counted. Attacks holds the
 * battles fought and lets a test decide their outcome with IsHeld or block them with IsFree.
 */
using System.Text.Json.Nodes;
using Xunit;

namespace Tests.Society;

/// Tests for attacks on a player's defence while he is away.
public sealed class ArenaAttackTests
{
    static readonly TimeSpan day = TimeSpan.FromDays(1);

    [Theory, InlineData(false, 3, 6), InlineData(true, 2, 4)]
    public void Others_attack_the_defense_every_day_at_hours_in_which_they_play(bool isRaids, int fewest, int most)
    {
        using var gate = new ArenaGate(isRaids);
        gate.DefendAll();
        gate.Crowd.Pass(2 * day);
        Assert.Empty(gate.Logs);                                  // players who haven't fought aren't attacked

        gate.Crowd.Pass(TimeSpan.FromHours(36) + 3 * day);        // the first day of the next cycle in both arenas
        // This first battle makes the player a target. The start is read after it, so that all
        // attacks must fall between here and the present.
        gate.Report(gate.Offers()[0], isWon: true);
        var start = gate.Crowd.Now;
        gate.Crowd.Pass(2 * day);
        // The log also holds the player's own victory, which has isAttack set. It is filtered out
        // here and accounts for the one extra entry below.
        var attacks = gate.Logs.OfType<JsonNode>().Where(log => !(bool)log["potentialBattle"]!["isAttack"]!).Select(log => log["potentialBattle"]!).ToList();
        // Two days can touch three calendar days, hence three times the daily maximum: 18 in one
        // arena and 12 in the other.
        Assert.InRange(attacks.Count, fewest, 3 * most);
        Assert.Equal(attacks.Count, gate.Attacks.Fought.Count);
        Assert.All(attacks, attack =>
        {
            var (time, attacker) = ((long)attack["endTime"]!, (string)attack["attackerFirebaseId"]!);
            Assert.InRange(time, start, gate.Crowd.Now);
            // Times are in milliseconds. The attacker must have a play session within the hour
            // before the attack that lasts at least until it.
            Assert.Contains(gate.Crowd.World.Transact(() => gate.Crowd.World.SimulatedPlayers.PlaySessions(attacker, time - 3_600_000, time)), playSessionPeriod => playSessionPeriod.End >= time);
            Assert.NotEmpty(attack["party"]!["characters"]!.AsArray());
            Assert.Empty(attack["party"]!["artifacts"]!.AsArray());
        });

        // Reading the log again changes nothing.
        Assert.Equal(attacks.Count + 1, gate.Logs.Count);
        Assert.Equal(attacks.Count, gate.Attacks.Fought.Count);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_holds_wins_a_few_points_and_whoever_falls_loses_half_of_a_lost_attack(bool isRaids)
    {
        foreach (var isHeld in (bool[])[true, false])
        {
            using var gate = new ArenaGate(isRaids);
            gate.DefendAll();
            // Each win needs its own attempt number, since a repeated one is not counted again.
            // Ten wins of 30 make the 300 points used below.
            for (var win = 0; win < 10; win++) gate.Bot(30, attempt: win);
            gate.Attacks.IsHeld = isHeld;
            gate.Crowd.Pass(day);
            var attacks = gate.Logs.Select(log => log!["potentialBattle"]!).ToList();
            Assert.NotEmpty(attacks);
            // The result is told from the attacker's side, so a defence that holds shows as -1.
            Assert.All(attacks, attack => Assert.Equal(isHeld ? -1 : 1, (int)attack["battleResult"]!));
            Assert.Equal(300 + attacks.Sum(attack => (int)attack["defendStats"]![isHeld ? "winScoreDelta" : "loseScoreDelta"]!), gate.Score);
            // This is the average change for each attack, in whole numbers: a gain of 2 to 8, or a
            // loss of 4 to 13.
            Assert.InRange((gate.Score - 300) / attacks.Count, isHeld ? 2 : -13, isHeld ? 8 : -4);
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Each_attack_meets_the_defense_that_stood_there_then(bool isRaids)
    {
        using var gate = new ArenaGate(isRaids);
        gate.DefendAll(heroLevel: 3);
        gate.Bot(10);
        gate.Crowd.Pass(day);
        gate.DefendAll(heroLevel: 8);
        // Attacks of the first day must already have been fought when the new defence is in place;
        // otherwise they would meet heroes of level 8.
        var before = gate.Attacks.Fought.Count;
        Assert.InRange(before, 1, int.MaxValue);
        gate.Crowd.Pass(day);
        _ = gate.Score;
        // With 4 battles before the change and 7 in all, the expected levels are 3 3 3 3 8 8 8.
        Assert.Equal(gate.Attacks.Fought.Select((_, turn) => turn < before ? 3 : 8),
            gate.Attacks.Fought.Select(battle => (int)JsonNode.Parse(battle.Defenders)!["characters"]![0]!["extendedCharacter"]!["level"]!));
        if (isRaids) Assert.Equal((3, 3), (gate.Attacks.Fought[0].TowerLevel, gate.Attacks.Fought.Select(battle => battle.ClassId).Distinct().Count(kind => kind != null)));
    }

    [Fact]
    public void A_defense_of_an_older_world_still_stands()
    {
        using var gate = new ArenaGate(isRaids: false);
        // Written straight into the store, without player-setDefenseParty: the hero is a JSON
        // string within the array, and the artifacts are a string too.
        gate.Crowd.World.Transact(() => gate.Crowd.World.Store.Write($"arenas/ruzori/defense/{gate.Crowd[0]}/0",
            JsonNode.Parse("""{ "power": 1, "characters": ["{ \"baseId\": 18, \"level\": 4 }"], "artifacts": "[]", "towerLevel": null }""")!));
        gate.Bot(10);
        gate.Crowd.Pass(day);
        _ = gate.Score;
        Assert.Equal(4, (int)JsonNode.Parse(gate.Attacks.Fought[0].Defenders)!["characters"]![0]!["extendedCharacter"]!["level"]!);
    }

    [Fact]
    public void Nobody_attacks_beside_a_battle_or_after_the_cycle_and_what_was_missed_counts_before_it_ends()
    {
        using var gate = new ArenaGate(isRaids: false);
        gate.DefendAll();
        gate.Bot(35);
        gate.Attacks.IsHeld = true;
        gate.Attacks.IsFree = false;
        gate.Crowd.Pass(day);
        Assert.Equal((35, 0), (gate.Score, gate.Attacks.Fought.Count));
        // The new cycle already shows 0 points, but the letter waits, because the attacks of the
        // old cycle could not be fought yet.
        gate.Crowd.Pass(30 * day);
        Assert.Equal((0, 0), (gate.Score, gate.Letters.Count(inboxMessage => inboxMessage["sysType"] != null)));

        gate.Attacks.IsFree = true;
        // Reading the score is enough to make up for the missed attacks and to send the letter.
        _ = gate.Score;
        var fought = gate.Attacks.Fought.Count;
        Assert.InRange(fought, 15, 42);
        // Each held attack adds 2 to 8 points to the 35, so 20 attacks would put 75 to 195 into
        // the letter.
        Assert.InRange((int)Assert.Single(gate.Letters, inboxMessage => inboxMessage["sysType"] != null)["score"]!["score"]!, 35 + 2 * fought, 35 + 8 * fought);
        Assert.Null(gate.Crowd.Read("arenas/ruzori/moves"));      // the attackers begin the new cycle without the points of the last one
        gate.Crowd.Pass(day);
        _ = gate.Score;
        // The player has not fought in the new cycle, so another day brings no attack.
        Assert.Equal(fought, gate.Attacks.Fought.Count);
    }

    [Fact]
    public void A_defense_that_is_sent_during_a_battle_after_the_cycle_costs_no_letter()
    {
        using var gate = new ArenaGate(isRaids: false);
        gate.Bot(35);
        gate.Attacks.IsFree = false;
        gate.Crowd.Pass(7 * day);
        // No defence stood during the cycle, so its final score is known even while battles are
        // blocked, and the new defence must not delay or change the letter.
        gate.DefendAll();
        Assert.Equal(35, (int)Assert.Single(gate.Letters, inboxMessage => inboxMessage["sysType"] != null)["score"]!["score"]!);
    }
}

/*
 * Calls the arena functions through ArenaGate and checks their answers, including repeated, late
 * and malformed calls. A table of named calls runs against both arenas; the other tests follow a
 * course of events, such as offers, a report and then the score, the log, the ranking or a letter.
 * Offers must be fetched before a battle can be reported, because a report names its card by
 * potentialBattleId. Moving the crowd's clock forwards or backwards changes the cycle that the
 * next call meets.
 */
using System.Text.Json.Nodes;
using Game.Arena;
using Game.Cloud;
using Xunit;

namespace Tests.Society;

/// Tests for all server functions of both arenas.
public sealed class ArenaCallTests
{
    /// The result of each call, the first time and when it is repeated: a score, or an error code.
    static readonly Dictionary<string, (Func<ArenaGate, string> Call, string First, string Second)> calls = new()
    {
        ["score"] = (gate => gate.Try("player-getScore"), "0", "0"),
        ["bot"] = (gate => gate.Bot(20), "20", "20"),
        ["bot that costs more than there is"] = (gate => gate.Bot(-10), "0", "0"),
        ["bot beyond all points"] = (gate => gate.Bot(36), "refused 5", "refused 5"),
        ["bot that costs too much"] = (gate => gate.Bot(-26), "refused 5", "refused 5"),
        ["bot of the next cycle"] = (gate => gate.Bot(20, cyclesAway: 1), "0", "0"),
        ["bot without a number"] = (gate => gate.Try(gate.IsRaids ? "player-updatePlayerScore" : "player-updateScore", ("scoreDelta", 10), ("eventId", 1)), "refused 5", "refused 5"),
        ["rivals without a count"] = (gate => gate.Try("battle-generatePotential"), "refused 5", "refused 5"),
        ["report of nobody's battle"] = (gate => gate.Try("battle-report", ("potentialBattleId", 99), ("result", 1)), "refused 5", "refused 5"),
        ["report of another's battle"] = (gate => gate.Report(gate.Offers()[0], isWon: true, user: 1), "refused 5", "refused 5"),
        ["ranking without a length"] = (gate => gate.Try("player-getLeaderboard"), "refused 5", "refused 5"),
        ["defense"] = (gate => gate.Defend(0, """{ "baseId": 18 }"""), "", ""),
        ["defense of nobody"] = (gate => gate.Defend(0), "", ""),
        ["defense of six"] = (gate => gate.Defend(0, [.. Enumerable.Repeat("""{ "baseId": 18 }""", 6)]), "refused 5", "refused 5"),
        ["defense that nobody can read"] = (gate => gate.Defend(0, "{"), "refused 5", "refused 5"),
        ["defense without a level"] = (gate => gate.Defend(0, """{ "baseId": 18, "level": "high" }"""), "refused 5", "refused 5"),
        ["defense grown beyond measure"] = (gate => gate.Defend(0, """{ "baseId": 18, "level": 2000000000 }"""), "refused 5", "refused 5"),
        ["defense stronger than numbers go"] = (gate => gate.Try("player-setDefenseParty", ("power", 3e9), ("characters", Array.Empty<string>()), ("artifacts", "[]")), "refused 5", "refused 5"),
    };

    /// <summary>
    /// Only the names reach xUnit, which can show strings as separate cases but cannot serialise
    /// the delegates. A new entry in the table is thereby tested in both arenas.
    /// </summary>
    public static TheoryData<string> Calls => [.. calls.Keys];

    [Theory, MemberData(nameof(Calls))]
    public void Each_call_answers_and_may_come_again(string name)
    {
        // Each arena gets a gate of its own, so the calls to one cannot influence the answers of
        // the other.
        using var arena = new ArenaGate(isRaids: false);
        using var raids = new ArenaGate(isRaids: true);
        var (call, first, second) = calls[name];
        // The elements are evaluated from left to right, so each gate gets the call and then its
        // repetition. For "bot" both answers are 20 and not 20 and 40, since the same attempt
        // number counts once.
        Assert.Equal([first, second, first, second], [call(arena), call(arena), call(raids), call(raids)]);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Cycles_follow_each_other_without_a_gap(bool isRaids)
    {
        using var gate = new ArenaGate(isRaids);
        List<JsonNode> cycles = [];
        // The week passes after each question, so the first answer belongs to the starting week.
        // Each answer holds the current cycle and the next one.
        for (var week = 0; week < 3; week++, gate.Crowd.Pass(TimeSpan.FromDays(7)))
            cycles.AddRange(gate.Ask("event-initSession")["events"]!.AsArray()!);
        // Three answers of two cycles overlap: 0 and 1, then 1 and 2, then 2 and 3, counted from
        // the first id.
        Assert.Equal([0, 1, 1, 2, 2, 3], cycles.Select(cycle => (int)cycle["id"]! - (int)cycles[0]["id"]!));
        // Chunks of two restore the single answers, in which the current cycle must end at the
        // very moment the next one starts.
        Assert.All(cycles.Chunk(2), pair => Assert.Equal((long)pair[0]["endDate"]!, (long)pair[1]["startDate"]!));
        Assert.Equal(isRaids ? DayOfWeek.Thursday : DayOfWeek.Monday, DateTimeOffset.FromUnixTimeMilliseconds((long)cycles[0]["startDate"]!).DayOfWeek);
        // The class of the day goes round through four values and does not restart with the week:
        // if the seventh day has 3, the next cycle begins with 0.
        if (isRaids) Assert.Equal(((int)cycles[0]["dailyClasses"]![6]! + 1) % 4, (int)cycles[1]["dailyClasses"]![0]!);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_comes_late_begins_among_equals(bool isRaids)
    {
        using var gate = new ArenaGate(isRaids);
        // The level has to be known before the session begins, because the starting score is
        // derived from it.
        gate.Crowd.Call(0, "users-login", ("playerLevel", 40));
        var player = gate.Ask("event-initSession")["player"]!;
        // Both fields are equal, so the head start does not look like points won in this cycle.
        Assert.Equal((1050, 1050), ((int)player["score"]!, (int)player["cycleStartScore"]!));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Rivals_are_others_each_time_and_some_are_weaker(bool isRaids)
    {
        using var gate = new ArenaGate(isRaids);
        // Twelve different attempts of 35 points give 420, which leaves room for weaker rivals.
        // One attempt number for all would leave 35.
        for (var win = 0; win < 12; win++) gate.Bot(35, attempt: win);
        var (first, second) = (gate.Offers(), gate.Offers());
        List<JsonNode> all = [.. first, .. second];
        Assert.Distinct(all.Select(offer => (string)offer["defenderFirebaseId"]!));
        // Sorting and removing duplicates must change nothing, so the ids rise strictly, even from
        // the first list to the second.
        Assert.Equal(all.Select(offer => (int)offer["potentialBattleId"]!).Order().Distinct(), all.Select(offer => (int)offer["potentialBattleId"]!));
        // Exactly half of a list of ten stands below the player.
        Assert.Equal(5, first.Count(offer => (int)offer["defenderScore"]! < gate.Score));
        // With 420 points, rivals may have from 210 to 840.
        Assert.All(all, offer => Assert.InRange((int)offer["defenderScore"]!, gate.Score / 2, gate.Score * 2));
    }

    [Theory, InlineData(false, "refused 4"), InlineData(true, "refused 5")]
    public void A_report_pays_once_what_the_card_has_shown(bool isRaids, string alreadyWon)
    {
        using var gate = new ArenaGate(isRaids);
        // These are two requests, so the cards come from different lists. The first card is
        // reported after the second list was made and must still be valid.
        var (offer, other) = (gate.Offers()[0], gate.Offers()[1]);
        var (points, rival) = ((int)offer["attackStats"]!["winScoreDelta"]!, (string)offer["defenderFirebaseId"]!);
        // A loss at 0 points leaves 0, because the score does not fall below it.
        Assert.Equal("0", gate.Report(offer, isWon: false));
        Assert.Equal($"{points}", gate.Report(offer, isWon: true, attempt: 50));
        // The same attempt number marks a report that is sent again: the answer is the same and
        // nothing is added.
        Assert.Equal($"{points}", gate.Report(offer, isWon: true, attempt: 50));
        // This is a new attempt against a rival who is already beaten, so it is refused instead of
        // paid.
        Assert.Equal(alreadyWon, gate.Report(offer, isWon: true));
        // The attacker's class is one off from the card's partyClass. Raids refuse that, while the
        // other arena takes the victory and adds its points.
        Assert.Equal(isRaids ? "refused 902" : $"{points + (int)other["attackStats"]!["winScoreDelta"]!}", gate.Report(other, isWon: true, otherClass: 1));
        // The newest entry comes first, so the loss stands last. Neither the repeated report nor a
        // refused one leaves an entry.
        Assert.Equal(isRaids ? [1, -1] : [1, 1, -1], gate.Logs.Select(log => (int)log!["result"]!));

        // The opponent's score changes, too: up a little after a successful defence, then down again.
        var stats = offer["defendStats"]!;
        // Moves are kept under the part of the id after the dash. The sum holds one success and
        // one defeat, although the defeat was reported twice.
        Assert.Equal((int)stats["winScoreDelta"]! + (int)stats["loseScoreDelta"]!, (int)gate.Moves[rival.Split('-')[1]]!);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_report_that_comes_after_the_cycle_changes_nothing_and_a_letter_tells_of_its_end(bool isRaids)
    {
        using var gate = new ArenaGate(isRaids);
        var offers = gate.Offers();
        var score = gate.Report(offers[0], isWon: true);
        gate.Crowd.Pass(TimeSpan.FromDays(60));
        // The card belongs to a cycle that is over, so the answer is the score of the new one,
        // which is 0.
        Assert.Equal("0", gate.Report(offers[1], isWon: true));
        Assert.Equal("0", gate.Report(offers[0], isWon: false));
        Assert.Empty(gate.Moves);
        gate.Crowd.Pass(TimeSpan.FromDays(7));
        Assert.Equal("0", gate.Try("player-getScore"));

        // Another week has passed by now, but a cycle without battles must not add a second
        // letter.
        var inboxMessage = Assert.Single(gate.Letters, inboxMessage => inboxMessage["sysType"] != null);
        Assert.Equal((isRaids ? 19 : 8, score), ((int)inboxMessage["sysType"]!, $"{inboxMessage["score"]!["score"]}"));
        // The letter bears the time of the first call after the cycle's end, which came seven days
        // ago, and not that of the end itself.
        Assert.Equal(gate.Crowd.Now - 7 * 24 * 60 * 60 * 1000L, (long)inboxMessage["time"]!);
    }

    [Theory, InlineData(false, false), InlineData(false, true), InlineData(true, false), InlineData(true, true)]
    public void A_clock_that_stood_ahead_takes_no_week_away(bool isRaids, bool didFight)
    {
        using var gate = new ArenaGate(isRaids);
        gate.Crowd.Pass(TimeSpan.FromDays(35));
        var then = gate.Offers()[0];
        // The condition on didFight skips the loop altogether in half of the cases. The 50 losses
        // leave a log and moves in a cycle that lies ahead.
        for (var battle = 0; didFight && battle < 50; battle++) gate.Report(then, isWon: false);
        gate.Crowd.Pass(TimeSpan.FromDays(-35));
        var now = gate.Offers()[0];
        // Gate.Moves needs a stored record, which may not exist if nobody has fought, so it is
        // read only after battles. The moves made ahead of time must be gone.
        if (didFight) Assert.Empty(gate.Moves);
        gate.Report(now, isWon: true);
        // Only the victory of the present week is listed, not the 50 battles from the time ahead.
        Assert.Single(gate.Logs);
        gate.Crowd.Pass(TimeSpan.FromDays(7));
        gate.Try("player-getScore");
        // The week that was played gets its letter, and the one visited too early adds none.
        Assert.Single(gate.Letters, inboxMessage => inboxMessage["sysType"] != null);
        Assert.Empty(gate.Moves);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_clock_that_stood_behind_for_a_moment_takes_no_victory_away(bool isRaids)
    {
        using var gate = new ArenaGate(isRaids);
        gate.Crowd.Pass(TimeSpan.FromDays(14));
        var cycle = (int)gate.Ask("event-initSession")["events"]![0]!["id"]!;
        gate.Report(gate.Offers()[0], isWon: true);
        var score = gate.Score;
        gate.Crowd.Pass(TimeSpan.FromDays(-7));
        // A call has to be made while the clock is behind, since it is the call that could make
        // the server change the cycle.
        gate.Try("player-getScore");
        gate.Crowd.Pass(TimeSpan.FromDays(7));
        Assert.Equal(score, gate.Score);
        Assert.DoesNotContain(gate.Letters, inboxMessage => inboxMessage["sysType"] != null);

        gate.Crowd.Pass(TimeSpan.FromDays(-7));
        gate.Try("player-getScore");
        // Fourteen days from one week behind lead to the week after the cycle, so now its letter
        // is due and must bear its id.
        gate.Crowd.Pass(TimeSpan.FromDays(14));
        gate.Try("player-getScore");
        Assert.Equal(cycle, (int)Assert.Single(gate.Letters, inboxMessage => inboxMessage["sysType"] != null)["score"]!["eventId"]!);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Two_real_players_meet_and_see_each_other_in_the_ranking(bool isRaids)
    {
        using var gate = new ArenaGate(isRaids);
        gate.DefendAll();
        gate.Bot(35);
        // Single also proves that the first user appears only once in the list of the second.
        var offer = gate.Offers(user: 1).Single(offer => (string)offer["defenderFirebaseId"]! == gate.Crowd[0]);
        // The level of the tower is sent in both arenas, but only raids show it on the card; the
        // other arena shows 0.
        Assert.Equal((35, 18, isRaids ? 3 : 0), ((int)offer["defenderScore"]!, (int)offer["party"]!["characters"]![0]!["extendedCharacter"]!["baseId"]!, (int)offer["towerLevel"]!));
        gate.Report(offer, isWon: true, attempt: 9, user: 1);
        // The report is repeated with the same attempt number, so the defender must see one attack
        // and lose points once.
        gate.Report(offer, isWon: true, attempt: 9, user: 1);

        var attack = Assert.Single(gate.Logs, log => !(bool)log!["potentialBattle"]!["isAttack"]!)!;
        Assert.Equal((1, gate.Crowd[1]), ((int)attack["result"]!, (string)attack["potentialBattle"]!["attackerFirebaseId"]!));
        // The change is negative, so the defender ends below 35.
        Assert.Equal(35 + (int)offer["defendStats"]!["loseScoreDelta"]!, gate.Score);
        var ranking = gate.Ask("player-getLeaderboard", ("spotsCount", 100))["leaderboard"]!.AsArray();
        Assert.Equal(100, ranking.Count);                         // the game shows no more than these
        Assert.Contains(ranking, row => (string)row!["userId"]! == gate.Crowd[1]);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Friends_find_each_other_before_their_first_battle_wherever_they_stand(bool isRaids)
    {
        using var gate = new ArenaGate(isRaids);
        // At this level a player starts with 1050 points, far above the second user, so closeness
        // in score cannot explain why they meet.
        gate.Crowd.Call(0, "users-login", ("playerLevel", 40));
        gate.DefendAll();
        for (var refresh = 0; refresh < 3; refresh++) Assert.Contains(gate.Offers(user: 1), offer => (string)offer["defenderFirebaseId"]! == gate.Crowd[0]);
        // Gate.Ask calls as the first user, so the full name of the function is put together here
        // for the second.
        var ranking = gate.Crowd.Ask(1, $"{(isRaids ? "towersArena" : "ruzori")}-player-getLeaderboard", ("spotsCount", 100))["leaderboard"]!.AsArray();
        Assert.Contains(ranking, row => (string)row!["userId"]! == gate.Crowd[0]);
    }

    /// A modified client can send any party, but others must still be able to read their lists.
    [Theory, InlineData(false), InlineData(true)]
    public void Nobodys_party_spoils_the_lists_of_others(bool isRaids)
    {
        using var gate = new ArenaGate(isRaids);
        // Fifty arrays within each other are valid JSON and below the default depth limit of 64 in
        // System.Text.Json, but leave few levels for the answers around them.
        var deep = $"{new string('[', 50)}{new string(']', 50)}";
        for (var tower = 0; tower < 4; tower++) gate.Defend(tower, $$"""{ "baseId": 18, "level": 3, "secret": {{deep}} }""");
        var offer = gate.Offers(user: 1).Single(offer => (string)offer["defenderFirebaseId"]! == gate.Crowd[0]);
        // Gate.Report sends a fixed hero, so this call is made by hand to send one with an array
        // for its id and a word for its level.
        gate.Crowd.Call(1, $"{(isRaids ? "towersArena" : "ruzori")}-battle-report", ("potentialBattleId", (int)offer["potentialBattleId"]!), ("result", 1), ("battleId", 7), ("endTime", 1),
            ("attackingPartyPower", 100), ("attackingPartyCharacters", new[] { $$"""{ "baseId": {{deep}}, "level": "high", "characterClass": {{offer["partyClass"]}} }""" }));
        // The log is read with the game's own types, because a value of the wrong kind would fail
        // there and not in a JsonNode.
        var log = Assert.Single(BackendJsonSerializer.Read<BattleLogsDTO>(gate.Ask("battle-getLogs").ToJsonString())!.items!);
        // The unreadable level becomes 0, and the rest of the entry survives.
        Assert.Equal(0, Assert.Single(log.potentialBattle!.party!.characters!).extendedCharacter!.level);
    }

    [Fact]
    public void The_ranking_agrees_with_cards_and_profiles()
    {
        using var gate = new ArenaGate(isRaids: false);
        gate.Report(gate.Offers()[0], isWon: true);
        var best = gate.Ask("player-getLeaderboard", ("spotsCount", 100))["leaderboard"]!.AsArray();
        // The first 99 rows have the ranks 1 to 99. The last row is kept for the caller, whatever
        // his rank is.
        Assert.Equal(Enumerable.Range(1, 99), best.SkipLast(1).Select(row => (int)row!["rank"]!));
        Assert.Equal((gate.Crowd[0], gate.Score), ((string)best[^1]!["userId"]!, (int)best[^1]!["score"]!));
        // The caller's row must fit the descending order as well.
        Assert.Equal(best.Select(row => (int)row!["score"]!).OrderDescending(), best.Select(row => (int)row!["score"]!));
        // The ranking and the profile of a simulated player must give the same score for the same
        // moment.
        Assert.Equal((int)best[0]!["score"]!, (int)gate.Crowd.Read($"users/{best[0]!["userId"]}")!["ruzOriScore"]!);
        Assert.Equal(gate.Score, (int)gate.Crowd.Record(0)!["ruzOriScore"]!);
    }
}

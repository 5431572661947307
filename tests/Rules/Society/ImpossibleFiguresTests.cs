/*
 * Checks that extreme numbers reported by one user do not make server functions fail for another,
 * and that negative figures are not stored as sent. The theory lets Liar send the same figure with
 * a login, a defense party and a stage run, and then Honest calls the functions listed in calls.
 * Crowd.Call returns null when a call is accepted, which is what the final assertion relies on.
 */
using Xunit;

namespace Tests.Society;

/// A modified client can report any values about its player. Other clients must still get answers.
public sealed class ImpossibleFiguresTests
{
    const int Liar = 0, Honest = 1;

    /// <summary>
    /// A function is covered only when it is listed here, together with the parameters it needs.
    /// </summary>
    static readonly (string Function, (string, object?)[] Parameters)[] calls =
    [
        ("ruzori-player-getScore", []), ("ruzori-battle-generatePotential", [("count", 10)]), ("ruzori-player-getLeaderboard", [("spotsCount", 100)]),
        ("towersArena-battle-generatePotential", [("count", 10)]), ("towersArena-player-getLeaderboard", [("spotsCount", 100)]),
        ("guilds-getGuildsForUser", []), ("guilds-searchByName", [("name", "Larks")]), ("guilds-leaderboard-getLeaderboard", [("type", "power"), ("spotsCount", 100)]),
        ("events-getEventsData", []), ("offers-offerInstance-get", []), ("seasons-getStatusesConfigs", []), ("ratings-getAllCharactersRatingsCount", []),
        ("stageLeaderboard-getLeaderboard", [("stageId", "DungeonStage-Death-5"), ("difficulty", "Normal")]),
    ];

    [Theory, InlineData(int.MaxValue), InlineData(int.MinValue), InlineData(0)]
    public void Whoever_claims_the_impossible_harms_nobody(int figure)
    {
        using var crowd = new Crowd(2, seed: 5);
        // The results of the liar's calls are not checked, since the server may refuse them or
        // take them; only the answers to Honest count.
        crowd.Call(Liar, "users-login", ("playerLevel", figure), ("prestigeLevel", figure), ("power", figure), ("charactersAmount", figure), ("avatar", new { id = figure, prestige = figure }));
        crowd.Found(Liar, "Larks");
        crowd.Call(Liar, "ruzori-player-setDefenseParty", ("power", figure), ("characters", new[] { """{ "baseId": 18 }""" }), ("artifacts", "[]"));
        crowd.Call(Liar, "stageLeaderboard-postRun", ("stageId", "DungeonStage-Death-5"), ("difficulty", "Normal"), ("timeMs", 1000), ("turns", 1), ("nonce", "a"), ("power", figure),
            ("characters", new[] { $$"""{ "baseId": 18, "level": {{figure}}, "rank": "high" }""" }));
        Assert.All(calls, call => Assert.Null(crowd.Call(Honest, call.Function, call.Parameters)));
    }

    /// The server calculates differences to these values, and the lowest integer has no positive counterpart.
    [Fact]
    public void Figures_below_zero_are_not_taken()
    {
        using var crowd = new Crowd(1);
        crowd.Call(Liar, "users-login", ("playerLevel", int.MinValue + 20), ("power", int.MinValue));
        // The power sent at login is found as totalArmyPower in the record.
        Assert.Equal((20, 50_000), ((int)crowd.Record(Liar)!["playerLevel"]!, (int)crowd.Record(Liar)!["totalArmyPower"]!));
    }
}

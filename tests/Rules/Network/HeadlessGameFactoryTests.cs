/*
 * Wires up the game's services as the server uses them, puts a world with an in-memory store on
 * top, and calls one backend function after another through a session that is signed in. Tables
 * and service locator are replaced before the world is made, and the using declarations undo this
 * in reverse order, so the world is disposed while both are still there.
 */
using Backend;
using Backend.Store;
using Game.StaticData;
using Infrastructure.Cloud;
using Infrastructure.Wiring;
using Server;
using Xunit;

namespace Tests.Network;

/// The server has no player and no window, but still knows the game's rules.
public sealed class HeadlessGameFactoryTests
{
    /// <summary>
    /// The names lack the prefix "main-", which the test adds.
    /// </summary>
    static readonly (string Function, string Parameters)[] calls =
    [
        ("ruzori-player-getScore", "{}"), ("towersArena-battle-generatePotential", """{ "count": 10 }"""), ("guilds-getGuildsForUser", "{}"), ("events-getEventsData", "{}"),
        ("offers-offerInstance-get", "{}"), ("ratings-getAllCharactersRatingsCount", "{}"), ("promos-redeemPromoCode", """{ "code": "NONE" }"""),
        ("seasons-getStatusesConfigs", "{}"), ("stageLeaderboard-getLeaderboard", """{ "stageId": "DungeonStage-Wisdom-5", "difficulty": "Normal" }"""),
        ("stageLeaderboard-getLeaderboard", """{ "stageId": "PhantomStage-Purple-3", "difficulty": "Normal" }"""),
        ("stageLeaderboard-getLeaderboard", """{ "stageId": "VazovidiStage-C2-Boss-1", "difficulty": "Hard" }"""),
        ("stageLeaderboard-getLeaderboard", """{ "stageId": "CampaignStage-E01-S03", "difficulty": "UltraNightmare" }"""),
    ];

    [Fact]
    public void Every_kind_of_function_has_what_it_asks_of_the_game()
    {
        using var content = DataLoader.Replace(RealContent.Tables);
        using var container = HeadlessGameFactory.NewServices();
        using var located = ProjectServicesLocator.Replace(container);
        using var world = new World(BackendStoreFactory.InMemory(), container);
        var session = new Session(world);
        session.SignInAnonymously();
        // Any answer but an empty text will do. A call that throws fails the test, and Assert.All
        // goes through the whole list before it reports.
        Assert.All(calls, call => Assert.NotEqual("", session.Call($"main-{call.Function}", call.Parameters)));
        Assert.Throws<CloudException>(() => session.Call("main-stageLeaderboard-getLeaderboard", """{ "stageId": "DungeonStage-Nowhere-5", "difficulty": "Normal" }"""));
    }
}

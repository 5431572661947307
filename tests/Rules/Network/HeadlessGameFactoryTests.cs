using Backend;
using Backend.Store;
using Game.StaticData;
using Infrastructure.Wiring;
using Server;
using Xunit;

namespace Tests.Network;

/// The server has no player and no window, but still knows the game's rules.
public sealed class HeadlessGameFactoryTests
{
    static readonly (string Function, string Parameters)[] calls =
    [
        ("ruzori-player-getScore", "{}"), ("towersArena-battle-generatePotential", """{ "count": 10 }"""), ("guilds-getGuildsForUser", "{}"), ("events-getEventsData", "{}"),
        ("offers-offerInstance-get", "{}"), ("ratings-getAllCharactersRatingsCount", "{}"), ("promos-redeemPromoCode", """{ "code": "NONE" }"""),
        ("seasons-getStatusesConfigs", "{}"), ("stageLeaderboard-getLeaderboard", """{ "stageId": "DungeonStage-Death-5", "difficulty": "Normal" }"""),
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
        Assert.All(calls, call => Assert.NotEqual("", session.Call($"main-{call.Function}", call.Parameters)));
    }
}

using Backend;
using Backend.Store;
using Game.Characters.Definitions;
using Game.Cloud;
using Game.LiveEvents.Online;
using Game.Offers.Online;
using Game.Players.Seasons;
using Game.Ratings;
using Game.Rewards;
using Game.StaticData.Economy;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Wiring;
using Tests.Infrastructure;
using Tests.Network;

namespace Tests.Cloud;

/// An online world for any number of devices. Only the test moves its clock.
sealed class Sky : IDisposable, IDeservedHeroRatingProvider, ISummonEventScheduler, IOnlineOfferGenerator
{
    public const int RatedHero = 300, LostHero = 301;

    /// The schedule of the real game.
    public static LiveEventScheduler Events { get; } = new(RealContent.Tables.Table<LiveEventScheduleConfig>(), RealContent.Tables.Table<OnlineOfferScheduleConfig>(),
        RealContent.Tables.Table<RewardTypeToDiamondsConversionDataObject>(), RealContent.Tables.GameEconomyDataObject, RealContent.Tables.Rows<CharacterBaseData>(), RealContent.Tables.Table<SeasonConfigsContainer>());

    readonly List<Device> devices = [];

    public Sky(BackendStore? store = null, bool isPeopled = true, bool isServed = false, params string[] serverSettings)
    {
        var now = Clock.Now.toTimestamp();
        var container = new Container("Game");
        container.BindInstance<ITimeProvider>(Clock);
        container.BindInstance<IPromoCodeCatalog>(new PromoCodeTable
        {
            DailyLimit = 2,
            Codes =
            [
                new() { Code = "GIFT", Rewards = [new(RewardType.gold, 70)] }, new() { Code = "TWO" }, new() { Code = "THREE" },
                new() { Code = "OLD", EndTime = now }, new() { Code = "SOON", StartTime = now + 1 }, new() { Code = "YOUNG", NewPlayerDays = 7 },
            ],
        });
        container.BindInstance<IDeservedHeroRatingProvider>(this);
        container.BindInstance<ISummonEventScheduler>(this);
        container.BindInstance<IOnlineOfferGenerator>(this);
        container.BindInstance<ILiveEventScheduler>(Events);
        container.BindInstance<ISimulatedPlayersContent>(new PlainWorld(isPeopled));
        container.BindInstance<IDefenseBattleSimulator>(Attacks);
        World = new(store ?? BackendStoreFactory.InMemory(), container);
        if (isServed) Server = new(World, serverSettings);
    }

    public bool IsKnown(int summonId, int characterId) => characterId != LostHero;
    public string EventsBetween(long start, long end, int worldSeed) => $$"""[{ "id": "2-1", "startTime": {{start - 1}}, "endTime": {{end}}, "summonId": 2, "minAppVersion": "1.0" }]""";

    /// There is one offer window per day. Each offer contains the player's level as its price tier.
    public IReadOnlyList<string> WindowsAt(long now) => [$"day-{now / 86_400_000}"];
    public string OffersIn(IReadOnlyDictionary<string, int> levelPerWindow, string userId, string languageCode) =>
        $$"""{ "offers": [{{string.Join(',', levelPerWindow.Select(window => $$"""{ "id": "{{window.Key}}", "bundleId": "server.bundle.0", "tier": {{window.Value}} }"""))}}] }""";

    public FixedClock Clock { get; } = new() { Now = new(2026, 5, 4, 12, 0, 0) };
    public World World { get; }

    /// The server, if the devices use the network.
    public OpenServer? Server { get; }
    public DecidedBattles Attacks { get; } = new();

    /// The ratings of all heroes up to RatedHero.
    public IReadOnlyDictionary<int, IReadOnlyDictionary<int, float>> Scores => field ??= Enumerable.Range(1, RatedHero)
        .ToDictionary(hero => hero, IReadOnlyDictionary<int, float> (_) => HeroRatingCategory.All.Select(category => (int)category.Feature).ToDictionary(area => area, MeritIn));

    public static float MeritIn(int area) => 2 + area % 3;

    /// Changes the world directly, without a call from a device.
    public void Transact(Action work)
    {
        if (Server == null) World.Transact(work);
        else Server.Host.Do(world =>
        {
            world.Transact(work);
            return true;
        }).Wait();
    }

    /// Adds a device that is switched off. With `isWhole` it has all services of the game, otherwise only those for saves and cloud.
    public Device Add(bool isWhole = false)
    {
        devices.Add(new(this, isWhole));
        return devices[^1];
    }

    /// Adds a device with a new game whose first save has been uploaded.
    public Device Playing(bool isWhole = false, string? linkedAs = null)
    {
        var device = Add(isWhole).Start();
        return linkedAs == null ? device : device.Connect(linkedAs).Pass();
    }

    public void Dispose()
    {
        foreach (var device in devices) device.Kill();
        Server?.Dispose();
        World.Dispose();
    }
}

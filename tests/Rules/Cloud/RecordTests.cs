/*
 * Checks how a device finds and follows other players and how it judges its connection. xUnit
 * creates the class anew for each test, so each has its own sky with one playing device. Name
 * writes records straight into the world's store, Follow lets the device listen to them, and the
 * names that arrive collect in heard. The tests of the connection change the reachability in the
 * cloud and record what the manager reports.
 */
using Backend.Users;
using Game.Cloud;
using Infrastructure.Cloud;
using Infrastructure.Json;
using Infrastructure.Waiting;
using Xunit;

namespace Tests.Cloud;

/// Tests for finding other players, following their changes, and the network's state.
public sealed class RecordTests : IDisposable
{
    readonly Sky sky = new();
    readonly Device device;
    readonly List<string?> heard = [];

    public RecordTests()
    {
        device = sky.Playing();
        device.Backend.OnArenaPlayerUpdated += player => heard.Add(player.name);
    }

    public void Dispose() => sky.Dispose();

    [Fact]
    public void Players_are_found_by_their_names_without_what_is_private()
    {
        foreach (var name in (string[])["Rowena", "Ansa", "Zed", "Rowan", "Rowdy", "Sable"]) Name($"id-{name}", name);
        // Four letters find not just Rowan but also Rowdy and Rowena, which share only the first
        // three, sorted by name. Three letters find nobody.
        Assert.Equal(["id-Rowan", "id-Rowdy", "id-Rowena"], device.Run(() => device.Backend.GetPlayersByNameStart("Rowa")));
        Assert.Empty(device.Run(() => device.Backend.GetPlayersByNameStart("Row")));

        // Each record has the push token "secret", yet the hit comes without it, and a search by
        // that token finds nothing.
        var hit = Assert.Single(device.Run(() => device.Backend.GetPlayersByParam("name", "Zed", 5)));
        Assert.Equal(("id-Zed", null), (hit.userId, hit.pushToken));
        Assert.Empty(device.Run(() => device.Backend.GetPlayersByParam("pushToken", "secret", 5)));
    }

    [Fact]
    public void A_visit_is_read_from_what_the_backend_exports()
    {
        var visit = PlainJsonSerializer.Read<FirebaseSession>("""
            {
              "time": 1767225600000, "gold": 500, "diamondsSpent": 30, "items": [{ "itemID": 927, "itemAmount": 2 }],
              "characters": [{ "baseId": 10, "level": 1, "experienceTowardsNextLevel": 40 }, { "baseId": 11, "level": 1, "experienceTowardsNextLevel": 2 }],
              "offersPurchased": [{ "id": "starter", "rewards": [{ "rewardType": 0, "amount": 100 }] }]
            }
            """)!;
        // The text has no total for experience: 42 is the sum of both characters, 40 + 2. A visit
        // without characters has 0.
        Assert.Equal((1767225600000, 500, 30, 42), (visit.time, visit.gold, visit.diamondsSpent, visit.xpAmount));
        Assert.Equal((2, 100), (visit.items![0].itemAmount, visit.offersPurchased![0].rewards![0].amount));
        Assert.Equal(0, PlainJsonSerializer.Read<FirebaseSession>("{}")!.xpAmount);
    }

    [Fact]
    public void Who_has_no_public_record_is_read_from_the_full_one()
    {
        Name("old", "Elder");
        // Leaves only the full record, so the name can't come from the public one.
        sky.World.Transact(() => sky.World.Store.Delete("users-public/old"));
        Follow("old", "old");
        Assert.Equal(["Elder"], heard);
    }

    [Fact]
    public void No_more_than_4096_are_followed_and_an_id_that_cannot_be_takes_no_place()
    {
        Name("last", "Last");
        Name("late", "Late");
        // The 4095 unknown ids and "last" make 4096, so "late" is one too many. If one of the
        // three unusable ids in between took a place, "last" wouldn't be heard either.
        Follow([.. Enumerable.Range(0, 4095).Select(number => $"nobody{number}"), "a.b", "no_user_id", "", "last", "late"]);
        Assert.Equal(["Last"], heard);
    }

    [Fact]
    public void Who_signs_in_opens_the_database_once()
    {
        var fresh = sky.Add();
        // Without loading, nobody signs in before the test listens, so no event is missed.
        fresh.SwitchOn(shouldLoad: false);
        List<bool> told = [];
        // Notes true only if the reference to the database is already set when the event arrives.
        fresh.Get<FirebaseManager>().OnDatabaseStatusChanged += isOpen => told.Add(isOpen && fresh.Backend.InternalDatabaseRef != null);
        fresh.Pass();
        Assert.Empty(told);

        // Signs in and out twice, but only the first sign-in may report an opened database.
        for (var turn = 0; turn < 2; turn++) fresh.Do(() => fresh.Backend.AuthenticateAnonymously()).Pass().Do(fresh.Backend.SignOutOfFirebase).Pass();
        Assert.Equal([true], told);
    }

    [Fact]
    public void A_network_is_believed_gone_at_once_but_back_only_after_a_test()
    {
        var connection = device.Get<IInternetConnectionManager>();
        List<bool> told = [];
        connection.OnInternetConnectionChanged += () => told.Add(connection.IsConnectedToInternet);
        // No frame runs between the loss and the check, so the event must come at once.
        device.Do(() => device.Cloud.Reachability = NetworkReachability.NotReachable);
        Assert.Equal([false], told);

        device.Do(() =>
        {
            device.Cloud.Reachability = NetworkReachability.ReachableViaLocalAreaNetwork;
            // The network is back here, but its test hasn't been answered yet. The frames of the
            // next six seconds bring the answer.
            Assert.False(connection.IsConnectedToInternet);
        }).Pass(6);
        Assert.True(connection.IsConnectedToInternet);
        Assert.Equal([false, true], told);
    }

    [Fact]
    public void A_test_that_hangs_does_not_undo_one_that_was_begun_later()
    {
        var connection = device.Get<IInternetConnectionManager>();
        List<bool> told = [];
        connection.OnInternetConnectionChanged += () => told.Add(connection.IsConnectedToInternet);
        // Holds the request of the first test. Break then discards it and ends the silence, so the
        // first test gets no answer while the second one does.
        device.Line.IsSilent = true;
        Test();
        device.Line.Break();
        Test();
        // Seventy seconds leave the lost test time to give up. Its failure must neither take the
        // device offline nor raise an event.
        Assert.True(device.Pass(70).Get<IInternetConnectionManager>().IsConnectedToInternet);
        Assert.Empty(told);

        void Test() => device.Do(() =>
        {
            device.Cloud.Reachability = NetworkReachability.ReachableViaLocalAreaNetwork;      // otherwise it knows only the previous state
            _ = connection.RefreshConnectionStatusIfNeeded(force: true);
        });
    }

    /// The connection is available a moment before the event reports it. Checking it in between mustn't have a lasting effect.
    [Fact]
    public void Who_looks_before_the_network_tells_that_it_is_back_is_online_all_the_same()
    {
        var cloud = new QuietCloud(device.Cloud);
        // A second manager beside the device's own, as only this one listens to the quiet cloud.
        // It shares the device's frames, so Pass drives both.
        using var connection = new InternetConnectionManager(cloud, sky.Clock, device.Get<IFrameScheduler>(), device.Get<IUpdateManager<IManagedUpdatable>>(), new());
        device.Do(connection.Initialize);
        foreach (var reachability in (NetworkReachability[])[NetworkReachability.NotReachable, NetworkReachability.ReachableViaLocalAreaNetwork])
        {
            cloud.Reachability = reachability;
            // For six seconds the manager can see the new state without having heard of it. Only
            // then comes the event, with one more second to react.
            device.Pass(6).Do(cloud.Tell).Pass(1);
            Assert.Equal(reachability != NetworkReachability.NotReachable, connection.IsConnectedToInternet);
        }
    }

    void Name(string userId, string name) => sky.World.Transact(() => sky.World.Store.ChangeUser(userId, record => (record.name, record.pushToken) = (name, "secret")));

    /// <summary>
    /// Listening needs answers from the cloud, for which two seconds of frames follow.
    /// </summary>
    void Follow(params string[] userIds) => device.Do(() => Array.ForEach(userIds, device.Backend.ListenToPlayerChanges)).Pass(2);

    /// Reports changes of the network only when the test asks for it.
    sealed class QuietCloud(ICloud cloud) : ICloud
    {
        public event Action? ReachabilityChanged;

        /// <summary>
        /// Starts with the state of the wrapped cloud and is independent of it afterwards.
        /// </summary>
        public NetworkReachability Reachability { get; set; } = cloud.Reachability;
        public ICloudAuth Auth => cloud.Auth;
        public ICallableFunctions Functions => cloud.Functions;
        public IRealtimeDatabase Database => cloud.Database;
        public IObjectStorage Storage => cloud.Storage;
        public IRemoteConfig RemoteConfig => cloud.RemoteConfig;
        public IPushMessaging Messaging => cloud.Messaging;
        public IPlayerAccount Platform => cloud.Platform;

        public void Tell() => ReachabilityChanged?.Invoke();
        public Task<DependencyStatus> CheckDependencies() => cloud.CheckDependencies();
        public Task FixDependencies() => cloud.FixDependencies();
        /// <summary>
        /// Still answered by the device's cloud, which stays online, whatever Reachability says
        /// here.
        /// </summary>
        public Task<bool> CanReach(string address) => cloud.CanReach(address);
    }
}

/*
 * Sets up one world with several signed-in users and lets tests call its server functions as any
 * of them. Users are known by their index, which selects the session and also sets name and power.
 * Calls go through Ask, which throws on an error, or through Call, which turns a CloudException
 * into its code. Tests can also read and write the store directly, inside World.Transact, to check
 * or prepare what no function offers.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Backend;
using Backend.Store;
using Backend.Users;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Tests.Cloud;

namespace Tests.Society;

/// Several real users of one world, each with a session that calls the server like the game.
sealed class Crowd : IDisposable
{
    readonly Sky sky;
    readonly List<Session> sessions = [];

    public Crowd(int count, int? seed = null, BackendStore? store = null, UserLimits? limits = null)
    {
        sky = new(store);
        // Written before the first user signs in, so that all calls already meet the world with
        // this seed.
        if (seed != null) World.Transact(() => World.Store.Write("world/age", new JsonObject { ["seed"] = seed, ["age"] = 0, ["seen"] = sky.Clock.Now.toTimestamp() }));
        for (var user = 0; user < count; user++)
        {
            sessions.Add(new(World, limits));
            sessions[user].SignInAnonymously();
            // Power rises by one with each user, from 50_000 for user 0 to 50_002 for user 2, so a
            // guild's required power can be set between two users.
            Call(user, "users-login", ("name", $"User {user}"), ("power", 50_000 + user), ("playerLevel", 20));
        }
    }

    public World World => sky.World;
    public DecidedBattles Attacks => sky.Attacks;
    public long Now => sky.Clock.Now.toTimestamp();
    public string this[int user] => sessions[user].UserId!;

    public Session Session(int user) => sessions[user];

    /// <summary>
    /// Moves only the clock. Simulated players act when a test calls World.SimulatePlayers or a
    /// server function does so.
    /// </summary>
    public void Pass(TimeSpan time) => sky.Clock.Now += time;

    /// The answer. Throws if the call fails.
    public JsonObject Ask(int user, string function, params (string Key, object? Value)[] parameters) =>
        JsonNode.Parse(sessions[user].Call($"main-{function}", JsonSerializer.Serialize(parameters.ToDictionary(own => own.Key, own => own.Value)))) as JsonObject ?? [];

    /// The error code. Null if the call succeeds.
    public int? Call(int user, string function, params (string Key, object? Value)[] parameters)
    {
        // Only errors of the server become codes; any other exception still fails the test.
        try
        {
            Ask(user, function, parameters);
            return null;
        }
        catch (CloudException exception) { return exception.Code; }
    }

    public int? Found(int user, string name, int joinType = 0, int power = 0) => Call(user, "guilds-create", Form(name, joinType, power));

    /// <summary>
    /// A form that the server accepts, for founding and for updating. Several guilds can share the
    /// tag, but not the name.
    /// </summary>
    public static (string, object?)[] Form(string name, int joinType = 0, int power = 0, string tag = "TEST") =>
    [
        ("name", name), ("tag", tag), ("description", "Hello!"), ("requiredPower", power), ("joinType", joinType), ("daysToAutoKick", 14),
        ("bannerSymbol", 1), ("bannerColor", "ff0000ff"), ("bannerShape", 1), ("regionId", "UN"),
    ];

    public JsonNode? Record(int user) => Read($"{UserRecords.Full}/{this[user]}");

    /// <summary>
    /// Null for a user without a guild. The user's record itself must exist.
    /// </summary>
    public string? Home(int user) => (string?)Record(user)!["guild"]?["guildId"];

    public JsonNode? Read(string path) => World.Transact(() => World.Store.Read(path));

    public void Dispose() => sky.Dispose();
}

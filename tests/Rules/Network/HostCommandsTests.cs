/*
 * Runs the host's console commands on the store of a world, and checks both the exit code and what
 * has changed in the store. Code 0 means done, 1 that a readable command could not be carried out,
 * and 2 that the command itself could not be read. What the commands print is collected in one
 * writer, which the tests search as well.
 */
using System.Text.Json.Nodes;
using Backend;
using Backend.Chats;
using Backend.Users;
using Game.Inbox;
using Server;
using Tests.Cloud;
using Xunit;

namespace Tests.Network;

public sealed class HostCommandsTests : IDisposable
{
    readonly Sky sky = new(isPeopled: false);
    readonly StringWriter output = new();

    public void Dispose() => sky.Dispose();

    [Fact]
    public void The_host_bans_writes_and_restores_a_save()
    {
        var (session, store) = (new Session(sky.World), sky.World.Store);
        var user = session.SignInAnonymously().UserId;
        var save = $"UserSaveFiles/{user}/data.sdm";
        // The second upload replaces the first, so version 1 can only come back from the kept
        // versions.
        for (byte version = 1; version <= 2; version++) session.Put(save, [version], new Dictionary<string, string>());

        Assert.Equal(0, Run("chat", "ban", "24", user));
        // The ban was counted from a moment before this check, so its end is slightly less than 24
        // hours away. Asking for 23 leaves room.
        Assert.True((long)store.ModerationOf(user).bannedUntil! > DateTimeOffset.UtcNow.AddHours(23).ToUnixTimeMilliseconds());

        Assert.Equal(0, Run("letter", """{ "key": "hello", "displayText": "Hello" }""", user));
        Assert.Equal("Hello", (string?)store.Read($"{PlayerInboxExtensions.Node}/{user}/hello")!["displayText"]);
        Assert.Equal(1, Run("letter", """{ "key": "hello" }""", user));

        store.ChangeUser(user, record => record.name = "Rowan B.");
        Assert.Equal(0, Run("letter", "See you at eight", "Rowan B."));
        Assert.Contains($"Rowan B. ({user})", output.ToString());
        // A letter given as plain text gets a key that the test doesn't know, so it is taken as
        // the last one, after "hello".
        var letter = store.Children($"{PlayerInboxExtensions.Node}/{user}")[^1].Parse();
        Assert.Equal(("See you at eight", (int)ArenaMessage.Types.Announcement), ((string?)letter["displayText"], (int)letter["type"]!));

        Assert.Equal(0, Run("cloud", "versions", user));
        // The output still holds what earlier commands printed, hence the search for a line with
        // the file's name that begins with version 1.
        var first = output.ToString().Split('\n').Single(line => line.Contains("data.sdm") && line.StartsWith("1 "));
        Assert.Equal(0, Run("cloud", "restore", first.Split(' ')[0], user));
        Assert.Equal([1], session.GetBytes(save));
    }

    [Fact]
    public void A_ban_lasts_by_the_clock_of_the_world()
    {
        var user = new Session(sky.World).SignInAnonymously().UserId;
        var ahead = DateTimeOffset.UtcNow.AddDays(5).ToUnixTimeMilliseconds();
        sky.World.Store.Write("world/age", new JsonObject { ["seen"] = ahead });
        Assert.Equal(0, Run("chat", "ban", "24", user));
        // The ban counts from the stored time, not from the machine's: 24 * 3,600,000 = 86,400,000
        // ms later, to the millisecond.
        Assert.Equal(ahead + 24 * 3_600_000, (long)sky.World.Store.ModerationOf(user).bannedUntil!);
    }

    /// <summary>
    /// Null means that each argument is known. Otherwise the offending one is returned: after
    /// "--Urls" the next argument is taken as its value, so in the third case the second address is
    /// left over.
    /// </summary>
    [Theory]
    [InlineData(null, "--Urls=http://localhost:5150;https://0.0.0.0:5151", "/Limits:MinutesLate", "90", "clockIsRight=true")]
    [InlineData("--Url=https://0.0.0.0:5150", "--Url=https://0.0.0.0:5150")]
    [InlineData("https://0.0.0.0:5150", "--Urls", "http://localhost:5150", "https://0.0.0.0:5150")]
    [InlineData("--Urls", "--Urls")]
    [InlineData("-Urls=https://0.0.0.0:5150", "-Urls=https://0.0.0.0:5150")]
    public void A_slip_in_a_setting_is_found(string? expected, params string[] arguments) => Assert.Equal(expected, ServerSettings.FindUnknown(arguments));

    [Theory]
    [InlineData(2, "chat", "ban", "x", "nobody")]
    [InlineData(2, "letter", "{ Hello", "nobody")]
    [InlineData(1, "chat", "ban", "24", "nobody")]
    [InlineData(1, "cloud", "restore", "7", "nobody")]
    [InlineData(2, "leter", "{}", "nobody")]
    public void A_command_that_does_nothing_fails(int expected, params string[] command) => Assert.Equal(expected, Run(command));

    int Run(params string[] command) => new HostCommands(sky.World.Store, output).Run(command);
}

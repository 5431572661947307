using Backend;
using Backend.Chats;
using Backend.Users;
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
        for (byte version = 1; version <= 2; version++) session.Put(save, [version], new Dictionary<string, string>());

        Assert.Equal(0, Run("chat", "ban", "24", user));
        Assert.True((long)store.ModerationOf(user)["bannedUntil"]! > DateTimeOffset.UtcNow.AddHours(23).ToUnixTimeMilliseconds());

        Assert.Equal(0, Run("letter", """{ "key": "hello", "displayText": "Hello" }""", user));
        Assert.Equal("Hello", (string?)store.Read($"{PlayerInboxExtensions.Node}/{user}/hello")!["displayText"]);
        Assert.Equal(1, Run("letter", """{ "key": "hello" }""", user));

        Assert.Equal(0, Run("cloud", "versions", user));
        var first = output.ToString().Split('\n').Single(line => line.Contains("data.sdm") && line.StartsWith("1 "));
        Assert.Equal(0, Run("cloud", "restore", first.Split(' ')[0], user));
        Assert.Equal([1], session.GetBytes(save));
    }

    [Theory]
    [InlineData(1, "chat", "ban", "24", "nobody")]
    [InlineData(1, "cloud", "restore", "7", "nobody")]
    [InlineData(2, "leter", "{}", "nobody")]
    public void A_command_that_does_nothing_fails(int expected, params string[] command) => Assert.Equal(expected, Run(command));

    int Run(params string[] command) => new HostCommands(sky.World.Store, output).Run(command);
}

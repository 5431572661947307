/*
 * Starts a server process in the constructor, reads its address from the first two lines it
 * prints, and lets a founder and a friend join it with games of their own. The steps that both can
 * do at once run in parallel; where one needs what the other has done, the test first waits until
 * it is visible on a screen. Dispose ends the server before it deletes the home that all three
 * share.
 */
using System.Diagnostics;
using Network;
using Tests.Players;
using Xunit;

namespace Tests.CloudSaves;

/// Runs two real programs that play together in the world of a third one, which accepts connections from other machines.
public sealed class WholeGamesTogetherTests : IDisposable
{
    const string Invitation = "Friends join with: ./play --server ";
    /// <summary>
    /// Limits the wait for the server's two lines, so that a server that prints nothing fails the
    /// test instead of blocking it.
    /// </summary>
    static readonly TimeSpan timeout = TimeSpan.FromMinutes(2);

    readonly DirectoryInfo home = Directory.CreateTempSubdirectory("thornvale-home-");
    readonly Process server;

    /// <summary>
    /// With port 0 the system chooses a free port, so the address is known only from the server's
    /// output, which is therefore redirected. XDG_DATA_HOME keeps its data in the temporary home.
    /// </summary>
    public WholeGamesTogetherTests() => server = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "../../Server/release/ThornvaleServer"), "--Urls=https://127.0.0.1:0")
    {
        RedirectStandardOutput = true,
        Environment = { ["XDG_DATA_HOME"] = home.FullName, ["TZ"] = WholeGame.NoonZone },
    })!;

    public void Dispose()
    {
        if (!server.HasExited) server.Kill();
        // Kill doesn't wait for the end of the process, which could still use files in the home.
        server.WaitForExit();
        server.Dispose();
        home.Delete(recursive: true);
    }

    [Fact]
    public async Task Two_players_share_a_guild_talk_and_meet_in_the_arena()
    {
        var opened = await server.StandardOutput.ReadLineAsync().WaitAsync(timeout);
        Assert.StartsWith("Thornvale's world is open at ", opened);
        var invitation = await server.StandardOutput.ReadLineAsync().WaitAsync(timeout);
        Assert.StartsWith(Invitation, invitation);
        var address = ServerAddress.Parse(invitation![Invitation.Length..])!;
        var slip = ServerAddress.Parse($"{address.Uri.Authority}#{new string('0', 32)}")!;
        // Both addresses have the same host and port and differ only after the #, so that part
        // decides which respondent is found.
        Assert.Equal((Respondent.Server, Respondent.Other), (address.FindRespondent(), slip.FindRespondent()));
        using var founder = Start("founder", address);
        using var friend = Start("friend", address);

        await Task.WhenAll(founder.ComeTo("Create a guild", "LiveEvents.Guild.Tab.Guild"), friend.ComeTo("Create a guild", "LiveEvents.Guild.Tab.Guild"));
        // The guild must exist before the friend searches for it, so these two steps don't run in
        // parallel.
        founder.Tell("tap Create a guild\ntap Name\ntype Larks of Dawn\nkey Enter\ntap Create a guild*\ntap To the guild");
        await founder.See("InfoTab");
        friend.Tell("tap Guild name\ntype Larks\nkey Enter\ntap [LAR]*\ntap Join\ntap To the guild");
        await friend.See("InfoTab");

        await Task.WhenAll(OpenChat(founder), OpenChat(friend));
        founder.Tell("type Who is there?\nkey Enter");
        // Each message is awaited in the other game, so it has to have passed through the server.
        await friend.See("Who is there?");
        friend.Tell("type A fellow lark!\nkey Enter");
        await founder.See("A fellow lark!");

        // Both have set their defenders before either looks for an opponent.
        await Task.WhenAll(GuardGate(founder), GuardGate(friend));
        await Task.WhenAll(FightTheOther(founder), FightTheOther(friend));
        foreach (var game in new[] { founder, friend })
        {
            game.Tell("tap ArenaScreen.Tab.Log\nawait Defenses\nrest 1");
            await game.See("[LAR]");
            game.Tell("tap ArenaScreen.Tab.Leaderboard\nawait 12");       // the first twelve rows have loaded
            await ScrollTo(game, "[LAR]#3", "wheel 360 800 400");          // the other player's row, the own one, and the own one again below the list
        }
        Assert.Equal(0, (await founder.Close()).ExitCode);
        Assert.Equal(0, (await friend.Close()).ExitCode);
    }

    WholeGame Start(string name, ServerAddress address)
    {
        var own = home.CreateSubdirectory(name);
        // The save is written before the program starts, into the folder that belongs to this
        // server's address.
        GrownPlayer.WriteInto(Path.Combine(own.FullName, WholeGame.FolderOf(address)), day: 30);
        var game = new WholeGame(own, server: address);
        game.Tell("tap Play");
        return game;
    }

    static async Task OpenChat(WholeGame game)
    {
        game.Tell("tap Home");
        await game.ComeTo("TextFieldBackground", "I promise", "MiniChat");
        // The field is tapped again after the promise, so that it takes the message typed next.
        game.Tell("tap Larks of Dawn\ntap TextFieldBackground\ntap I promise\ntap TextFieldBackground");
    }

    static async Task GuardGate(WholeGame game)
    {
        game.Tell("click 52 52");
        await game.ComeTo("ArenaScreen.Tab.Defense", "Arena", "Battle");
        game.Tell("tap ArenaScreen.Tab.Defense\ntap Edit\ntap AllHeroesCell#5\ntap AllHeroesCell#6\ntap Done");
        await game.See("Defense: *");
        game.Tell("tap ArenaScreen.Tab.Log");
        await game.See("No battles yet.");                           // shown after the server's answer, so it also has the defenders now
    }

    /// <summary>
    /// Recognizes the opponent by the guild's tag, and returns only after the reward has been
    /// collected and the arena's tabs are back.
    /// </summary>
    static async Task FightTheOther(WholeGame game)
    {
        game.Tell("tap ArenaScreen.Tab.Attack\ntap FREE\ngone FREE\nrest 1");       // the button disappears when the new opponents have loaded
        await ScrollTo(game, "Fight@[LAR]", "wheel 360 1100 300");
        game.Tell("tap Fight@[LAR]\nawait Choose your party\ntap AllHeroesCell#1\ntap AllHeroesCell#2\ntap AllHeroesCell#3\ntap Battle\ntap x1\ntap Auto\ntap CollectButton");
        await game.See("ArenaScreen.Tab.Log");
    }

    static async Task ScrollTo(WholeGame game, string name, string motion)
    {
        // The log's tab is the answer while the wanted name isn't visible. Ten motions are
        // allowed: after the tenth, drags is 10, and if the name is still missing, the assertion
        // fails.
        for (var drags = 0; await game.See(name, "ArenaScreen.Tab.Log") != name; drags++)
        {
            Assert.True(drags < 10, $"{name} isn't on the list.");
            game.Tell($"{motion}\nrest 1");
        }
    }
}

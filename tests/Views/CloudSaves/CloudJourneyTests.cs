/*
 * Plays linking a kingdom to a name, choosing between two kingdoms, and entering a password. The
 * game and a second device share one cloud world, owned by Sky, in which the second device's save
 * has 80 xp. The constructor signs in, loads the save and sets up the arena; the tests then go
 * through the dialogs and compare the local save, the user id and the save in the cloud.
 */
using Backend.Local;
using Engine;
using Engine.Input;
using Game.Cloud;
using Game.CloudSaves;
using Game.CloudSaves.Linking;
using Game.Identity;
using Game.Profiles;
using Game.Saves;
using Game.Shell;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Signals;
using Tests.Cloud;
using Tests.Players;
using Xunit;

namespace Tests.CloudSaves;

/// Tests with a player of day 1, and another whose save is linked to "Ansa".
public sealed class CloudJourneyTests : IDisposable
{
    readonly Sky sky = new();
    readonly Device other;
    readonly StartedGame started;

    public CloudJourneyTests()
    {
        // The other device plays first, so the name "Ansa" is already taken when the game starts.
        other = sky.Playing(linkedAs: "Ansa").Play(xp: 80).Pass();
        // Binds the game's cloud to the same world, which is how either side sees what the other
        // has saved.
        started = new(disk: GrownPlayer.Disk(1), bindings: projectContainer => projectContainer.BindMethod<ICloud>(container => new LocalCloud(sky.World, container.Get<FrameLoop>(), () => null)));
        // The order matters: loading runs over several frames, and the player is read and the
        // arena set up only once it has finished.
        Game.Host.Run(async () =>
        {
            var gameData = started.Get<IGameDataManager>();
            started.Get<IFirebaseManager>().AuthenticateAnonymously();
            gameData.Load();
            await Game.Host.Scene.Loop.Until(() => gameData.DidFinishLoading);
            _ = started.Player;
            await started.Get<ArenaManager>().Init();
        });
        _ = Game.Kingdom;
    }

    PlayedGame Game => started.Game;

    /// <summary>
    /// The game goes first, because its cloud still works on the world that belongs to sky.
    /// </summary>
    public void Dispose()
    {
        started.Dispose();
        sky.Dispose();
    }

    [Fact]
    public void The_profile_links_the_kingdom_to_a_name_that_is_free_and_lets_it_go_again()
    {
        Game.Enter();
        Game.Host.Run(() =>
        {
            started.Get<IProjectContextSignalBus>().Fire(new MainProfileScreenRequestedSignal());
            return Task.CompletedTask;
        });
        Game.See("THORNVALE ID").See("A name keeps your kingdom safe*");
        // The other device holds this name, so linking is refused; the free name "Rowan" is tried
        // next.
        Tap("Link", "Ansa").See("This Thornvale ID account already belongs*");
        Tap("OK", "Link", "TextFieldBackground").Type("Rowan").Press(Key.Enter).See("Linked: Rowan").See("Rowan").See("Saved: *").SavePicture("Profile-Linked");
        // Cancelling must keep the link; only the confirmed second try below removes it.
        Tap("Unlink", "Cancel").Settled().See("Linked: Rowan");
        Tap("Unlink").See("Without a linked account*");
        Tap("OK").See("Not linked!");
        Assert.Empty(Game.Host.Errors);
    }

    [Theory]
    [InlineData("THIS DEVICE")]
    [InlineData("CLOUD")]
    [InlineData("Cancel")]
    public void Between_two_kingdoms_the_player_has_the_last_word(string choice)
    {
        Game.Enter();
        // Read before the choice, since that can replace both the user id and the save.
        var (own, xp) = (GameFlow.userIdFromPrefs, started.Player.data.playerXp);
        Game.Host.Run(() =>
        {
            started.Get<ICloudConnectionViewModel>().HandleClick(false, true);
            return Task.CompletedTask;
        });
        // Escape must not decide anything: the choice is still there for the next tap.
        Tap("Ansa").See("THIS DEVICE").Press(Key.Escape);
        // Picking a kingdom needs a further "Continue", while cancelling takes effect at once.
        Tap(choice == "Cancel" ? [choice] : [choice, "Continue"]);
        Game.Miss("THIS DEVICE").Miss("One moment...");

        // "THIS DEVICE" must bring the local xp to the cloud, and "Cancel" must leave the 80
        // there. For "CLOUD" the cloud's save is the one chosen, so there is no upload to wait
        // for.
        if (choice != "CLOUD") Game.Until(() => other.InCloud?.playerData.playerXp == (choice == "Cancel" ? 80 : xp), "have the chosen save in the cloud");
        if (choice != "Cancel") Game.See("Please restart the game.").Settled().Tap("OK").Until(() => started.Get<Application>().IsQuitting, "quit");
        Assert.True(started.Get<IDataFileLoader>().Load(out var save));
        // The local save has 80 xp only after "CLOUD", and the user id stays the same only after
        // "Cancel". So "THIS DEVICE" keeps its own progress but goes on under the other id.
        Assert.Equal((choice == "CLOUD" ? 80 : xp, choice == "Cancel" ? own : other.UserId), (save.playerData.playerXp, GameFlow.userIdFromPrefs));
        Assert.Empty(Game.Host.Errors);
    }

    /// Its dots would otherwise become the beginning of the next one.
    [Fact]
    public void A_refused_password_leaves_the_field()
    {
        string? password = null;
        // Only the first answer is kept, so a short password let through by mistake would be seen.
        Game.Show(new SignInDialogPayload([], answer => password ??= answer) { PasswordOf = "Ansa" });
        // If the refused text stayed in the field, the answer would be "secretsecret12".
        Game.Type("secret").Press(Key.Enter).See("That’s too short*").Type("secret12").Press(Key.Enter);
        Assert.Equal("secret12", password);
    }

    /// Each button is in a dialog that is still opening.
    PlayedGame Tap(params string[] names) => names.Aggregate(Game, (game, name) => game.See(name).Settled().Tap(name));
}

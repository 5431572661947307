/*
 * Plays through the player's own profile as a user would, on a Computer with its own disk, cloud
 * and desktop, and pictures its tabs as samples. The constructor accepts the terms, begins a new
 * game and fires the signal that opens the profile, so each test starts with that screen settled.
 * Tests then tap and type, and read the outcome from the player, the cloud's store or the fake
 * desktop. A restart loses the open profile, so the signal has to be fired again.
 */
using Backend.Users;
using Engine.Input;
using Engine.Platform;
using Game.LiveEvents;
using Game.Profiles;
using Game.Screens.Dialogs;
using Game.Settings;
using Game.Shell;
using Game.Support;
using Game.Widgets.Audio;
using Game.Wording;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Signals;
using Tests.Screens;
using Tests.Shell;
using Xunit;

namespace Tests.Profiles;

public sealed class ProfileSceneTests : SceneTests
{
    /// <summary>
    /// The number of a TabTypes value serves as the index of the tab to choose, so the order of
    /// both must agree.
    /// </summary>
    public override IEnumerable<Sample> Samples =>
    [
        .. Enum.GetValues<MainProfileView.TabTypes>().Select(tab
            => new Sample(MainProfileScene.Name) { Name = $"Profile-{tab}", Then = game => game.Shown<MainProfileView>()!.tabs.Chosen = (int)tab }),
        new(MainProfileScene.Name)
        {
            Name = "Profile-Prestige",
            Opening = game =>
            {
                game.Player.IncreaseLevelTo(game.Player.MaxLevel);
                game.Player.data.prestige = 2;
                game.Player.data.prestigeLevel = game.Player.MaxLevel;
                game.Open(() => game.Kingdom.Get<MainProfileUIController>().Show(default));
            },
        },
        new(PlayerAvatarSelectionScene.Name) { Opening = game => game.Open(() => game.Kingdom.Get<IPlayerAvatarSelectionUIController>().Show()) },
        new(MainProfileScene.Name) { Name = "Terms", Opening = _ => FreeTextDialogView.ShowTerms() },
    ];
}

public sealed class ProfileTests : IDisposable
{
    readonly Computer pc = new();

    public ProfileTests()
    {
        pc.Start().Tap("I agree").Tap("New game");
        pc.GoHome();
        pc.Get<IProjectContextSignalBus>().Fire(new MainProfileScreenRequestedSignal());
        Game.See("Prizes").Settled();
    }

    /// <summary>
    /// Read from pc at each use, so that after Close and Start the tests reach the game that pc
    /// then holds.
    /// </summary>
    PlayedGame Game => pc.Game;
    FakePlatformServices Desktop => (FakePlatformServices)pc.Get<IOperatingSystemServices>();
    SupportContactConfig Support => pc.Get<SupportContactConfig>();

    public void Dispose() => pc.Dispose();

    [Fact]
    public void Settings_count_at_once_and_go_round()
    {
        // 47 is none of the rates the button goes through, and is shown as 60; one tap leads to
        // 120, and the next goes round to 30. In the same way, a tap on 40 takes Walkers to 0.
        DeviceSettings.Store.SetInt(PlayerSettings.FrameRate.Key, 47);
        Game.Tap("Settings").Tap("Switch").Tap("60");
        Assert.Equal((false, true, 120), (AudioManager.AllowMusic, AudioManager.AllowSfx, pc.Get<Application>().FrameRate));

        Game.Tap("120").Tap("40").Tap("English").See("Français");
        Assert.Equal((30, 0), (pc.Get<Application>().FrameRate, PlayerSettings.Walkers.Value));
    }

    [Fact]
    public void A_new_name_is_asked_for_until_it_can_be_had_and_costs_from_the_second_time_on()
    {
        var store = pc.Cloud.World.Store;
        // Makes Rowan a name that is taken. After that refusal the next name is typed without a
        // tap on EditName, so the input must come back by itself.
        store.ChangeUser("somebody", record => record.name = "Rowan");
        Game.Tap("EditName").Type(" SYSTEM ").Press(Key.Enter).See("The herald can’t grant*").Settled().Tap("OK").Settled();
        Game.Tap("EditName").Type("Rowan").Press(Key.Enter).See("Somebody already*").Settled().Tap("OK").Settled();
        Game.Type("Robin").Press(Key.Enter).See("Shall everybody call you Robin*").Settled().Tap("Confirm").Until(() => pc.Player!.name == "Robin", "be called Robin");
        Game.See("Robin").Until(() => $"{store.Read($"users/{pc.Cloud.CurrentUser!.UserId}")!["name"]}" == "Robin", "be known as Robin");

        pc.Player!.AddDiamonds(25);
        // Read after the gift, as the balance that a refused change must leave alone. The first
        // change was free; the button for the next one names a price of 10.
        var diamonds = pc.Player.diamonds;
        Game.Settled().Tap("EditName").Type("Wren").Press(Key.Enter).See("Shall everybody*").Settled();
        // Somebody takes the name while the question is open, so a check made before it no longer
        // holds. The refusal must cost nothing: the name, the count of changes and the diamonds
        // stay.
        store.ChangeUser("another", record => record.name = "Wren");
        Game.Tap("10").See("Somebody already*");
        Assert.Equal(("Robin", 1, diamonds), (pc.Player.name, pc.Player.data.nameChanges, pc.Player.diamonds));

        Game.Settled().Tap("OK").Settled().Tap("EditName").Type("Linnet").Press(Key.Enter).See("Shall everybody*").Settled().Tap("10")
            .Until(() => (pc.Player.name, pc.Player.diamonds) == ("Linnet", diamonds - GameConsts.ArenaValues.DIAMONDS_FOR_NAME_CHANGE), "pay for a name");
    }

    [Fact]
    public void Another_face_counts_only_when_it_is_confirmed()
    {
        Game.Tap("EditAvatar").Settled().Tap("Avatar#2").Tap("Cancel").Settled();
        Assert.Equal(256, pc.Player!.data.avatarData.characterId);
        Game.Tap("EditAvatar").Settled().Tap("Avatar#2").Tap("Confirm").Until(() => KnownFace() == 18, "be known by another face");
        Assert.Equal(18, pc.Player.data.avatarData.characterId);

        // Gives null while the record or its avatar is missing, so the wait above goes on instead
        // of failing.
        int? KnownFace() => (int?)pc.Cloud.World.Store.Read($"users-public/{pc.Cloud.CurrentUser!.UserId}")?["avatar"]?["id"];
    }

    [Fact]
    public void A_gift_code_is_typed_until_it_is_right_and_counts_once()
    {
        // The button for gift codes is missing at first and there at level 9. The tab is left and
        // opened again, so that it can take notice of the new level.
        Game.Tap("More").See("Delete account").Miss("Gift code").Tap("Me");
        pc.Player!.IncreaseLevelTo(9);
        // Read after the rise to level 9, so that any gold from the new levels can't be taken for
        // the gift.
        var gold = pc.Player.gold;

        Game.Tap("More").Tap("Gift code").Type("purse").Press(Key.Enter).See("Nobody knows this code*").Settled().Tap("OK");
        Game.Type("fullpurse").Press(Key.Enter).Until(() => pc.Player.gold == gold + 25_000, "get the gift");
    }

    [Fact]
    public void The_players_own_pages_have_buttons_as_soon_as_there_are_any()
    {
        Game.Tap("More").See("Delete account").Miss("Community").Miss("Wiki").Tap("Me");
        var pages = Game.Shown<MainProfileView>()!.views.OfType<ProfileMoreTabView>().Single();
        (pages.CommunityUrl, pages.WikiUrl) = ("https://thornvale.example/help/talk", "https://thornvale.example/help/wiki");

        Game.Tap("More").Tap("Community");
        Assert.Equal(pages.CommunityUrl, Desktop.Opened!.AbsoluteUri);
        Game.Tap("Wiki");
        Assert.Equal(pages.WikiUrl, Desktop.Opened.AbsoluteUri);
    }

    [Fact]
    public void The_support_gets_a_mail_that_names_the_player_and_finds_the_save()
    {
        Game.Tap("Help").Tap("UserId");
        var id = Desktop.Clipboard;
        Assert.Equal(pc.Cloud.CurrentUser!.UserId, id);

        Game.Tap("My progress is gone").Host.Run(seconds: 1);

        Assert.StartsWith("mailto:help@thornvale.example?subject=Thornvale%20-%20Support%20-%20Lost%20progress&body=", Desktop.Opened!.AbsoluteUri);
        Assert.Contains($"Save accounts: {id}\n\nSource: settings", Uri.UnescapeDataString(Desktop.Opened.AbsoluteUri));
        Assert.Contains(pc.Cloud.World.Store.Versions($"UserSaveFiles/{id}"), file => file.Path.EndsWith("supportdata.sdm"));
    }

    [Fact]
    public void A_mail_about_events_tells_what_they_have_lately_done()
    {
        // Entries are numbered from 0, so the newest is 1999. It must be in the mail, however many
        // of the older ones are left out.
        for (var i = 0; i < 2000; i++) pc.Get<IRecentEventsActivityLogger>().LogEventActivity($"{i} points have come");
        Game.Tap("Help").Tap("Something about an event").Host.Run(seconds: 1);
        Assert.Contains(": 1999 points have come", Uri.UnescapeDataString(Desktop.Opened!.AbsoluteUri));
    }

    /// <summary>
    /// No mail program can be opened in either row. With an address, the clipboard starts with
    /// reader and address, an empty line and the subject; without one, it starts with the subject.
    /// </summary>
    [Theory]
    [InlineData("help@thornvale.example", "No mail program opened*", "Rowan <help@thornvale.example>\n\nThornvale - Support - Other")]
    [InlineData("", "Nobody answers*", "Thornvale - Support - Other")]
    public void Without_a_mail_program_or_a_reader_the_mail_lies_on_the_clipboard(string address, string text, string mail)
    {
        (Support.Address, Support.Reader, Desktop.CanOpen) = (address, "Rowan", false);
        Game.Tap("Help").Tap("Something else").See(text).Settled().SavePicture($"Support-{(address == "" ? "Nobody" : "Copied")}");
        Assert.StartsWith(mail, Desktop.Clipboard);
    }

    [Fact]
    public void An_account_is_deleted_only_with_its_cloud_and_then_the_next_start_is_a_first_one()
    {
        var id = GameFlow.userIdFromPrefs;
        pc.Game.Host.Run(() => pc.Cloud.SignIn("Rowan"));         // an unused name
        pc.Game.Until(() => pc.Cloud.World.Store.Versions($"UserSaveFiles/{id}") is not [], "upload the save");
        // Without the cloud the deletion must be refused, and the save on the disk must survive.
        pc.Cloud.Reachability = NetworkReachability.NotReachable;
        Game.Tap("More").Tap("Delete account").Settled().Tap("YES").See("My Lord*").Settled().Tap("OK");
        Assert.NotNull(pc.ReadSave());

        pc.Cloud.Reachability = NetworkReachability.ReachableViaLocalAreaNetwork;
        Game.Tap("Delete account").Settled().Tap("YES").Until(() => pc.Get<Application>().IsQuitting, "quit");
        var store = pc.Cloud.World.Store;
        // Closing comes before the look at the disk, so a save written on the way out would be
        // noticed. In the cloud, a single backup remains under the old id.
        pc.Close();

        Assert.Empty(pc.Disk.Names);
        Assert.Equal("backup.sdm", Assert.Single(store.Versions($"UserSaveFiles/{id}")).FileName);
        pc.Start().See("I agree");
    }

    /// The save was lost while the cloud wasn't available, and the player has begun a new game.
    [Fact]
    public void Before_an_account_with_another_kingdom_is_deleted_the_player_chooses_one()
    {
        // Gives this save progress of its own before the disk is exchanged. The new game below
        // gets some as well, so that two different kingdoms compete for the account.
        pc.Player!.data.playerXp++;
        pc.Close();
        (pc.Disk, pc.IsOffline) = (new(), true);
        pc.Start();
        pc.GoHome().data.playerXp++;
        pc.Cloud.Reachability = NetworkReachability.ReachableViaLocalAreaNetwork;
        pc.Get<IProjectContextSignalBus>().Fire(new MainProfileScreenRequestedSignal());
        Game.See("Prizes").Settled().Tap("More").Tap("Delete account").Settled().Tap("YES").See("Which kingdom?").Miss("My Lord*").Settled().SavePicture("Profile-TwoKingdoms");
        Game.Tap("Cancel").Miss("Which kingdom?");
        Assert.False(pc.Get<Application>().IsQuitting);

        // Choosing a kingdom doesn't delete the account yet: it ends in a restart. Only after
        // that, with one kingdom left, does the same button delete without asking, and the disk is
        // empty at the end.
        Game.Tap("Delete account").Settled().Tap("YES").See("Which kingdom?").Settled().Tap("THIS DEVICE").Tap("Continue").See("Please restart*").Settled().Tap("OK").Until(() => pc.Get<Application>().IsQuitting, "quit");
        pc.Close();
        pc.IsOffline = false;
        pc.Start();
        pc.AwaitHome();
        pc.Get<IProjectContextSignalBus>().Fire(new MainProfileScreenRequestedSignal());
        Game.See("Prizes").Settled().Tap("More").Tap("Delete account").Settled().Tap("YES").Until(() => pc.Get<Application>().IsQuitting, "quit");
        pc.Close();
        Assert.Empty(pc.Disk.Names);
    }
}

/*
 * Plays starts of the game on a Computer whose disk, remembered user and online world outlast each
 * run. Many tests let PlayFirstDay play and close a game, change something while it is closed,
 * such as files, user, network or remote values, and start again to see which dialog or kingdom
 * appears. Gold tells the saves apart: 77 is the amount set on the first day, 3000 what a new game
 * has. Each start opens a new run, so services and the player must be fetched from pc again
 * afterwards.
 */
using System.Reflection;
using System.Text.Json.Nodes;
using Engine.Input;
using Engine.Platform;
using Engine.Typography;
using Game.Campaign;
using Game.Characters;
using Game.Cloud;
using Game.CloudSaves;
using Game.CloudSaves.Linking;
using Game.Languages;
using Game.Players.Statuses;
using Game.Saves;
using Game.Screens.Dialogs;
using Game.Shell;
using Game.Shell.Start;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Versions;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Shell;

/// Tests for all states that a start can find, and what the player sees.
[TestsScene(InitScene.Name)]
public sealed class StartTests : IDisposable
{
    const string PleaseUpdate = "This needs a newer Thornvale. Get it where you got this one.", GatesShut = "The gates won*";

    readonly Computer pc = new();

    public void Dispose() => pc.Dispose();

    [Fact]
    public void A_stranger_agrees_begins_and_needs_no_tap_the_next_time()
    {
        var game = pc.Start().See("I agree").Press(Key.Escape);
        game.SavePicture("Start-Terms");
        game.Tap("Privacy policy").See("Your kingdom, your settings*").SavePicture("Start-Privacy");
        game.Press(Key.Escape).Tap("English").SavePicture("Start-Languages");
        game.Tap("I agree").See("Find my kingdom").SavePicture("Start-Menu");
        game.Press(Key.Escape).See("Leave Thornvale?").Settled().Press(Key.Escape).Miss("Leave Thornvale?").Settled();
        game.Tap("Find my kingdom").See("TextFieldBackground").Settled().Press(Key.Escape).Miss("TextFieldBackground");
        game.Tap("Find my kingdom").See("TextFieldBackground").Settled().Type("Rowan").Press(Key.Enter).See("The name Rowan has no kingdom yet*").Settled().SavePicture("Start-NewName");
        game.Tap("Cancel").Miss("The name Rowan*").Miss("One moment...");
        var button = game.Shown<StartupSignInMenu>()!.newGameButton;
        // Two clicks in direct succession must begin only one game: the checks below expect one
        // hero and one session.
        button.Click();
        button.Click();

        var player = pc.AwaitHome();
        Assert.Equal([18], pc.ReadSave()!.playerData.characters.Select(hero => hero.baseId));
        Assert.Equal((true, 1, 1, true), (player.data.didConsentToTos, player.data.sessionsCount, player.data.numOfDaysPlaying, player.data.shouldLoadIntoExplore));
        pc.Close();

        pc.Start();
        // AwaitHome has to come first in the tuple, which is evaluated from left to right, because
        // the player is ready only then. The session count rises to 2 without a second hero.
        Assert.Equal((2, 1), (pc.AwaitHome().data.sessionsCount, pc.Player!.AllCharacters.Count));
    }

    [Fact]
    public void The_first_screen_speaks_every_language_at_once_and_has_room_for_it()
    {
        using var english = Texts.Replace(GameLanguages.English);
        var game = pc.Start().See("I agree");
        game.Host.Stage.Resize(aspect: .75f);
        var terms = game.Shown<LanguageSelectorAndTos>()!;
        game.Click(terms.mainLangButton);
        game.SavePicture("Start-Languages-Wide", pixelsPerUnit: .75f);
        Assert.All(terms.Object.GetAll<Button>(includeInactive: false), button => Assert.True(SceneSheet.IsOnStage(button, game.Host.Stage)));
        foreach (var language in Enum.GetValues<GameLanguages>())
        {
            using var other = Texts.Replace(language);
            // The screen is closed and shown again under the replaced language, and gets .1 s, so
            // that its labels have their new texts and sizes before they are measured.
            game.Stack.CloseScreen(terms);
            terms.Show();
            game.Host.Run(seconds: .1);
            Assert.Equal((language.GetOwnName(), "General.IAgree".Translate()), (terms.mainLangButton.Text, terms.agreeButton.Text));
            Assert.DoesNotContain(terms.Object.GetAll<Label>(includeInactive: false), SceneSheet.Overflows);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_save_without_an_owner_keeps_all_its_heroes(bool isOffline)
    {
        PlayAsNobody();
        pc.IsOffline = isOffline;

        pc.Start().See("Find my kingdom").Tap("Play");

        // Two heroes prove that the old save was loaded, since a new game has only one.
        Assert.Equal([18, RealContent.IdOf("pip")], pc.AwaitHome().AllCharacters.Select(hero => hero.BaseId));
    }

    /// The last account name leads to another save.
    [Fact]
    public void Who_chooses_neither_of_two_kingdoms_is_asked_again_how_to_go_on()
    {
        PlayAsNobody();
        var own = pc.Disk;
        // The save without an owner is set aside in own while a second kingdom is played on an
        // empty disk and linked to an account. Then own returns, so that disk and account lead to
        // different kingdoms.
        pc.Disk = new();
        pc.PlayFirstDay(gold: 77, then: LinkAccount);
        (pc.RememberedUser, pc.Disk) = (null, own);

        pc.Start().See("THIS DEVICE").Settled().Tap("Cancel").See("Find my kingdom").Settled().Tap("Play");

        Assert.Equal([18, RealContent.IdOf("pip")], pc.AwaitHome().AllCharacters.Select(hero => hero.BaseId));
        pc.Close();
        (pc.RememberedUser, pc.Disk) = (null, new());
        pc.Start();
        // Found from an empty disk, the 77 gold shows that going on with the other kingdom did not
        // overwrite the linked one in the cloud.
        Assert.Equal(77, pc.AwaitHome().gold);
    }

    [Fact]
    public void A_save_whose_account_is_not_signed_in_connects_or_waits_for_it()
    {
        pc.PlayFirstDay(gold: 77, then: LinkAccount);
        (pc.RememberedUser, pc.IsOffline) = (null, true);

        // Without a network, the linked save cannot be matched with its account, so the menu
        // offers another try but no way to play.
        var game = pc.Start().See("Try again").Miss("Play");
        game.SavePicture("Start-Restore");
        game.Click(Dialog.RejectButton);
        Assert.Contains("Restore%20Progress", ((FakePlatformServices)pc.Get<IOperatingSystemServices>()).Opened!.AbsoluteUri);
        Assert.Null(pc.Player);
        pc.Close();

        pc.IsOffline = false;
        // The user is still not remembered, but with a network the start signs in by itself and
        // needs no tap.
        pc.Start();
        Assert.Equal(77, pc.AwaitHome().gold);
    }

    /// The server ran with another world by mistake. With the right one, it knows the account again.
    [Fact]
    public void A_save_whose_account_is_signed_in_only_after_the_question_goes_on_too()
    {
        pc.PlayFirstDay(gold: 77, then: LinkAccount);
        (pc.RememberedUser, pc.IsOffline) = (null, true);
        var game = pc.Start().See("Try again");
        // Network and sign-in arrive while the question is already open, so the button must look
        // at the account's state again instead of repeating its first answer.
        pc.Cloud.Reachability = NetworkReachability.ReachableViaLocalAreaNetwork;
        game.Host.Run(async () =>
        {
            await pc.Cloud.SignIn("Rowan");
            await pc.Cloud.SignIn(new CloudCredential(IPlayerAccount.ProviderId, (await pc.Cloud.RequestAuthorizationCode())!));
        });

        game.Settled().Tap("Try again");

        Assert.Equal(77, pc.AwaitHome().gold);
    }

    [Theory]
    [InlineData("main save")]
    [InlineData("all files")]
    [InlineData("no files")]
    public void What_is_lost_here_comes_back_from_the_backup_or_the_cloud(string lost)
    {
        pc.PlayFirstDay(gold: 77, then: () => pc.Get<ISaveGameService>().AppGoingToBackgroundSave());
        // Offline, the gold can come only from another file on the disk. In the other two cases no
        // file is whole, so it has to come from the cloud.
        pc.IsOffline = lost == "main save";
        if (lost == "no files") pc.Disk = new();
        else Damage(lost == "main save" ? [pc.MainFile] : pc.Disk.Names);

        pc.Start();

        Assert.Equal(77, pc.AwaitHome().gold);
    }

    [Fact]
    public void Who_comes_back_after_long_is_welcomed_on_another_computer_too()
    {
        pc.PlayFirstDay(gold: 77, then: () =>
        {
            // Dates the save 20 days back, so that the next start seems to come long after it.
            pc.Game.Pass(TimeSpan.FromDays(-20));
            pc.Get<ISaveGameService>().AppGoingToBackgroundSave();
        });
        // With an empty disk, the long absence can be known only from the cloud save.
        pc.Disk = new();

        pc.Start();

        Assert.Contains(pc.AwaitHome().data.msgCache, message => message.key == "welcome-back");
    }

    [Fact]
    public void Who_goes_on_from_the_copy_of_a_day_is_told_its_age()
    {
        pc.IsOffline = true;
        pc.PlayFirstDay(gold: 77);
        // Only the copies that end in .day stay whole. They were made before the gold was set to
        // 77, so 3000 at the end shows which file was loaded.
        Damage(pc.Disk.Names.Where(name => !name.EndsWith(".day")));

        var game = pc.Start().See("Your latest save was damaged. We brought back the one of 2026-05-04*").Settled();
        game.SavePicture("Start-restored");
        game.Tap("Continue");

        Assert.Equal(3000, pc.AwaitHome().gold);
    }

    [Fact]
    public void Damaged_files_without_a_copy_are_asked_about_and_kept()
    {
        pc.IsOffline = true;
        pc.PlayFirstDay(gold: 77);
        Damage(pc.Disk.Names);

        pc.Start().See("We couldn’t open your kingdom*").Settled().Tap("New game");

        Assert.Equal(3000, pc.AwaitHome().gold);
        // The new game does not erase what could not be read: it remains under a name with
        // "damaged" in it.
        Assert.Contains(pc.Disk.Names, name => name.Contains("damaged"));
    }

    [Fact]
    public void No_new_game_takes_the_place_of_a_cloud_save_that_does_not_arrive()
    {
        pc.PlayFirstDay(gold: 77, then: () =>
        {
            pc.Get<ISaveGameService>().AppGoingToBackgroundSave();
            var copy = pc.Get<IDataFileSaver>().TryGetUploadSnapshot()!;
            // Saving is blocked from here on, so that closing the game cannot replace the broken
            // upload with a whole one. That upload has only the first 400 bytes, but the metadata
            // of the full save.
            pc.Get<ISaveGameService>().Blocks.Add(SaveBlockReason.Replaced);
            pc.Game.Host.Run(seconds: 1);
            Assert.True(pc.Game.Host.Run(() => pc.Get<IFirebaseStorageManager>().UploadSaveFile(copy.bytes[..400], copy.metaData, forceUpload: true)));
        });
        pc.Disk = new();

        var game = pc.Start().See("Your kingdom hasn’t arrived*").Settled().Press(Key.Escape);
        game.SavePicture("Start-CloudSaveMissing");
        ((FakePlatformServices)pc.Get<IOperatingSystemServices>()).CanOpen = false;
        game.Tap("Support").See("No mail program opened*").Settled().Tap("OK").See("Your kingdom hasn’t arrived*");

        // While this dialog is open there is neither a player nor permission to save, and the disk
        // is still empty after closing, so nothing can replace the cloud save.
        Assert.Equal((null, false), (pc.Player, pc.Get<ISaveGameService>().IsSavingEnabled));
        pc.Close();
        Assert.Empty(Files());
    }

    [Theory]
    [InlineData("newer save")]
    [InlineData("newer build")]
    [InlineData("newer cloud save")]
    [InlineData("minimum")]
    [InlineData("blocked build")]
    public void A_program_that_is_too_old_ends_at_the_update_and_writes_nothing(string reason)
    {
        pc.PlayFirstDay(gold: 77, then: () =>
        {
            // The three "newer" cases change the save itself. The other two leave it alone and set
            // remote values before the next start.
            if (!reason.StartsWith("newer")) return;
            var (save, saver) = (pc.Player!.savedData!, pc.Get<IDataFileSaver>());
            pc.Get<ISaveGameService>().AppGoingToBackgroundSave();
            // A newer build has the same version text with the next build number after it: version
            // 1.2.3 with build 41 would become 1.2.3.42. So the build alone must be enough to
            // refuse the save.
            var later = reason == "newer build" ? $"{AppVersion.Text}.{int.Parse(BuildInfo.BUILD_VERSION) + 1}" : "99.0.0";
            (save.version, save.savesCounter) = (later, save.savesCounter + 100);
            // The saver must not stamp its own version here, or the later one set above would be
            // lost.
            Assert.True(saver.Save(save, shouldUpdateVersionAndTimestamp: false));
            var copy = saver.TryGetUploadSnapshot()!;
            // Keeps Close from writing a save of the current version over the one just made.
            pc.Get<ISaveGameService>().Blocks.Add(SaveBlockReason.Replaced);
            if (reason == "newer cloud save") Assert.True(pc.Game.Host.Run(() => pc.Get<IFirebaseStorageManager>().UploadSaveFile(copy.bytes, copy.metaData, forceUpload: true)));
        });
        if (reason == "newer cloud save") pc.Disk = new();
        if (reason == "minimum") pc.RemoteValues["min_version_supported"] = "99.0.0";
        if (reason == "blocked build") pc.RemoteValues[$"system_builds_block_{BuildInfo.Platform}"] = $"1,{BuildInfo.BUILD_VERSION}";
        // Taken after all preparations and compared after Close, so the start, the two seconds of
        // waiting and the quitting together may not change a single byte.
        var before = Files();

        var game = pc.Start().See(PleaseUpdate).Settled().Press(Key.Escape);
        game.Host.Run(seconds: 2);
        game.See(PleaseUpdate).SavePicture("Start-Update");
        Assert.False(pc.IsAtHome);
        game.Tap("Quit").Until(() => pc.Get<Application>().IsQuitting, "quit");
        pc.Close();
        Assert.Equal(before, Files());
    }

    [Fact]
    public void A_closed_account_leads_to_the_support_alone()
    {
        pc.PlayFirstDay(gold: 77, then: () => pc.Player!.data.isPermanentlyBlocked = true);

        var game = pc.Start().See("This account is closed*").Settled().Press(Key.Escape);
        game.Click(Dialog.AcceptButton);

        Assert.Equal((false, "mailto"), (pc.IsAtHome, ((FakePlatformServices)pc.Get<IOperatingSystemServices>()).Opened?.Scheme));
    }

    [Theory]
    [InlineData("rec_version", false, "home")]
    [InlineData("rec_version", true, "advice")]
    [InlineData("min_version_supported_advanced_players", false, "home")]
    [InlineData("min_version_supported_advanced_players", true, "update")]
    public void Some_versions_concern_only_those_who_are_further_on(string key, bool isAdvanced, string expected)
    {
        pc.PlayFirstDay(gold: 77, then: () =>
        {
            // Completes the very stage from which versions are enforced, so the player counts as
            // advanced. Without this, the same remote value is ignored.
            if (isAdvanced) pc.Get<ISagaProgressManager>().HandleStageCompletion(
                default, pc.Get<IGameProgressManager>().VersionBlockingEnabledStageId, SagaDifficulty.Normal, default, null, null, null);
        });
        pc.RemoteValues[key] = "99.0.0";

        var game = pc.Start();

        if (expected == "advice") game.See("There is a newer Thornvale*").Settled().Tap("Continue");
        // The else belongs to this if alone, so a player who has dismissed the advice must get
        // home too.
        if (expected == "update") game.See(PleaseUpdate);
        else pc.AwaitHome();
    }

    [Theory]
    [InlineData("wakes while Osric asks for patience")]
    [InlineData("wakes during the choice")]
    [InlineData("wakes right after the choice")]
    [InlineData("sleeps on")]
    public void A_silent_backend_holds_nobody_up_for_ever(string backend)
    {
        pc.PlayFirstDay(gold: 77);
        var uptime = new TaskCompletionSource();
        pc.BackendAwake = uptime.Task;
        if (backend == "wakes right after the choice") pc.RememberedUser = null;

        var game = pc.Start();
        // Nothing is displayed for 9 s, the request for patience comes within the next 2, and the
        // offer to play offline within another 21.
        game.Host.Run(seconds: 9);
        Assert.True(game.Stack.IsEmpty);
        game.See("My lord, please wait*", seconds: 2);
        if (backend != "wakes while Osric asks for patience") game.See("Play offline", seconds: 21).Settled().Miss("My lord, please wait*");
        if (backend is "sleeps on" or "wakes right after the choice") game.Tap("Play offline");
        // In "sleeps on" the task never ends, so coming home there proves that the game can do
        // without the backend.
        if (backend != "sleeps on") uptime.SetResult();

        Assert.Equal(77, pc.AwaitHome().gold);
        Assert.True(pc.Get<ISaveGameService>().IsSavingEnabled);
    }

    /// The answer to the first request is lost, and nothing reports that the server is available now.
    [Fact]
    public void Whoever_began_in_silence_is_known_to_the_world_soon_after_it()
    {
        var game = pc.Start();
        // Each run has a new line, so it can be silenced only after the start.
        pc.Line.IsSilent = true;
        game.Tap("I agree").Tap("New game").Host.Run(seconds: 20);
        pc.Line.IsSilent = false;
        // The game has 80 s to repeat its request by itself, since the line only becomes usable
        // again and raises no event here.
        game.Until(() => pc.Get<IFirebaseStateProvider>() is { IsLoggedIn: true, UserId.Length: > 0 }, "be known", seconds: 80);
    }

    [Theory]
    [InlineData("backend")]
    [InlineData("player")]
    [InlineData("home")]
    public void An_error_ends_at_the_support_and_the_save_stays_as_it_is(string failing)
    {
        pc.PlayFirstDay(gold: 77);
        // The failed task throws where the backend's dependencies are checked, so this case breaks
        // early in the start.
        if (failing == "backend") pc.BackendAwake = Task.FromException(new CloudException(CloudException.Unavailable, "No backend"));

        var game = pc.Start(services =>
        {
            // Every call to this provider ends in Broken.Invoke, which throws.
            if (failing == "player") services.BindInstance(DispatchProxy.Create<IGlobalStatusProvider, Broken>());
        });
        // The handler throws as soon as a scene is requested through the signal. It is added after
        // the start because the run's container does not exist before.
        if (failing == "home") pc.Get<IProjectContextSignalBus>().Subscribe<LoadSceneRequestedSignal>(_ => throw new InvalidOperationException("No kingdom"));
        game.See(GatesShut).Settled().Click(Dialog.AcceptButton);

        // Writing to the support does not open a way on: the same dialog is still there.
        game.See(GatesShut);
        Assert.Contains("critical%20component", ((FakePlatformServices)pc.Get<IOperatingSystemServices>()).Opened!.AbsoluteUri);
        Assert.Equal((77, false), (pc.ReadSave()!.playerData.gold, pc.Get<ISaveGameService>().IsSavingEnabled));
    }

    [Fact]
    public void A_start_that_is_cut_off_at_any_step_harms_no_save()
    {
        pc.PlayFirstDay(gold: 77);
        // Cuts the start off after 0, 3, 6 and so on up to 21 frames, at most .35 s at 60 frames
        // per second. Even numbers pause the window and odd ones resume it, so both events meet an
        // unfinished start.
        for (var frames = 0; frames < 24; frames += 3)
        {
            pc.Start().Host.Run(seconds: frames / 60.0);
            pc.Get<Application>().Pause(frames % 2 == 0);
            pc.Close();
        }
        pc.Start();
        Assert.Equal(77, pc.AwaitHome().gold);
    }

    [Fact]
    public void Every_pause_saves_and_a_playing_day_counts_once_even_after_a_wrong_clock()
    {
        pc.Start().Tap("I agree").Tap("New game");
        var (player, window, clock, random) = (pc.AwaitHome(), pc.Get<Application>(), pc.Get<ITimeProvider>(), new Random(4));
        // A set, because an absence lasts 0 to 29 hours and may end on the same day, which must
        // not count twice. The fixed seed gives the same absences in every run.
        HashSet<DateTime> days = [clock.Today];
        for (var visit = 1; visit <= 12; visit++)
        {
            player.data.gold = visit;
            Away(TimeSpan.FromHours(random.Next(30)));
            days.Add(clock.Today);
            // The gold is read from the disk, not from the player, so it shows that each pause has
            // written a save.
            Assert.Equal((visit, days.Count), (pc.ReadSave()!.playerData.gold, player.data.numOfDaysPlaying));
        }

        Away(TimeSpan.FromDays(365));
        Away(TimeSpan.FromDays(-365));
        // The jump a year ahead counts as one day, and the return to a day already counted adds
        // none.
        Assert.Equal(days.Count + 1, player.data.numOfDaysPlaying);
        Away(TimeSpan.FromDays(1));
        // The next real day counts again, although it lies before the date that the wrong clock
        // had shown.
        Assert.Equal(days.Count + 2, player.data.numOfDaysPlaying);

        void Away(TimeSpan time)
        {
            window.Pause(true);
            pc.Game.Pass(time);
            window.Pause(false);
        }
    }

    /// <summary>
    /// Minutes are relative to now. An end in 130 minutes is announced as about 3 hours, while 20
    /// minutes or no end give "soon". Maintenance that has not begun, is over or asks for a higher
    /// level than a new player has shows nothing. A reset counts only if its time is still to come.
    /// </summary>
    [Theory]
    [InlineData("maintenance", -1, 130, 0, "*again in about 3 hours.")]
    [InlineData("maintenance", -1, null, 0, "*open again soon.")]
    [InlineData("maintenance", -1, 20, 0, "*open again soon.")]
    [InlineData("maintenance", 5, 130, 0, null)]
    [InlineData("maintenance", -9, -1, 0, null)]
    [InlineData("maintenance", -1, 130, 2, null)]
    [InlineData("forceReset", 5, null, 0, "*Please restart the game.")]
    [InlineData("forceReset", -5, null, 0, null)]
    public void The_server_may_end_the_visit(string entry, int fromMinute, int? toMinute, int minPlayerLevel, string? expected)
    {
        pc.Start().Tap("I agree").Tap("New game");
        pc.AwaitHome();
        var now = pc.Get<ITimeProvider>().Now.toRoundedTimestamp();
        // If toMinute is null, the whole sum is null and becomes 0, which stands for no end. A
        // fromMinute of -1 gives now minus 60,000 milliseconds.
        var (from, to) = (now + fromMinute * 60_000L, now + toMinute * 60_000L ?? 0);
        pc.Cloud.World.Transact(() => pc.Cloud.World.Store.Write("system/status", JsonNode.Parse(
            $$"""{ "lastUpdate": 1, "{{entry}}": { "startTime": {{from}}, "time": {{from}}, "endTime": {{to}}, "filter": { "minPlayerLevel": {{minPlayerLevel}} } } }""")!));
        pc.Game.Host.Run(seconds: 1);

        var dialog = pc.Game.Stack.TopScreen as CharacterAlertDialog;
        Assert.Equal(expected is not null, dialog is { IsSystemModal: true });
        // Drops the leading star, which is not part of the text, and compares only the end of the
        // message.
        if (expected is not null) Assert.EndsWith(expected[1..], dialog!.DialogText.Text);
    }

    [Fact]
    public void A_cutscene_puts_the_kingdom_to_sleep_until_it_is_over()
    {
        const string AnyScene = ChooseLanguageScene.Name;
        pc.Start().Tap("I agree").Tap("New game");
        pc.GoHome();
        var (cutscenes, finished) = (pc.Get<CutsceneNavigator>(), "");
        cutscenes.onCutsceneFinished += name => finished += name;

        // Posted to the game's loop, so that it runs there as the game's own calls do and not in
        // the middle of the test's code.
        pc.Game.Host.Scene.Loop.Post(_ => cutscenes.ShowCutscene(AnyScene), null);
        pc.Game.Miss("Battle");
        // Ends the cutscene by hand under a name other than the scene's, so "Fire" below shows
        // that the event passes on the name given here.
        pc.Game.Host.Scene.Loop.Post(_ => cutscenes.handleCutsceneFinished(new("Fire", AnyScene) { backToMapOnFinish = true }), null);

        pc.Game.See("Battle");
        Assert.Equal("Fire", finished);
    }

    /// <summary>
    /// The cast throws if another kind of screen is on top, so wait with See for the dialog before
    /// using this.
    /// </summary>
    CharacterAlertDialog Dialog => (CharacterAlertDialog)pc.Game.Stack.TopScreen!;

    /// <summary>
    /// Sorted names with their contents as text, so two lists are equal only if names and bytes
    /// are. Files ending in .spare are left out and may change.
    /// </summary>
    string[] Files() => [.. pc.Disk.Names.Where(name => !name.EndsWith(".spare")).Order().Select(name => $"{name} {Convert.ToBase64String(pc.Disk.Read(name))}")];
    /// <summary>
    /// Keeps the first half of each file, for example 50 of 101 bytes. ToList fixes the names
    /// first, because they may come straight from the disk that is being changed.
    /// </summary>
    void Damage(IEnumerable<string> names) => names.ToList().ForEach(name => pc.Disk.Damage(name, bytes => bytes[..(bytes.Length / 2)]));

    /// Creates a save with two heroes and without a user.
    void PlayAsNobody()
    {
        // Works directly on the computer's disk, without a start. The user history must be cleared
        // before the save is written, or the file would still name an owner.
        using var before = new Household(pc.Disk, content: RealContent.Tables);
        before.Flow.SetInitialParty(18, RealContent.IdOf("pip"));
        before.Player.data.userIDsHistory.Clear();
        before.Saves.AppGoingToBackgroundSave();
    }

    /// <summary>
    /// Signs in first, then connects the game to that account. As PlayFirstDay calls this before it
    /// closes the game, the link is part of the last save.
    /// </summary>
    void LinkAccount()
    {
        pc.Game.Host.Run(() => pc.Cloud.SignIn("Rowan"));
        pc.Game.Host.Run(async () =>
        {
            await pc.Get<ICloudLinkProvider>().Connect(false, true, isSilent: true);
        });
    }

    /// <summary>
    /// Must stay unsealed and keep its parameterless constructor, because DispatchProxy.Create
    /// derives the proxy's class from it at run time.
    /// </summary>
    public class Broken : DispatchProxy
    {
        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args) => throw new InvalidOperationException("Broken");
    }
}

/*
 * Plays one person at one simulated computer, with random choices drawn from the dice that the
 * walk passes in. GoHome is the centre: it starts the game if needed, then advances it in small
 * steps and answers whichever screen is on top until the home screen stays quiet. The actions,
 * such as playing, linking or deleting an account, begin with GoHome and go on only if it
 * succeeds. Game time passes through Pass, which also turns errors of the game into exceptions. A
 * kingdom is recognised by a number stored in its save, and choices that abandon one are reported
 * to the walk.
 */
using System.Diagnostics;
using System.Text.Json;
using Game.Cloud;
using Game.CloudSaves;
using Game.CloudSaves.Linking;
using Game.Saves;
using Game.Saves.Files;
using Game.Screens;
using Game.Screens.Dialogs;
using Game.Shell;
using Game.Shell.Start;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Network;
using Tests.Network;
using Tests.Shell;

namespace Tests.Walks;

/// Somebody at a computer, who answers whatever the game asks on the way home.
sealed class AccountWalkPlayer(AccountWalk walk, string name, OpenServer server) : IDisposable
{
    public const string SignInFile = "entry.json";

    /// Seconds of the game.
    const double Patience = 200;

    readonly Computer computer = new(server);
    readonly HashSet<int> seen = [];
    /// <summary>
    /// The latest conflict, kept from the event for Choose, which needs both saves to know which
    /// kingdom is given up. Start clears it.
    /// </summary>
    ConflictResolutionArgs? question;
    /// <summary>
    /// Has to be set before the game asks for an account, since AnswerName types it and also
    /// derives the password from it.
    /// </summary>
    string? typedName;
    bool wantsNewKingdom;

    /// For somebody who only looks for the kingdom of this name.
    public string? OnlyName { get; init; }

    /// The kingdoms in which this player was, or between which he had to choose, since the last start.
    public IReadOnlySet<int> Seen => seen;
    public bool WasAsked => question != null;

    /// <summary>
    /// Zero means that the game is not running, has no save yet, or has a save without a mark.
    /// </summary>
    public int Kingdom => computer is { IsRunning: true, Player.savedData: { } save } ? KingdomOf(save) : 0;
    public string? UserId => computer.Get<IFirebaseManager>() is { IsAuthenticated: true } backend ? backend.UserId : null;
    public string? KeptUserId => Find(SignInFile) is [var file] ? JsonSerializer.Deserialize<SignInResponse>(computer.Disk.Read(file))!.UserId : null;

    PlayedGame Game => computer.Game;

    /// A mark that the game leaves alone.
    public static int KingdomOf(PlayerSaveData save) => save.playerData.claimedMsgKeys is [var number] ? int.Parse(number) : 0;

    /// <summary>
    /// Looks at the running game first and then at the save on disk, so it also answers for a
    /// closed computer.
    /// </summary>
    public bool Has(int kingdom) =>
        Kingdom == kingdom || Find(SaveFolder.PLAYER_DATA_FILE_NAME) is [var file] && KingdomOf(SaveCodec.Decode(computer.Disk.Read(file))) == kingdom;

    public override string ToString() => name;

    /// False if the player leaves on the way, or has no kingdom. Without dice he is patient, begins none, and leaves open which one stays.
    public bool GoHome(Random? dice)
    {
        if (!computer.IsRunning) Start();
        // One time in eight the player gives up after 1 to 39 further steps. Otherwise the counter
        // is so large that the 1000 steps of the loop can't use it up.
        var (patience, quiet, tries) = (dice?.Next(8) == 0 ? dice.Next(1, 40) : int.MaxValue, 0, 0);
        for (var time = 0.0; time < Patience; time += .2)
        {
            Pass(.2);
            if (patience-- == 0)
            {
                Leave(dice!);
                return false;
            }
            var top = Game.Stack.TopScreen;
            // The order of these branches matters: a quitting game is restarted before any screen
            // is touched, and the special dialogs come before the general alert, whose accept
            // button would otherwise be clicked without a choice.
            if (computer.Get<Application>().IsQuitting) Restart();
            else if (Game.Stack.IsScreenAboutToShow || AnswerName()) quiet = 0;
            else if (top is CloudConflictDialogView choice)
            {
                if (!Choose(choice, dice)) return false;
            }
            else if (Game.Shown<LanguageSelectorAndTos>() is { agreeButton.Object.IsActive: true, IsDisplayedInStack: true } terms) terms.agreeButton.Click();
            else if (Game.Shown<StartupSignInMenu>() is { newGamePanel.IsActive: true } menu && !IsConnecting(menu, top))
            {
                if (!GoOn(menu, top as CharacterAlertDialog, dice, tries++)) return false;
            }
            else if (top is CharacterAlertDialog { AcceptButton: { Interactable: true, Object.IsActive: true } accept }) accept.Click();
            else if (computer.IsAtHome && computer.Player != null && ++quiet > 8)
            {
                // Reached after nine counted steps at home, because a dialog may still open
                // shortly after arrival. A new screen or a question for a name starts the count
                // again.
                if (Kingdom == 0 && dice != null) Found();
                seen.Add(Kingdom);
                walk.Tell($"    {name} is in kingdom {Kingdom} as {UserId ?? "nobody"}");
                return true;
            }
        }
        throw new InvalidOperationException($"{name} is stuck at: {string.Join(" | ", Game.Host.StageInspector.Words.Take(12))}");
    }

    public void Play(Random dice)
    {
        if (!GoHome(dice)) return;
        computer.Player!.data.playerXp += dice.Next(1, 60);
        for (var saves = dice.Next(1, 5); saves > 0; saves--) Save(isUrgent: dice.Next(2) == 0);
        if (dice.Next(2) == 0) Pass(35);
    }

    public void Restart(Random dice)
    {
        Close();
        GoHome(dice);
    }

    /// In the profile.
    public void Link(Random dice)
    {
        if (!GoHome(dice)) return;
        (typedName, wantsNewKingdom) = (walk.AnyName(dice), true);
        // The name and the wish for a new kingdom are set beforehand because InProfile answers the
        // account dialogs while it waits. Conflicts are not answered there, so GoHome follows.
        InProfile(profile => profile.LinkedName == null, profile => profile.HandleClick(false, false));
        GoHome(dice);
    }

    public void Unlink(Random dice)
    {
        if (GoHome(dice)) InProfile(profile => profile.LinkedName != null, profile => profile.Disconnect());
    }

    public void DeleteAccount(Random dice)
    {
        if (!GoHome(dice)) return;
        // Read before the deletion, since the property returns zero once the computer is closed.
        var kingdom = Kingdom;
        if (!Await(() => computer.Get<IGameDataManager>().DeleteAccount()))
        {
            GoHome(dice);
            return;
        }
        walk.Tell($"    {name} has deleted the account of kingdom {kingdom}");
        Close();
        LoseSettings();
        walk.GiveUp(this, kingdom);
    }

    public void Pass(double seconds)
    {
        if (!computer.IsRunning) return;
        Game.Enter();
        // The stopwatch covers the whole call, so all steps together wait at most about 300 ms of
        // real time for the network. The limit of .001 keeps rounding errors from adding another
        // step: .2 seconds are two steps of .1.
        for (var answers = Stopwatch.StartNew(); seconds > .001; seconds -= .1)
        {
            while (computer.Remote is { IsQuiet: false } && answers.ElapsedMilliseconds < 300)      // the network takes real time
            {
                // Lets continuations of finished requests run without advancing game time.
                Game.Host.Scene.Loop.FinishPosted();
                Thread.Sleep(1);
            }
            if (computer.Get<ILoadingProgressOverlay>().IsDisplaying()) Thread.Sleep(3);
            Game.Host.Run(Math.Min(seconds, .1));
            if (Game.Host.Errors is [var error, ..]) throw new InvalidOperationException($"{error}");
        }
    }

    /// The server has gone off or is back: the game notices at once.
    public void NoteServer()
    {
        if (!computer.IsRunning) return;
        Game.Enter();
        _ = computer.Get<IInternetConnectionManager>().RefreshConnectionStatusIfNeeded(force: true);
        // The comparison chain reads as (not reachable) == (server on), so it waits while the
        // game's view contradicts the walk. With the server off but still seen as reachable, it is
        // false == false, hence true, and the wait goes on for up to 8 real seconds.
        for (var waited = Stopwatch.StartNew(); computer.Remote!.Reachability == NetworkReachability.NotReachable == walk.IsServerOn && waited.Elapsed.TotalSeconds < 8;)
        {
            Game.Host.Scene.Loop.FinishPosted();
            Thread.Sleep(5);
        }
        // Asked again because the first request may have been answered with the old reachability.
        // The second after it gives the game time to react.
        _ = computer.Get<IInternetConnectionManager>().RefreshConnectionStatusIfNeeded(force: true);
        Pass(1);
    }

    public void Close() => End(computer.Close);

    public void Kill() => End(computer.Kill);

    public void Lose(string file)
    {
        // Closing comes first, so that a running game can't write the file again. The match is by
        // prefix, so files whose names merely begin with this one go too, and the list is copied
        // before anything is deleted.
        Close();
        foreach (var path in computer.Disk.Names.Where(path => Path.GetFileName(path).StartsWith(file)).ToList()) computer.Disk.Delete(path);
    }

    /// <summary>
    /// Forgets the settings and the remembered user but leaves the files on the disk, so a save can
    /// outlive its sign-in.
    /// </summary>
    public void LoseSettings()
    {
        Close();
        (computer.Settings, computer.RememberedUser) = (new(), null);
    }

    public void Dispose()
    {
        Kill();
        computer.Dispose();
    }

    /// <summary>
    /// While a connection is under way the button is hidden or the alert shows loading. GoHome then
    /// waits instead of counting another try.
    /// </summary>
    static bool IsConnecting(StartupSignInMenu menu, PresentableScreen? top) => !menu.newGameButton.Object.IsActive || top is CharacterAlertDialog { AcceptButton.IsLoading: true };

    /// <summary>
    /// Returns a list so that callers can match exactly one file with a pattern. None or several
    /// count as not found.
    /// </summary>
    IReadOnlyList<string> Find(string file) => [.. computer.Disk.Names.Where(path => Path.GetFileName(path) == file)];

    void Start()
    {
        // What was seen and asked belongs to one run of the game, so both are emptied before the
        // new run can raise a conflict.
        seen.Clear();
        question = null;
        computer.Start();
        computer.Get<ICloudConnectionViewModel>().OnConflictResolutionRequired += asked =>
        {
            question = asked;
            var (here, there) = (KingdomOf(asked.localSaveData), KingdomOf(asked.cloudSaveData));
            seen.UnionWith([here, there]);
            walk.Tell($"    {name} is asked: kingdom {here} here, or {there} from the cloud?");
        };
    }

    void Restart()
    {
        Close();
        Start();
    }

    void End(Action end)
    {
        if (!computer.IsRunning) return;
        Game.Enter();
        end();
    }

    void Leave(Random dice)
    {
        walk.Tell($"    {name} leaves in the middle");
        if (dice.Next(2) == 0) Kill();
        else Close();
    }

    /// False if the player leaves without an answer. Meanwhile the server may go off.
    bool Choose(CloudConflictDialogView choice, Random? dice)
    {
        if (dice?.Next(6) == 0) walk.SwitchServer(false);
        // Of the eight answers, 0 leaves, 1 and 2 take the cloud save, 3 and 4 the local one, and
        // 5 to 7 cancel. Without dice it is 7, so nothing is decided.
        var answer = dice?.Next(8) ?? 7;
        if (answer == 0)
        {
            Leave(dice!);
            return false;
        }
        if (answer > 4) choice.cancelButton.Click();
        else
        {
            var (here, there) = (KingdomOf(question!.localSaveData), KingdomOf(question.cloudSaveData));
            var isHere = answer > 2;
            (isHere ? choice.localSaveOption : choice.cloudSaveOption).button.Click();
            Pass(.2);
            choice.continueButton.Click();
            walk.Tell($"    {name} chooses {(isHere ? here : there)}");
            // If both saves carry the same kingdom, either choice keeps it and nothing is given
            // up.
            if (here != there) walk.GiveUp(isHere ? there : here);
        }
        Pass(1);
        return true;
    }

    /// Nobody is signed in. A save that waits for its account is looked for under each name.
    bool GoOn(StartupSignInMenu menu, CharacterAlertDialog? dialog, Random? dice, int tries)
    {
        // In the locked state the button offers support instead of a new game, so only signing in
        // helps. The names are then tried in turn, and running past the whole list without success
        // is an error.
        var isLocked = menu.newGameButton.Text == "Support";
        if (isLocked && tries > walk.Names.Count) throw new InvalidOperationException($"{name} is locked out");
        // Somebody who looks for one name stops after three tries. Without dice or such a name, an
        // offered new game means that there is no kingdom to return to.
        if (OnlyName != null && tries > 2 || dice == null && OnlyName == null && menu.newGameButton.Text == "New game") return false;
        typedName = OnlyName ?? (isLocked ? walk.Names[tries % walk.Names.Count] : walk.AnyName(dice ?? new(tries)));
        wantsNewKingdom = dice?.Next(2) == 0;
        if (dialog != null) dialog.AcceptButton.Click();
        else if (isLocked || OnlyName != null || tries < 2 && dice?.Next(2) == 0) menu.connectButtonView.Connect();
        else menu.newGameButton.Click();
        Pass(2);
        return true;
    }

    /// True if the game has asked for a name, its password, or whether a new one is meant.
    bool AnswerName()
    {
        if (Game.Stack.TopScreen is PlatformAccountDialog dialog)
        {
            // The password follows from the name, so the same account can be entered from another
            // computer. The dialog uses one field for both, and its secrecy tells which is wanted.
            dialog.newName.Text = dialog.newName.IsSecret ? $"open sesame {typedName}" : typedName!;
            dialog.connectButton.Click();
            return true;
        }
        if (Game.Stack.TopScreen is not CharacterAlertDialog alert || !alert.DialogText.Text.Contains("has no kingdom yet")) return false;
        (wantsNewKingdom ? alert.AcceptButton : alert.RejectButton).Click();
        Pass(.3);
        return true;
    }

    void InProfile(Func<ICloudConnectionViewModel, bool> test, Action<ICloudConnectionViewModel> tap)
    {
        var profile = computer.Get<ICloudConnectionViewModel>();
        CloudSyncStateChangedArgs? state = null;
        profile.OnRefreshRequired += Note;
        Pass(1);
        if (test(profile))
        {
            // Refreshes from the second before the tap must not count as its result, so only a
            // later one ends the wait. If none comes, the loop ends quietly after the patience
            // runs out.
            state = null;
            tap(profile);
            for (var time = 0.0; time < Patience && state == null; time += .1)
            {
                Pass(.1);
                if (!Game.Stack.IsScreenAboutToShow) AnswerName();
            }
            walk.Tell($"    {name} is linked to {profile.LinkedName ?? "no name"} {state?.errorMessage}");
        }
        profile.OnRefreshRequired -= Note;

        void Note(CloudSyncStateChangedArgs args) => state = args;
    }

    void Found()
    {
        // Writes the single key that KingdomOf later reads back, and saves at once so that the
        // mark is on the disk before the player goes on.
        computer.Player!.data.claimedMsgKeys = [$"{walk.FoundKingdom()}"];
        computer.Player.data.playerXp++;
        Save(isUrgent: true);
    }

    void Save(bool isUrgent) => Await(() => computer.Get<ISaveGameService>().TrySaveDurably(isUrgent));

    bool Await(Func<Task<bool>> work)
    {
        Game.Enter();
        // The work begins on the game's own loop and can only progress while Pass runs it, so
        // blocking on the task here would never end. The result is read once it has completed, and
        // a failure surfaces there.
        var task = Game.Host.Scene.Loop.Begin(work);
        for (var time = 0.0; !task.IsCompleted; time += .1)
        {
            if (time > Patience) throw new InvalidOperationException($"{name} waits without end");
            Pass(.1);
        }
        return task.Result;
    }
}

/*
 * Drives one computer of the account walk: it starts and closes the game, links and deletes
 * accounts, loses files and answers which kingdom to keep. Play, Link, Unlink and DeleteAccount
 * first call GoHome, which repeats Start and Choose until a kingdom is loaded. A kingdom is known
 * by a number that Begin takes from the walk and stores as the player's name, so that saves in
 * memory, on the disk and in the cloud can be compared. Kingdoms that an answer or a deletion may
 * destroy are reported to the walk with GiveUp.
 */
using System.Text.Json;
using Game.Cloud;
using Game.CloudSaves.Linking;
using Game.Saves;
using Game.Saves.Files;
using Network;
using Tests.Cloud;

namespace Tests.Walks;

/// A player at one computer, who answers the game's questions at random.
sealed class AccountWalkPlayer(AccountWalk walk, string name, Device device)
{
    public const string SignInFile = "entry.json";

    const int MostStarts = 12, MostFrames = 600;

    /// <summary>
    /// Repeated entries are weights: here, cloud and neither have 2 chances in 7 each, leaves has
    /// 1.
    /// </summary>
    static readonly string[] answers = ["here", "here", "cloud", "cloud", "neither", "neither", "leaves"];

    readonly HashSet<int> seen = [];
    /// <summary>
    /// The question that was answered last. IsAsked compares it with the device's conflict, so that
    /// GoHome doesn't answer it twice.
    /// </summary>
    ConflictResolutionArgs? answered;

    /// Set for a player who always signs in with this name.
    public string? OnlyName { get; init; }

    /// The kingdoms that the last call of GoHome led to or asked about.
    public IReadOnlySet<int> Seen => seen;
    /// <summary>
    /// Tells whether the last call of GoHome met a question. The walk's final check compares the
    /// kingdom with the account's only if not.
    /// </summary>
    public bool WasAsked { get; private set; }

    /// <summary>
    /// 0 means no kingdom: there is no player yet, or his name isn't a number because Begin hasn't
    /// run.
    /// </summary>
    public int Kingdom => device.Player?.savedData is { } save ? KingdomOf(save) : 0;
    /// <summary>
    /// Comes from the disk, so it is known while the game is off, and may differ from Kingdom while
    /// it runs.
    /// </summary>
    public int SavedKingdom => Read(SaveFileStore.PLAYER_DATA_FILE_NAME) is { } file ? KingdomOf(SaveCodec.Decode(file)) : 0;
    public string? UserId => device.Backend.UserId;
    public string? KeptUserId => Read(SignInFile) is { } file ? JsonSerializer.Deserialize<SignInResponse>(file)!.UserId : null;

    public static int KingdomOf(PlayerSaveData save) => int.TryParse(save.playerData.name, out var number) ? number : 0;

    public bool Has(int kingdom) => Kingdom == kingdom || SavedKingdom == kingdom;

    public override string ToString() => name;

    /// Starts the game if necessary, until the player is in a kingdom. False if he leaves before. Without dice he never leaves, and cancels all choices.
    public bool GoHome(Random? random)
    {
        seen.Clear();
        WasAsked = false;
        for (var starts = 0; starts < MostStarts;)
        {
            // A start is needed if the game is off, has last words, or has finished starting
            // without a player.
            if (!device.IsRunning || device.LastWords.Count > 0 || device is { IsStarting: false, Player: null })
            {
                // A running game that needs a restart is abandoned with a chance of 1 in 8, but
                // not without dice, as null never equals 0. Only starts are counted here, so
                // several questions within one start don't use up the limit.
                if (device.IsRunning && random?.Next(8) == 0 || !Start(random, starts++)) return false;
            }
            // Goes frame by frame to stop as soon as a question opens. A game that is still
            // starting after 600 frames fails the walk.
            for (var frames = 0; device.IsStarting && !IsAsked(); frames++)
                device.Frames(frames < MostFrames ? 1 : throw new InvalidOperationException($"{name} waits without end"));
            // After an answer the loop goes round again, since the game may have been killed or
            // may ask something else.
            if (IsAsked()) Choose(random);
            else if (device is { LastWords.Count: 0, Player: not null })
            {
                // A new kingdom needs its number before it is recorded as seen.
                if (Kingdom == 0) Begin();
                seen.Add(Kingdom);
                walk.Tell($"    {name} is in kingdom {Kingdom} as {UserId ?? "nobody"}");
                return true;
            }
        }
        // Using up all 12 starts is an error only while the server is on.
        return walk.IsServerOn ? throw new InvalidOperationException($"{name} is locked out") : false;
    }

    public void Play(Random random)
    {
        if (!GoHome(random)) return;
        for (var saves = random.Next(1, 5); saves > 0; saves--) device.Play(random.Next(1, 60), isUrgent: random.Next(2) == 0);
        if (random.Next(2) == 0) Pass(35);
    }

    public void Restart(Random random)
    {
        Close();
        GoHome(random);
    }

    public void Link(Random random)
    {
        if (!GoHome(random) || device.Get<ICloudConnectionViewModel>() is not { LinkedName: null } profile) return;
        device.WantsNewKingdom = true;
        device.Connect(AnyName(random)).Pass(20);
        walk.Tell($"    {name} asks for {device.Name}, and is linked to {profile.LinkedName ?? "no name"}. {device.LinkState?.errorMessage}");
        // Settles a question that linking may have raised, and starts the game if it has stopped.
        GoHome(random);
    }

    public void Unlink(Random random)
    {
        if (GoHome(random)) device.Do(device.Get<ICloudConnectionViewModel>().Disconnect).Pass(3);
    }

    public void DeleteAccount(Random random)
    {
        if (!GoHome(random)) return;
        // Read before the deletion, after which Kingdom may no longer give this number.
        var kingdom = Kingdom;
        if (device.Run(device.Get<IGameDataManager>().DeleteAccount))
        {
            walk.Tell($"    {name} has deleted the account of kingdom {kingdom}");
            LoseSettings();
            walk.GiveUp(this, kingdom);
        }
        else GoHome(random);
    }

    public void Pass(double seconds) => device.Pass(seconds);

    public void Close()
    {
        if (device.IsRunning) device.Close();
        Kill();
    }

    public void Kill() => device.Kill();

    public void Lose(string file)
    {
        // The game must be off first, as it could write the file again when it closes.
        Close();
        // Takes every file whose name begins like this, while Read wants the exact name. The list
        // is copied because Delete changes the files that are being searched.
        foreach (var path in device.Disk.Files.Keys.Where(path => Path.GetFileName(path).StartsWith(file)).ToList()) device.Disk.Delete(path);
    }

    public void LoseSettings()
    {
        Close();
        device.Settings.DeleteForGood();
    }

    /// Otherwise the game would notice only after a while whether the server is reachable.
    public void NoticeServer()
    {
        if (device.IsRunning) device.Do(() => device.Get<IInternetConnectionManager>().RefreshConnectionStatusIfNeeded(force: true)).Pass(1);
    }

    /// <summary>
    /// If no file matches, the default pair has a null value, which callers take for a missing
    /// file.
    /// </summary>
    byte[]? Read(string file) => device.Disk.Files.FirstOrDefault(known => Path.GetFileName(known.Key) == file).Value;

    string AnyName(Random random) => walk.Names[random.Next(walk.Names.Count)];

    /// Starts with the local save, or signs in with a name. Every second try uses the next name, since the save may wait for its account.
    bool Start(Random? random, int starts)
    {
        Close();
        // Without dice, a computer with no fixed name, sign-in or save has nothing to find, and a
        // start could only found another kingdom.
        if (random == null && OnlyName == null && KeptUserId == null && Read(SaveFileStore.PLAYER_DATA_FILE_NAME) == null) return false;
        device.WantsNewKingdom = random?.Next(2) == 0;
        // Odd starts go through the names: with Ansa and Bram, start 1 takes Ansa, 3 takes Bram
        // and 5 Ansa again. Even starts use no name, or with dice a random one half of the time.
        device.Name = OnlyName ?? (starts % 2 == 1 ? walk.Names[starts / 2 % walk.Names.Count] : random?.Next(2) == 0 ? AnyName(random) : null);
        device.SwitchOn();
        return true;
    }

    void Begin()
    {
        device.Data.name = $"{walk.CountKingdom()}";
        device.Play();
    }

    /// <summary>
    /// The comparison comes first, so the manager is only asked for when there is a new conflict.
    /// </summary>
    bool IsAsked() => device.Conflict != answered && device.Get<CloudConflictManager>().IsConflictOpen;

    /// Answers which kingdom to keep. The server may be switched off first.
    void Choose(Random? random)
    {
        var question = device.Conflict!;
        var (here, there) = (KingdomOf(question.localSaveData), KingdomOf(question.cloudSaveData));
        // Both kingdoms count as found, whatever the answer, since the player could have had
        // either.
        seen.UnionWith([here, there]);
        WasAsked = true;
        if (random?.Next(6) == 0) walk.SwitchServer(false);
        var answer = random == null ? "neither" : answers[random.Next(answers.Length)];
        walk.Tell($"    {name} is asked: kingdom {here} here, or {there} from the cloud? {answer}");
        var choice = device.Get<CloudConflictViewModel>();
        // Leaving doesn't mark the question as answered, so it can come again after the next
        // start.
        if (answer == "leaves") Kill();
        else if (answer == "neither")
        {
            // If the call fails, the question stays open and GoHome can answer it anew.
            if (device.Run(choice.Cancel)) answered = question;
        }
        else if (device.Run(() => choice.HandleConflictResolution(question, useLocal: answer == "here")))
        {
            answered = question;
            // The kingdom that wasn't chosen may vanish: with 2 here and 5 in the cloud, the
            // answer "here" gives up 5. Equal numbers lose nothing.
            if (here != there) walk.GiveUp(answer == "here" ? there : here);
        }
    }
}

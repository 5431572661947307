using Backend;
using Backend.Store;
using Game.Saves.Files;
using Tests.Cloud;

namespace Tests.Walks;

/// Players on two or three computers, with up to three account names and a server that is switched off, loses its data or is restored from a copy.
/// A kingdom may only be lost if a player gives it up, or if the last file that leads to it is deleted.
sealed class AccountWalk : RandomWalk
{
    /// Without the usual limits on requests.
    static readonly string[] serverSettings =
    [
        "--Logging:LogLevel:Default=None",
        "--Limits:SignUpsPerAddressAndHour=100000", "--Limits:GuessesPerAddressAndHour=100000", "--Limits:CallsPerSecond=100000", "--Limits:CallsAtOnce=100000",
        "--Limits:FilesPerAddressAndSecond=10000", "--Limits:ConnectionsPerAddress=10000",
    ];

    readonly List<AccountWalkPlayer> players = [];
    readonly HashSet<int> expendable = [];
    readonly string folder = Path.Combine(Path.GetTempPath(), $"walk-{Guid.NewGuid()}");
    Sky sky = null!;
    int kingdoms, worlds, copies;

    public override IReadOnlyList<WalkAction> Actions =>
    [
        new("Play", 10, random => Any(random).Play(random)),
        new("Restart", 10, random => Any(random).Restart(random)),
        new("Close", 4, random => Any(random).Close()),
        new("Kill", 3, random => Any(random).Kill()),
        new("Link", 9, random => Any(random).Link(random)),
        new("Unlink", 3, random => Any(random).Unlink(random)),
        new("DeleteAccount", 5, random => Any(random).DeleteAccount(random)),
        new("Wait", 4, random => players.ForEach(player => player.Pass(random.Next(5, 150)))),
        new("LoseSave", 3, random => Destroy(() => Any(random).Lose(SaveFileStore.PLAYER_DATA_FILE_NAME))),
        new("LoseSignIn", 3, random => Destroy(() => Any(random).Lose(AccountWalkPlayer.SignInFile))),
        new("LoseSettings", 2, random => LoseSettings(Any(random))),
        new("BeginAnew", 6, BeginAnew),
        new("ServerOff", 5, _ => SwitchServer(false)),
        new("ServerOn", 7, _ => SwitchServer(true)),
        new("ServerForgets", 1, _ => ReplaceWorld(copy: null)),
        new("ServerIsCopied", 2, _ => Ask(world => world.Store.CopyTo(PathOf(++copies)))),
        new("ServerGoesBack", 2, _ => ReplaceWorld(copies == 0 ? null : PathOf(copies))),
    ];

    public IReadOnlyList<string> Names { get; private set; } = [];
    public bool IsServerOn { get; private set; } = true;

    public override void Begin(Random random)
    {
        Directory.CreateDirectory(folder);
        sky = new(isPeopled: false, isServed: true, serverSettings: serverSettings);
        Names = [.. new[] { "Ansa", "Bram", "Cleo" }.Take(random.Next(1, 4))];
        for (var count = random.Next(2, 4); players.Count < count;) players.Add(new(this, $"{(char)('A' + players.Count)}", sky.Add()));
    }

    public override void Check() => players.ForEach(player => player.Pass(1));

    /// Starts the game on every computer, and on a new one for each name. Every kingdom that wasn't given up must be found.
    public override void End()
    {
        SwitchServer(true);
        players.ForEach(player => player.Close());
        var found = new HashSet<int>();
        var kingdomOfUser = new Dictionary<string, int>();
        foreach (var player in players) Visit(player);
        foreach (var (name, _, _) in Accounts().Where(account => account.Name != null))
            if (!Visit(new(this, $"who looks for {name}", sky.Add()) { OnlyName = name })) throw new InvalidOperationException($"{name} leads nowhere");
        if (Enumerable.Range(1, kingdoms).Except(found).Except(expendable).ToList() is [var lost, ..]) throw new InvalidOperationException($"Kingdom {lost} is lost");

        bool Visit(AccountWalkPlayer player)
        {
            var isHome = player.GoHome(random: null);
            found.UnionWith(player.Seen);
            if (isHome && player is { UserId: { } user, WasAsked: false })
            {
                player.Pass(40);
                var other = kingdomOfUser.GetValueOrDefault(user, Accounts().Find(account => account.UserId == user).Kingdom);
                if (other != player.Kingdom && !expendable.Overlaps([other, player.Kingdom]))
                    throw new InvalidOperationException($"{player} is in kingdom {player.Kingdom}, the account has {other}, and nobody is asked");
                kingdomOfUser[user] = other;
            }
            player.Close();
            return isHome;
        }
    }

    public override void Dispose()
    {
        if (!IsServerOn) sky.Server!.OpenAgain();
        sky.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    public int CountKingdom() => ++kingdoms;

    public void GiveUp(int kingdom)
    {
        if (kingdom > 0 && expendable.Add(kingdom)) Tell($"    kingdom {kingdom} may vanish");
    }

    /// For a deleted account. Its kingdom isn't lost if another computer has it, too.
    public void GiveUp(AccountWalkPlayer player, int kingdom)
    {
        if (!players.Exists(other => other != player && other.Has(kingdom))) GiveUp(kingdom);
    }

    public void SwitchServer(bool isOn)
    {
        if (isOn == IsServerOn) return;
        if (isOn) sky.Server!.OpenAgain();
        else sky.Server!.Close();
        IsServerOn = isOn;
        players.ForEach(player => player.NoticeServer());
    }

    string PathOf(int copy) => Path.Combine(folder, $"{copy}.db");

    AccountWalkPlayer Any(Random random) => players[random.Next(players.Count)];

    /// A player loses the save while the server is off, and begins a new kingdom.
    void BeginAnew(Random random)
    {
        var player = Any(random);
        SwitchServer(false);
        Destroy(() => player.Lose(SaveFileStore.PLAYER_DATA_FILE_NAME));
        player.Play(random);
        player.Close();
        SwitchServer(true);
        player.GoHome(random);
    }

    /// The settings tell which save was uploaded last. Without them, a kingdom that was chosen but not uploaded may be replaced by the more advanced one.
    void LoseSettings(AccountWalkPlayer player)
    {
        player.LoseSettings();
        if (Accounts().Exists(account => account.UserId == player.KeptUserId && account.Kingdom != player.SavedKingdom)) GiveUp(player.SavedKingdom);
    }

    /// The new world draws other user ids than those before it.
    void ReplaceWorld(string? copy) => Destroy(() =>
    {
        var store = BackendStoreFactory.InMemory(copy);
        for (var i = 0; i <= worlds; i++) store.CreateSeed();
        worlds++;
        SwitchServer(false);
        sky.Server!.Replace(new Sky(store, isPeopled: false).World);
        SwitchServer(true);
    });

    /// Kingdoms that can't be reached any more afterwards don't count as lost.
    void Destroy(Action destroy)
    {
        destroy();
        var accounts = Accounts();
        for (var kingdom = 1; kingdom <= kingdoms; kingdom++)
            if (!players.Exists(player => player.Has(kingdom))
                && !accounts.Exists(account => account.Kingdom == kingdom && (account.Name != null || players.Exists(player => player.KeptUserId == account.UserId)))) GiveUp(kingdom);
    }

    List<(string? Name, string UserId, int Kingdom)> Accounts()
    {
        List<(string?, string, int)> accounts = [];
        Ask(world =>
        {
            foreach (var account in world.Store.Children("accounts"))
                if (world.Store.ReadObject($"UserSaveFiles/{account.Key}/data.sdm") is { } save)
                    accounts.Add(((string?)account.Parse()["platformName"], account.Key, AccountWalkPlayer.KingdomOf(SaveCodec.Decode(save))));
        });
        return accounts;
    }

    void Ask(Action<World> question) => sky.Server!.Host.Do(world =>
    {
        question(world);
        return true;
    }).Wait();
}

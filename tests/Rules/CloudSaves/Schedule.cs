using Game.CloudSaves.Linking;
using Game.Saves;
using Game.Saves.Files;
using Tests.Cloud;

namespace Tests.CloudSaves;

/// Random sequences of actions on two or three devices with a cloud: playing, going offline, kills, restarts, linking and choosing a save. Each play creates a
/// mark that follows the previous one. A save stores its last mark as its number of days.
sealed class Schedule(int seed)
{
    const int Steps = 40;
    const string Name = "Ansa";

    readonly Random random = new(seed);
    readonly List<int> parents = [0];
    readonly List<Device> devices = [];
    readonly HashSet<string> users = [];
    readonly HashSet<int> kingdomsOfNobody = [];
    readonly HashSet<int> givenUp = [];                           // an old dialog can restore a rejected save, but not permanently
    readonly Dictionary<byte[], int> marks = [];
    readonly Dictionary<Device, int> rejected = [];
    readonly List<string> story = [];
    HashSet<int> living = [];
    Sky sky = null!;
    int choicesForLocal, answers;

    /// How often a save was replaced by one that isn't based on it, and how often the player has chosen.
    public int Losers { get; private set; }
    public int Choices { get; private set; }

    /// Returns the first mistake. Null if there is none.
    public string? Run()
    {
        using var world = sky = new();
        try
        {
            Begin();
            for (var step = 0; step < Steps; step++) Act(devices[random.Next(devices.Count)]);
            ComeToRest();
            return null;
        }
        catch (Exception e) { return $"seed {seed}: {(e is InvalidDataException ? e.Message : e)}\n{string.Join(", ", story)}"; }
    }

    void Begin()
    {
        devices.Add(Play(sky.Playing(linkedAs: Name)).Pass(3));
        for (var more = random.Next(1, 3); more > 0; more--)
        {
            var device = sky.Add();
            device.Name = random.Next(2) == 0 ? Name : null;      // otherwise it begins its own game
            if (random.Next(3) == 0) PlayAsNobody(device, devices[0].InCloud!);
            else Play(device.Start()).Pass(3);
            devices.Add(device);
        }
        Check();
    }

    void Act(Device device)
    {
        sky.Clock.Now = sky.Clock.Now.AddMinutes(random.Next(-60, 600));
        var deed = random.Next(12);
        story.Add($"{devices.IndexOf(device)}:{deed}");
        if (!device.IsRunning || device.LastWords.Count > 0 || device is { IsStarting: false, Player: null }) device.SwitchOn();
        else if (deed == 0) device.Kill();
        else if (deed == 1)
        {
            if (device.Player != null && random.Next(3) == 0 && MarkOf(device.SaveFile) == MarkInCloud(device.UserId)) BeginAnew(device);
            device.SwitchOn();
        }
        else if (deed == 2) device.GoOnline(!device.IsOnline);
        else if (deed == 3) Pass(device, frames: 3 * 125);
        else if (device.Get<CloudConflictManager>().IsConflictOpen && device.Conflict != null) Choose(device);
        else if (device.IsStarting) Pass(device, frames: 10);
        else if (deed == 4) device.Look();
        else if (deed < 7 && device.Get<ICloudConnectionViewModel>().LinkedName == null) Pass(device.Connect(Name, maySwitch: true), frames: random.Next(20));
        else Play(device);
        Check();

        for (var turns = random.Next(8); turns > 0; turns--) Pass(devices[random.Next(devices.Count)], frames: 1);
    }

    void Choose(Device device, bool mayCancel = true)
    {
        if (device.Conflict is not { } conflict) return;
        var (viewModel, choice) = (device.Get<CloudConflictViewModel>(), random.Next(mayCancel ? 0 : 1, 3));
        var (local, cloud) = (conflict.localSaveData.playerData.numOfDaysPlaying, conflict.cloudSaveData.playerData.numOfDaysPlaying);
        story.Add($"chooses {choice}");
        Choices++;
        if (choice == 0)
        {
            device.Run(viewModel.Cancel);
            if (device.Player == null) device.Name = null;        // a save without a user continues with its own account
            return;
        }
        _ = device.Begin(() => viewModel.HandleConflictResolution(conflict, useLocal: choice == 1));
        answers++;
        rejected[device] = RootOf(choice == 1 ? cloud : local);
        if (choice == 1) choicesForLocal++;
    }

    /// Begins a game without an account, since none was available.
    void PlayAsNobody(Device device, PlayerSaveData save)
    {
        parents.Add(0);
        kingdomsOfNobody.Add(parents.Count - 1);
        save.playerData.userIDsHistory.Clear();
        (save.playerData.numOfDaysPlaying, save.playerData.playerXp, save.savesCounter) = (parents.Count - 1, random.Next(1, 90), random.Next(1, 9));
        device.SaveFile = CloudSaveTests.Pack(save);
    }

    /// Loses its save while the cloud isn't available.
    void BeginAnew(Device device)
    {
        story.Add("begins anew");
        var save = device.InCloud!;
        device.Kill();
        device.Disk.Files.Clear();
        PlayAsNobody(device, save);
    }

    Device Play(Device device)
    {
        parents.Add(device.Data.numOfDaysPlaying);
        device.Data.numOfDaysPlaying = parents.Count - 1;
        for (var saves = random.Next(1, 4); saves > 0; saves--) device.Play(xp: random.Next(1, 50), isUrgent: random.Next(2) == 0);
        return device;
    }

    void Pass(Device device, int frames)
    {
        const int Watched = 20;
        for (var frame = 0; frame < Math.Min(frames, Watched) && device.IsRunning; frame++)
        {
            device.Frames(1);
            Check();
        }
        if (frames <= Watched) return;
        device.Frames(frames - Watched);
        Check();
    }

    /// After some restarts with a network, all devices of a user have the same save as the cloud.
    void ComeToRest()
    {
        const int MostRounds = 4;                                 // a save that was never uploaded first wins by its values, and then loses by its counter
        for (var round = 0; round < 2 || devices.Exists(IsApart); round++)
        {
            if (round == MostRounds) throw new InvalidDataException($"device {devices.FindIndex(IsApart)} and its cloud stay apart");
            foreach (var device in devices)
            {
                sky.Clock.Now = sky.Clock.Now.AddMinutes(1);
                device.Kill();
                device.GoOnline(true).SwitchOn();
                Pass(device, frames: 18);
                if (device is { IsStarting: true, Conflict: not null }) Choose(device, mayCancel: false);
            }
        }

        bool IsApart(Device device) => MarkOf(device.SaveFile) != MarkInCloud(device.UserId);
    }

    void Check()
    {
        foreach (var device in devices.Where(device => device.Player != null)) users.Add(device.UserId);
        HashSet<int> now = [.. devices.Select(device => MarkOf(device.SaveFile)), .. users.Select(MarkInCloud)];
        foreach (var lost in living.Where(mark => !now.Any(other => Follows(other, mark))))
        {
            Losers++;
            if (!KeptCopies().Any(copy => Follows(MarkOf(copy), lost))) throw new InvalidDataException($"mark {lost} is gone without a copy");
        }
        answers -= living.Where(mark => mark != 0).Select(KingdomOf).Except(now.Select(KingdomOf)).Count(givenUp.Add);
        if (answers < 0) throw new InvalidDataException("a kingdom has vanished without a question");
        living = now;

        // If two devices both insist on their own save, one of them is rejected.
        foreach (var (device, root) in rejected)
            if (choicesForLocal < 2 && RootOf(MarkOf(device.SaveFile)) == root) throw new InvalidDataException($"device {devices.IndexOf(device)} has back what it rejected");
    }

    IEnumerable<byte[]> KeptCopies() =>
    [
        .. devices.SelectMany(device => device.Disk.Files).Where(file => file.Key.Contains(".replaced-")).Select(file => file.Value),
        .. users.SelectMany(user => sky.World.Store.Versions($"UserSaveFiles/{user}")).Select(version => version.Bytes),
    ];

    int MarkOf(byte[]? save) => save == null ? 0 : marks.TryGetValue(save, out var known) ? known : marks[save] = SaveCodec.Decode(save).playerData.numOfDaysPlaying;

    int MarkInCloud(string user) => sky.World.Store.FindObject($"UserSaveFiles/{user}/data.sdm") is { } found ? int.Parse(found.Custom["num_of_days_playing"]) : 0;

    bool Follows(int mark, int earlier) => mark == earlier || (mark > earlier && Follows(parents[mark], earlier));

    /// 0 for all games that have begun with an account.
    int KingdomOf(int mark) => kingdomsOfNobody.Contains(RootOf(mark)) ? RootOf(mark) : 0;

    int RootOf(int mark) => parents[mark] == 0 ? mark : RootOf(parents[mark]);
}

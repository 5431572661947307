using System.Diagnostics;
using Game.Saves.Files;
using Infrastructure.Device;
using Network;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests;

/// The real program with an invisible window, controlled by text commands.
sealed class WholeGame : IDisposable
{
    /// Commands from "New game" to the first road: three attacks and a last dialog.
    public static readonly string Prologue = string.Concat(Enumerable.Repeat("tap hand\n", 7)) + "await Ha ha ha*\nrest 1\nclick 360 300\nawait You came back*\n";

    /// The game's speed. Higher than usual, since rendering takes the most time and nobody watches.
    const int Pace = 4;

    /// In seconds of game time. The game gives up before the test does, since it can describe its state.
    const int Patience = 300;

    /// The maximum number of steps from one place to another.
    const int MaxSteps = 30;

    /// A time zone in which it is noon now, for games that share a world. At midnight, the next day's reward would open between two steps.
    public static readonly string NoonZone = $"Etc/GMT{DateTime.UtcNow.Hour - 12:+0;-0;+0}";

    /// The maximum time without output, for a busy machine.
    static readonly TimeSpan timeout = TimeSpan.FromMinutes(15);

    readonly string folder;
    readonly Process game;
    readonly Task<string> errors;

    /// The home folder remains after the program. By default, the built program is started. The date is today, or noon of the given day.
    public WholeGame(DirectoryInfo home, string audioDriver = "dummy", string audioFile = "", ServerAddress? server = null, DateOnly? date = null, ProcessStartInfo? program = null)
    {
        folder = home.CreateSubdirectory(FolderOf(server)).FullName;
        var settings = Path.Combine(folder, "settings.json");
        if (!File.Exists(settings)) File.WriteAllText(settings, """{"allowMusic":"0","fpsSettings":"30","WindowWidth":"360","WindowHeight":"768"}""");      // upright, without music so that single clicks can be heard, and with few frames to leave time for other tests
        program ??= new(Path.Combine(AppContext.BaseDirectory, "../../Desktop/release/Thornvale"));
        program.ArgumentList.Add("--remote");
        if (server is not null) program.ArgumentList.Add($"--server={server.Uri}");
        if (date is not null) program.ArgumentList.Add($"--date={date:yyyy-MM-dd}");
        program.RedirectStandardInput = program.RedirectStandardOutput = program.RedirectStandardError = true;
        foreach (var (name, value) in new[]
        {
            ("XDG_DATA_HOME", home.FullName),
            ("TZ", server is null ? Environment.GetEnvironmentVariable("TZ") : NoonZone),
            ("SDL_VIDEO_DRIVER", "offscreen"),
            ("SDL_AUDIO_DRIVER", audioDriver),
            ("SDL_AUDIO_DISK_OUTPUT_FILE", audioFile),
            ("DOTNET_TieredPGO", "0"),                            // the test is over before this optimisation would pay off
        })
            program.Environment[name] = value;
        game = Process.Start(program)!;
        errors = game.StandardError.ReadToEndAsync();
        Tell($"pace {Pace}\npatience {Patience}");
    }

    /// The folder of its saves, relative to the home folder.
    public static string FolderOf(ServerAddress? server) => Path.Combine("Thornvale", server == null ? "" : Path.Combine("worlds", server.Folder));

    /// The save that the last run has left in the home folder.
    public static Household ReadSave(DirectoryInfo home)
    {
        var disk = new FakeDisk();
        var bytes = File.ReadAllBytes(Path.Combine(home.FullName, FolderOf(server: null), SaveFileStore.PLAYER_DATA_FILE_NAME));
        disk.Write(Path.Combine(VududuzAndroidUtils.FilesDirPath, SaveFileStore.PLAYER_DATA_FILE_NAME), bytes);
        return new(disk, content: RealContent.Tables);
    }

    public void Tell(string commands) => game.StandardInput.WriteLine(commands);

    /// Waits until one of these elements is visible, and returns the first one that is.
    public async Task<string> See(params string[] names)
    {
        Tell($"see {string.Join('|', names)}");
        return await NextSeen() ?? throw new InvalidOperationException($"The game has ended: {await errors}");
    }

    /// Taps these elements until the goal is visible. Closes news, which can open at any time.
    public Task ComeTo(string goal, params string[] ways) => Follow(goal, ["CloseButton", "Sunburst", .. ways]);

    /// Returns home step by step. Results can only be closed by their buttons, and packs that open automatically need a tap.
    public Task GoHome() => Follow("MainBattleButtonView", ["HomeButton", "CollectButton", "CloseButton", "Sunburst", "*"]);

    /// Closes the program. Returns its exit code and its error output.
    public async Task<(int ExitCode, string Errors)> Close()
    {
        Tell("close");
        while (await NextSeen() is not null) { }
        await game.WaitForExitAsync().WaitAsync(timeout);
        return (game.ExitCode, await errors);
    }

    public void Dispose()
    {
        if (!game.HasExited) game.Kill();
        game.WaitForExit();
        game.Dispose();
    }

    /// Taps the first visible element repeatedly until the goal is visible. If nothing leads there, the game gives up.
    async Task Follow(string goal, string[] ways)
    {
        for (var steps = 1; await See([goal, .. ways]) is var seen && seen != goal; steps++)
        {
            Tell(seen == "*" ? "key Escape\nrest .7" : $"try {seen}\nrest 1");
            if (steps == MaxSteps) Tell($"patience 0\nawait {goal}\npatience {Patience}");
        }
    }

    /// Null at the program's end. If the game gives up waiting, the test fails and its picture is kept.
    async Task<string?> NextSeen()
    {
        var tappables = new List<string>();
        while (await game.StandardOutput.ReadLineAsync().WaitAsync(timeout) is { } line)
        {
            if (line.StartsWith("stuck "))
            {
                var picture = Path.Combine(Picture.Folder, $"Stuck-{game.Id}.png");
                File.Copy(Path.Combine(folder, "stuck.png"), picture, overwrite: true);
                Assert.Fail($"{line}, kept as {picture}\n{string.Join('\n', tappables)}");
            }
            if (line.StartsWith("tappable ")) tappables.Add(line);
            else if (line.StartsWith("seen ")) return line["seen ".Length..];
        }
        return null;
    }
}

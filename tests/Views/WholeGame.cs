using System.Diagnostics;
using Game.Saves.Files;
using Infrastructure.Device;
using Network;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests;

/// The program as the player starts it, with a real window that nobody sees, played by lines of text.
sealed class WholeGame : IDisposable
{
    /// From "New game" to the road: three blows, and a last word.
    public static readonly string Prologue = string.Concat(Enumerable.Repeat("tap hand\n", 7)) + "await Ha ha ha*\nrest 1\nclick 360 300\nawait You came back*\n";

    /// Nobody looks on, and what is drawn costs the most.
    const int Pace = 4;

    /// In the game's seconds: it gives up first, as it can say where.
    const int Patience = 300;

    /// From one place to another.
    const int MostSteps = 30;

    /// Those who share a world play where it is noon: at midnight the gift of the new day would come between two steps.
    public static readonly string NoonZone = $"Etc/GMT{DateTime.UtcNow.Hour - 12:+0;-0;+0}";

    /// For a program that says nothing any more, on a machine that is busy with other things.
    static readonly TimeSpan timeout = TimeSpan.FromMinutes(15);

    readonly string folder;
    readonly Process game;
    readonly Task<string> errors;

    /// The home outlives the program, which is the one that was built if no other is given. It is today, or noon of the given date.
    public WholeGame(DirectoryInfo home, string audioDriver = "dummy", string audioFile = "", ServerAddress? server = null, DateOnly? date = null, ProcessStartInfo? program = null)
    {
        folder = home.CreateSubdirectory(FolderOf(server)).FullName;
        var settings = Path.Combine(folder, "settings.json");
        if (!File.Exists(settings)) File.WriteAllText(settings, """{"allowMusic":"0","fpsSettings":"30","WindowWidth":"360","WindowHeight":"768"}""");      // upright; a single click can be heard, and other tests have their turn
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
            ("DOTNET_TieredPGO", "0"),                            // a journey is over before what it learns would pay
        })
            program.Environment[name] = value;
        game = Process.Start(program)!;
        errors = game.StandardError.ReadToEndAsync();
        Tell($"pace {Pace}\npatience {Patience}");
    }

    /// For its saves, below the home.
    public static string FolderOf(ServerAddress? server) => Path.Combine("Thornvale", server == null ? "" : Path.Combine("worlds", server.Folder));

    /// What the last run has left in the home.
    public static Household ReadSave(DirectoryInfo home)
    {
        var disk = new FakeDisk();
        var bytes = File.ReadAllBytes(Path.Combine(home.FullName, FolderOf(server: null), SaveFileStore.PLAYER_DATA_FILE_NAME));
        disk.Write(Path.Combine(VududuzAndroidUtils.FilesDirPath, SaveFileStore.PLAYER_DATA_FILE_NAME), bytes);
        return new(disk, content: RealContent.Tables);
    }

    public void Tell(string commands) => game.StandardInput.WriteLine(commands);

    /// Waits until one of them is seen, and tells the first that is.
    public async Task<string> See(params string[] names)
    {
        Tell($"see {string.Join('|', names)}");
        return await NextSeen() ?? throw new InvalidOperationException($"The game has ended: {await errors}");
    }

    /// News may come before anything else, at any moment.
    public Task ComeTo(string goal, params string[] ways) => Follow(goal, ["CloseButton", "Sunburst", .. ways]);

    /// Step by step, as Escape leads back. From a battle's end only buttons do, and a pack that opens itself wants to be tapped.
    public Task GoHome() => Follow("MainBattleButtonView", ["HomeButton", "CollectButton", "CloseButton", "Sunburst", "*"]);

    /// Its exit code, and what it has complained of.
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

    /// Taps the first that is seen, again and again. Where that leads nowhere, the game gives up.
    async Task Follow(string goal, string[] ways)
    {
        for (var steps = 1; await See([goal, .. ways]) is var seen && seen != goal; steps++)
        {
            Tell(seen == "*" ? "key Escape\nrest .7" : $"try {seen}\nrest 1");
            if (steps == MostSteps) Tell($"patience 0\nawait {goal}\npatience {Patience}");
        }
    }

    /// None at the program's end. A wait that didn't end fails the test, and its picture is kept.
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

using System.Diagnostics;

namespace Tests;

/// The program as the player starts it, with a real window that nobody sees, played by lines of text.
sealed class WholeGame : IDisposable
{
    /// For one answer, on a machine that is busy with other things.
    static readonly TimeSpan patience = TimeSpan.FromMinutes(4);

    readonly Process game;
    readonly Task<string> errors;

    /// The home outlives the program.
    public WholeGame(DirectoryInfo home, string audioDriver = "dummy", string audioFile = "")
    {
        var settings = Path.Combine(home.CreateSubdirectory("Thornvale").FullName, "settings.json");
        if (!File.Exists(settings)) File.WriteAllText(settings, """{"allowMusic":"0"}""");      // so that a single click can be heard
        game = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "../../Desktop/release/Thornvale"), "--remote")
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment =
            {
                ["XDG_DATA_HOME"] = home.FullName,
                ["SDL_VIDEO_DRIVER"] = "offscreen",
                ["SDL_AUDIO_DRIVER"] = audioDriver,
                ["SDL_AUDIO_DISK_OUTPUT_FILE"] = audioFile,
            },
        })!;
        errors = game.StandardError.ReadToEndAsync();
    }

    public void Tell(string commands) => game.StandardInput.WriteLine(commands);

    /// Waits until one of them is seen, and tells the first that is.
    public async Task<string> See(params string[] names)
    {
        Tell($"see {string.Join('|', names)}");
        while (await game.StandardOutput.ReadLineAsync().WaitAsync(patience) is { } line)
            if (line.StartsWith("seen ")) return line["seen ".Length..];
        throw new InvalidOperationException($"The game has ended: {await errors}");
    }

    /// Its exit code, and what it has complained of.
    public async Task<(int ExitCode, string Errors)> Close()
    {
        Tell("close");
        await game.StandardOutput.ReadToEndAsync().WaitAsync(patience);
        await game.WaitForExitAsync().WaitAsync(patience);
        return (game.ExitCode, await errors);
    }

    public void Dispose()
    {
        if (!game.HasExited) game.Kill();
        game.WaitForExit();
        game.Dispose();
    }
}

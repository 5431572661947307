/*
 * Publishes the desktop program for up to three targets and checks the results as a player would
 * get them. Folders is shared by the tests and publishes a target when one first asks for it;
 * Begin then starts a new game from such a folder and inspects the save, while the test of the
 * sent folders only looks at their files. Run is the helper for outside commands, which must end
 * with exit code 0.
 */
using System.Diagnostics;
using Xunit;

namespace Tests.Shell;

/// Plays the published folders, without access to any other file of the game.
public sealed class WholeGamePublishedTests(WholeGamePublishedTests.Folders folders) : IClassFixture<WholeGamePublishedTests.Folders>
{
    /// <summary>
    /// The upper limit for a whole folder, in bytes. Half of it, 98,000,000, is the lower limit, so
    /// a folder that lacks a large part of its files fails too.
    /// </summary>
    const long MaxBytes = 196_000_000;

    [Fact]
    public async Task A_friend_begins_to_play_on_a_machine_without_the_games_fonts()
    {
        var fonts = Path.Combine(folders.Place.FullName, "fonts.conf");
        // This configuration names only a folder that doesn't exist, so fontconfig offers no
        // installed fonts to the program.
        await File.WriteAllTextAsync(fonts, "<fontconfig><dir>/nowhere</dir></fontconfig>");
        await Begin(new(Path.Combine(await folders.Here, "Thornvale")) { Environment = { ["FONTCONFIG_FILE"] = fonts } }, folders.Place);
    }

    [Theory]
    [InlineData("win-x64", "Thornvale.exe"), InlineData("linux-x64", "Thornvale")]
    public async Task The_folder_for_another_machine_is_soon_sent(string system, string program)
    {
        var files = new DirectoryInfo(await (system == "win-x64" ? folders.Windows : folders.Linux)).GetFiles("*", SearchOption.AllDirectories);
        Assert.Contains(files, file => file.Name == program);
        // Debug symbols, notes and the runtime's dump tool would only make the folder larger.
        Assert.DoesNotContain(files, file => file.Extension is ".pdb" or ".md" || file.Name == "createdump");
        Assert.Contains("SQLitePCLRaw.core", await File.ReadAllTextAsync(files.Single(file => file.Name == "LICENSES.txt").FullName));
        Assert.InRange(files.Sum(file => file.Length), MaxBytes / 2, MaxBytes);
    }

    [OnWindowsFact]
    public async Task A_friend_begins_to_play_on_Windows()
    {
        var drive = folders.Place.CreateSubdirectory("drive");
        // The prefix keeps Wine's drive inside the temporary place, away from the user's own, and
        // -all silences its debug messages, which would otherwise mix with the errors that Begin
        // expects to be empty.
        ProcessStartInfo Wine(params string[] words) => new("wine", words) { Environment = { ["WINEPREFIX"] = drive.FullName, ["WINEDEBUG"] = "-all" } };
        await Run(Wine("wineboot", "--init"));
        // Wine names the user's folder itself, so it is found as the only one besides Public.
        var user = Directory.GetDirectories(Path.Combine(drive.FullName, "drive_c", "users")).Single(user => Path.GetFileName(user) != "Public");
        await Begin(Wine(Path.Combine(await folders.Windows, "Thornvale.exe")), new(Path.Combine(user, "AppData", "Local")));
    }

    /// <summary>
    /// Home must be the folder in which the program makes its Thornvale folder: the temporary place
    /// on Linux, AppData/Local under Wine.
    /// </summary>
    static async Task Begin(ProcessStartInfo program, DirectoryInfo home)
    {
        using var game = new WholeGame(home, program: program);
        game.Tell($"tap I agree\ntap New game\n{WholeGame.Prologue}await Skip\nrest 1");
        Assert.Equal((0, ""), await game.Close());

        using var save = WholeGame.ReadSave(home);
        Assert.NotEmpty(save.Player.AllCharacters);
        // Only direct subfolders are searched, so the program of the same name in "here" isn't
        // met. A published folder must not be called Thornvale itself.
        var left = home.GetDirectories("Thornvale").Single();
        Assert.Single(left.GetFiles("*.day"));
        Assert.Empty(left.GetFiles("errors.txt"));
    }

    static async Task Run(ProcessStartInfo program)
    {
        program.RedirectStandardOutput = program.RedirectStandardError = true;
        using var running = Process.Start(program)!;
        // Both streams are read at the same time and before the wait; a process whose pipe is full
        // would otherwise block and never exit.
        var told = await Task.WhenAll(running.StandardOutput.ReadToEndAsync(), running.StandardError.ReadToEndAsync());
        await running.WaitForExitAsync();
        Assert.True(running.ExitCode == 0, string.Concat(told));
    }

    /// Published once for all tests, with the two commands from the README and the libraries that are already built.
    public sealed class Folders : IDisposable
    {
        /// <summary>
        /// Lazy starts each publication at most once, and tests that ask again await the same task.
        /// A failed publication is kept as well, so it fails each test that needs it.
        /// </summary>
        readonly Lazy<Task<string>> here, windows, linux;

        public Folders()
        {
            here = new(() => Publish("here", "--no-build"));
            windows = new(() => Publish("windows", "-r", "win-x64", "--self-contained", "-p:BuildProjectReferences=false"));
            linux = new(() => Publish("linux", "-r", "linux-x64", "--self-contained", "-p:BuildProjectReferences=false"));
        }

        public DirectoryInfo Place { get; } = Directory.CreateTempSubdirectory("thornvale-friends-");
        public Task<string> Here => here.Value;
        public Task<string> Windows => windows.Value;
        public Task<string> Linux => linux.Value;

        /// Wine continues to write there for a moment after its last program has ended.
        public void Dispose()
        {
            // Tries five times with a second between; the fifth IOException is passed on.
            for (var attempt = 1; ; attempt++)
            {
                try
                {
                    Place.Delete(recursive: true);
                    return;
                }
                catch (IOException) when (attempt < 5) { Thread.Sleep(1000); }
            }
        }

        async Task<string> Publish(string name, params string[] words)
        {
            var folder = Path.Combine(Place.FullName, name);
            // Four levels up from the test's output, for example from tests/bin/Debug/net to the
            // folder that holds tests and src.
            var sources = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../.."));
            await Run(new("dotnet", ["publish", "src/Desktop", "-o", folder, "-maxCpuCount:1", .. words]) { WorkingDirectory = sources });
            return folder;
        }
    }

    /// Uses Wine in place of Windows.
    sealed class OnWindowsFactAttribute : FactAttribute
    {
        public OnWindowsFactAttribute()
        {
            // Skip is set while the attribute is constructed, so without a file named wine in a
            // folder of PATH the test is reported as skipped, not failed.
            if (!Environment.GetEnvironmentVariable("PATH")!.Split(':').Any(folder => File.Exists(Path.Combine(folder, "wine"))))
                Skip = "No Wine is installed here.";
        }
    }
}

/*
 * Checks that uploads reported as done survive the sudden end of the uploading process. Run starts
 * Bench as a child that executes UploadForever, reads the generations it prints and kills it. It
 * then opens the child's database file and compares the stored object with Content, which both
 * processes derive from the generation alone.
 */
using System.Diagnostics;
using Backend;
using Backend.Store;
using Tests.Cloud;

/// Kills a process during its uploads many times, and checks the remaining files.
static class UploadKills
{
    const int Size = 250_000;

    [Benchmark("cloud kill", "kills the game while it uploads, and checks the files")]
    public static int Run(int times)
    {
        using var room = new SaveRoom();
        var file = Path.Combine(room.Folder, "world.db");
        for (var i = 1; i <= times; i++)
        {
            using var program = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Bench"), ["cloud", "upload", file]) { RedirectStandardOutput = true })!;
            // Waiting for the first number before scheduling the kill makes acknowledged at least
            // 1, so a missing object, found as 0, fails below.
            var (path, acknowledged) = (program.StandardOutput.ReadLine()!, long.Parse(program.StandardOutput.ReadLine()!));
            var isKilled = Task.Delay(Random.Shared.Next(1, 40)).ContinueWith(_ => program.Kill());
            while (program.StandardOutput.ReadLine() is { } line) acknowledged = long.TryParse(line, out var number) ? Math.Max(acknowledged, number) : acknowledged;
            isKilled.Wait();
            program.WaitForExit();

            using var store = BackendStoreFactory.Open(file);
            var found = store.FindObject(path)?.Generation ?? 0;
            // More than was acknowledged is fine, since the kill can fall between storing an
            // upload and printing its number.
            if (found < acknowledged || !store.ReadObject(path).AsSpan().SequenceEqual(Content(found)))
            {
                Console.WriteLine($"kill {i}: upload {acknowledged} was acknowledged; {found} is left, or not whole");
                return 1;
            }
            if (i % 20 == 0) File.Delete(file);                   // each run is a new user
        }
        Console.WriteLine($"killed {times} times while uploading, nothing lost");
        return 0;
    }

    [Benchmark("cloud upload", "uploads to a file until it is killed")]
    public static void UploadForever(string file)
    {
        var session = new Session(new Sky(BackendStoreFactory.Open(file)).World);
        var path = $"UserSaveFiles/{session.SignInAnonymously().UserId}/data.sdm";
        Console.WriteLine(path);
        // A number is printed only after Put has returned. The counter must match the store's own
        // generation, hence the new user.
        for (var generation = 1; ; generation++) Console.WriteLine(session.Put(path, Content(generation), new Dictionary<string, string>()).Generation);
    }

    static byte[] Content(long generation)
    {
        var bytes = new byte[Size];
        // The cast wraps, so generation 257 is filled with 1 again, but neighbouring generations
        // differ, which exposes a mixture of both.
        Array.Fill(bytes, (byte)generation);
        return bytes;
    }
}

using System.Diagnostics;
using Backend.Store;
using Game.Cloud;
using Game.CloudSaves;
using Game.Saves;
using Game.Saves.Files;
using Tests.Cloud;

/// Measures the frames during sign-in and uploads, with the game's own classes and a cloud save in a local file.
static class CloudTime
{
    const int Uploads = 200;

    [Benchmark("cloud", "measures the frames during sign-in and uploads of the save")]
    public static void Run()
    {
        using var room = new SaveRoom();
        var opening = Stopwatch.StartNew();
        using var sky = new Sky(BackendStoreFactory.Open(Path.Combine(room.Folder, "world.db")));
        Console.WriteLine($"file created and opened, on a worker in the game: {opening.ElapsedMilliseconds} ms");
        SignIn(sky);

        var device = sky.Playing();
        Upload(device, 250_000);
        Console.WriteLine($"main thread milliseconds per upload: {Upload(device, 750_000):0.00}");
    }

    /// Measures the first sign-in of the process, when its code isn't compiled yet, without the frame that creates the player.
    static void SignIn(Sky sky)
    {
        SaveCodec.WarmUp();                                       // as the program does on another thread
        var device = sky.Add(isWhole: true);
        device.SwitchOn();
        var (work, frames) = (TimeSpan.Zero, 0);
        for (; !device.Get<IFirebaseStateProvider>().IsLoggedIn; frames++)
        {
            var (player, start) = (device.Player, Stopwatch.GetTimestamp());
            if (device.Frames(1).Player == player) work += Stopwatch.GetElapsedTime(start);
        }
        Console.WriteLine($"signed in, compared and logged in: {frames} frames, {work.TotalMilliseconds:0} ms of work in them");
    }

    static double Upload(Device device, int size)
    {
        device.Data.name = Convert.ToBase64String(System.Security.Cryptography.RandomNumberGenerator.GetBytes(size));      // random, so that compression hardly reduces the size
        var times = new List<double>();
        for (var i = 0; i < Uploads; i++)
        {
            device.Play();
            var time = new Stopwatch();
            do
            {
                time.Start();
                device.Frames(1);
                time.Stop();
                Thread.Sleep(1);                                  // the upload waits for the disk between frames
            }
            while (device.Get<CloudUploader>().IsBusy);
            times.Add(time.Elapsed.TotalMilliseconds);
            if (device.InCloud!.savesCounter != device.Player!.savedData!.savesCounter) throw new InvalidOperationException("The save has not arrived.");
            Thread.Sleep(20);                                     // shorter than the half minute between the game's uploads
        }
        times.Sort();
        var kilobytes = device.Get<IDataFileSaver>().TryGetUploadSnapshot()!.bytes.Length / 1000;
        Console.WriteLine($"a save of {kilobytes} KB: median {times[Uploads / 2]:0.00}, 99 % within {times[Uploads * 99 / 100]:0.00} ms");
        return times[Uploads / 2];
    }
}

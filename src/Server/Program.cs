using System.Security.Cryptography;
using Backend.Store;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Storage;
using Microsoft.Extensions.Hosting;
using Server;

// The world lies in a folder of its own, beside the saves of whoever also plays here.
var folder = Path.Combine(VududuzAndroidUtils.FilesDirPath, "server");
using var mine = FolderLock.TryTake(folder);
if (mine == null)
{
    DefaultLogFormatter.Write(Console.Error, $"A server is running already in {folder}.");
    return 1;
}
BugsnagWrapper.Start(new CrashLog(Path.Combine(folder, "errors.txt")));
VududuzLogger.OnLogToExternalSink += (header, message, _) => DefaultLogFormatter.Write(Console.Error, $"{DateTime.Now:s} {header}: {message}");
try
{
    using var world = new WorldHost(GameRules.OpenWorld(StoreFile.Open(Path.Combine(folder, "world.db"))));
    await using var app = Serving.Build(world, args);
    world.Open();
    await app.StartAsync();
    DefaultLogFormatter.Write(Console.Out, $"Thornvale's world is open at {string.Join(", ", app.Urls)}");
    await app.WaitForShutdownAsync();
    return 0;
}
// The settings are wrong: an address, or its certificate.
catch (Exception e) when (e is UnsafeAddressException or FormatException or IOException or InvalidOperationException or CryptographicException)
{
    DefaultLogFormatter.Write(Console.Error, e.Message);
    return 1;
}

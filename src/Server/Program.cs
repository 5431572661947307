/*
 * Starts the program in one of three ways, depending on the arguments: it prints the help,
 * executes one operator command on the world's file, or runs the server until it is shut down or
 * its storage fails. The server path checks the settings, locks the folder, opens the world,
 * builds the web application around it and only then listens. Expected failures from all of these
 * paths end in one catch, which prints a single message. The exit code is 0 for success, and 1 or
 * 2 otherwise.
 */
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text.Json;
using Backend;
using Backend.Store;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Storage;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Server;

// In bytes, 1 MiB. With less free space than this, a failure is reported as a full disk.
const int MinRoom = 1 << 20;

// The world has its own folder, separate from the saves of a player on this machine.
var folder = Path.Combine(VududuzAndroidUtils.FilesDirPath, "server");
var file = Path.Combine(folder, "world.db");
try
{
    if (args is ["--help" or "-h" or "help"])
    {
        Console.WriteLine(HostCommands.Usage);
        return 0;
    }
    if (HostCommands.IsCommand(args))
    {
        // The variable redirects commands only; the server itself always opens the file in its own
        // folder.
        file = Environment.GetEnvironmentVariable("THORNVALE_BACKEND") is { Length: > 0 } path ? Path.GetFullPath(path) : file;
        // Restoring comes before the store is opened, since it replaces the file and takes the
        // folder's lock itself. The other commands take no lock here, so they work beside a
        // running server.
        if (args is ["restore", var copy]) return Restore(copy);
        if (!File.Exists(file)) return End($"There is no world in {file}.");
        using var store = BackendStoreFactory.OpenBeside(file);
        return new HostCommands(store, Console.Out).Run(args);
    }
    if (ServerSettings.FindUnknown(args) is { } unknown) return End($"The server doesn't know \"{unknown}\".\n\n{HostCommands.Usage}");
    // Held until the program ends, and taken before the world is opened, so that two servers never
    // write to the same folder.
    using var folderLock = FolderLock.TryTake(folder);
    if (folderLock == null) return End($"A server is running already in {folder}.");
    BugsnagWrapper.Start(new CrashLog(Path.Combine(folder, "errors.txt")));
    VududuzLogger.OnLogToExternalSink += new ThrottledErrorLog(Console.Error, TimeProvider.System).Write;
    var isClockRight = new ConfigurationBuilder().AddCommandLine(args).Build().GetValue<bool>("ClockIsRight");
    // Disposal runs in reverse order: first the application, then the world, and the folder's lock
    // last.
    using var world = new WorldHost(HeadlessGameFactory.OpenWorld(BackendStoreFactory.OpenIntact(file), isClockRight));
    await using var app = GameServerBuilder.Build(world, args);
    world.Open();
    await app.StartAsync();
    DefaultLogFormatter.Write(Console.Out, $"Thornvale's world is open at {string.Join(", ", app.Urls)}");
    var local = app.Urls.Select(BindingAddress.Parse).Where(address => address.Scheme == Uri.UriSchemeHttp).ToList();
    foreach (var address in local) DefaultLogFormatter.Write(Console.Out, $"On this machine, join with: ./play --server {address.Host}:{address.Port}");
    // Gives nothing unless the server has loaded its own certificate.
    foreach (var command in app.Services.GetRequiredService<SelfSignedCertificate>().JoinCommands(app.Urls))
        DefaultLogFormatter.Write(Console.Out, $"Friends join with: {command}");
    // True if every address is plain HTTP. The suggestion keeps these and adds an HTTPS address on
    // the next port: 5150 leads to 5151.
    if (local.Count == app.Urls.Count)
        DefaultLogFormatter.Write(Console.Out, $"For friends: ./serve --Urls=\"{string.Join(';', app.Urls)};https://0.0.0.0:{local[0].Port + 1}\"");
    // Whichever comes first ends the server. The check after it tells a normal shutdown, with exit
    // code 0, from failed storage, with 1.
    await Task.WhenAny(app.WaitForShutdownAsync(), world.StorageFailed);
    return world.StorageFailed.IsCompleted ? End($"{file} has been removed or replaced, or the disk has failed. The server ends, as nothing more would last.")
        : 0;
}
catch (Exception e) when (IsForWhoeverRunsIt(e))
{
    // Free space is checked first, because a full disk can surface as several of these exceptions,
    // whose own messages would mislead.
    return End(BackendStoreFactory.FreeSpaceBeside(file) < MinRoom ? $"The disk is full: there is no room for the world in {folder}." : e switch
    {
        CorruptStoreException { Copy: { } copy } =>
            $"{e.Message} This goes on with its newest sound copy: ./serve restore {Path.GetFileName(copy)}",
        SocketException => $"The server can't open its address: {e.Message}.",
        SqliteException => $"The world in {file} can't be opened: {e.Message}",
        _ => e.Message,
    });
}

int Restore(string copy)
{
    // The file may come from the environment variable, so the lock has to be taken in the folder
    // where it really lies.
    folder = Path.GetDirectoryName(file)!;
    using var folderLock = FolderLock.TryTake(folder);
    if (folderLock == null) return End("The world is open. End its server or game first.");
    // Accepts a path or just the name of a copy in the world's folder, which is the form that the
    // printed hints use.
    var former = StoreBackups.Restore(file, File.Exists(copy) ? copy : Path.Combine(folder, copy));
    using var store = BackendStoreFactory.OpenBeside(file);
    // A last-seen time of 0 marks a world that was never open.
    var age = World.LastSeen(store) is not 0 and var lastSeen ? $"as it was on {lastSeen.localTimeFromTimestamp():d MMMM yyyy 'at' HH:mm}" : "and it is empty";
    DefaultLogFormatter.Write(Console.Out, $"{copy} is the world now, {age}.{(former == null ? ""
        : $" The former one is kept, and can be brought back: ./serve restore {Path.GetFileName(former)}")}");
    return 0;
}

static int End(string reason)
{
    DefaultLogFormatter.Write(Console.Error, reason);
    return 1;
}

// Errors that the server's operator can fix: disk, database, system clock, arguments, or settings such as addresses and certificates.
static bool IsForWhoeverRunsIt(Exception e) =>
    e is SqliteException or CloudException or JsonException or IOException or UnauthorizedAccessException or SystemClockException or UnencryptedAddressException
        or FormatException or InvalidOperationException or SocketException or CryptographicException;

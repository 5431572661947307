using System.Text.Json.Nodes;
using Backend.Chats;
using Backend.Store;
using Backend.Users;
using Game.CloudSaves;

namespace Server;

/// Commands for the server's operator, such as banning a user from the chats. They also work while the server is running.
public sealed class HostCommands(BackendStore store, TextWriter output)
{
    const string Usage = """
        ./serve chat ban HOURS USER                            keeps a user from writing in all chats; 0 lets them write again
        ./serve letter JSON USER                               sends a message, which arrives within a second
        ./serve cloud versions USER                            lists the saves that are kept
        ./serve cloud restore GENERATION [FILE] USER [OWNER]   makes one of them the kingdom again, from the next start on
        ./serve restore COPY                                   makes a backup the world again, while the server is off
        """;

    /// True if the program's arguments begin with a command such as "chat", and not with a setting such as "--Urls=https://…".
    public static bool IsCommand(string[] arguments) => arguments is [var first, ..] && first.All(char.IsAsciiLetter);

    /// Executes the server command in the arguments, such as banning a user from the chats. Returns the program's exit code.
    public int Run(string[] arguments)
    {
        var now = DateTimeOffset.UtcNow;
        return arguments switch
        {
            ["chat", "ban", var hours, var user] => RunCommand(user, () =>
            {
                store.BanFromChats(user, now.AddHours(int.Parse(hours)).ToUnixTimeMilliseconds());
                return true;
            }),
            ["letter", var json, var user] => RunCommand(user, () =>
            {
                var (inboxMessage, time) = (JsonNode.Parse(json)!.AsObject(), now.ToUnixTimeMilliseconds());
                return store.SendInboxMessage(user, (string?)inboxMessage["key"] ?? $"letter-{time}", inboxMessage, time);
            }),
            ["cloud", "versions", var user] => store.SavesOf(user) is { Count: > 0 } saves
                ? End(string.Join('\n', saves.Select(Describe)), 0) : End($"There is no save of \"{user}\".", 1),
            ["cloud", "restore", var generation, var user] => RunCommand(user, () => store.RestoreSave(user, long.Parse(generation))),
            ["cloud", "restore", var generation, var file, var user] => RunCommand(user, () => store.RestoreSave(user, long.Parse(generation), file)),
            ["cloud", "restore", var generation, var file, var user, var owner]
                => RunCommand(user, () => store.RestoreSave(user, long.Parse(generation), file, owner)),
            _ => End(Usage, 2),
        };
    }

    int RunCommand(string user, Func<bool> command) => store.Transact(() =>
        store.Read($"{UserRecords.Full}/{user}") == null ? End($"There is no user \"{user}\".", 1)
        : command() ? End("Done.", 0)
        : End("There is no such save, or the user has had this message already.", 1));

    int End(string text, int exitCode)
    {
        output.WriteLine(text);
        return exitCode;
    }

    static string Describe(StoredObjectSnapshot version)
    {
        var save = SaveSummary.Of(version.Metadata);
        return $"{version.Generation} {version.FileName}: save {save.savesCounter} from {version.Metadata.GetValueOrDefault(SaveSummary.Device)}, "
            + $"day {save.daysPlaying}, {save.playerXp} experience, {save.characters} heroes, {save.gold} gold, {save.diamonds} diamonds";
    }
}

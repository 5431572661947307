using System.Text.Json;
using System.Text.Json.Nodes;
using Backend;
using Backend.Chats;
using Backend.Store;
using Backend.Users;
using Game.CloudSaves;
using Game.Inbox;
using Game.Saves.Files;
using Infrastructure.Clocks;
using Infrastructure.Cloud;

namespace Server;

/// Commands for the server's operator, such as banning a user from the chats. They also work while the server is running.
public sealed class HostCommands(BackendStore store, TextWriter output)
{
    public const string Usage = """
        ./serve                                                        opens the world on this machine
        ./serve --Urls="http://localhost:5150;https://0.0.0.0:5151"    also for friends

        ./serve chat ban HOURS USER                            keeps a user from writing in all chats; 0 lets them write again
        ./serve letter TEXT USER                               sends a message, which arrives within a second
        ./serve cloud versions USER                            lists the saves that are kept
        ./serve cloud restore NUMBER [FILE] USER [OWNER]       makes one of them the kingdom again, from the next start on
        ./serve restore COPY                                   makes a backup the world again, while the server is off
        """;

    /// True if the program's arguments begin with a command such as "chat", and not with a setting such as "--Urls=https://…".
    public static bool IsCommand(string[] arguments) => arguments is [var first, ..] && first.All(char.IsAsciiLetter);

    /// Executes the server command in the arguments, such as banning a user from the chats. Returns the program's exit code.
    public int Run(string[] arguments)
    {
        try
        {
            return arguments switch
            {
                ["chat", "ban", var hours, var user] when int.TryParse(hours, out var count) => RunCommand(user, userId =>
                {
                    store.BanFromChats(userId, Now + count * 3_600_000L);
                    return true;
                }),
                ["letter", var text, var user] when LetterOf(text) is var letter =>
                    RunCommand(user, userId => Send(userId, letter), "This user has had a letter with the same key already."),
                ["cloud", "versions", var user] => store.SavesOf(FindUser(user)) is { Count: > 0 } saves
                    ? End(string.Join('\n', saves.Select(Describe)), 0) : End($"There is no user \"{user}\" with a save.", 1),
                ["cloud", "restore", var generation, var user] when long.TryParse(generation, out var number) =>
                    RunCommand(user, userId => store.RestoreSave(userId, number)),
                ["cloud", "restore", var generation, var file, var user] when long.TryParse(generation, out var number) =>
                    RunCommand(user, userId => store.RestoreSave(userId, number, file)),
                ["cloud", "restore", var generation, var file, var user, var owner] when long.TryParse(generation, out var number) =>
                    RunCommand(user, userId => store.RestoreSave(userId, number, file, owner)),
                _ => End(Correct(arguments[0]), 2),
            };
        }
        catch (JsonException) { return End("This letter can't be sent: a brace, a comma or a quotation mark is missing or misplaced in it.", 2); }
        catch (FunctionException e) { return End($"This letter can't be sent: {e.Message}", 2); }
    }

    long Now => MonotonicClock.Of(store).Now.toTimestamp();

    int RunCommand(string user, Func<string, bool> command, string failure = "There is no such save. \"./serve cloud versions USER\" lists them.") =>
        store.Transact(() =>
            FindUser(user) is var userId && store.FindUser(userId) is not { } record ? End($"There is no user \"{user}\".", 1)
            : command(userId) ? End($"Done, for {record.name} ({userId}).", 0)
            : End(failure, 1));

    /// Tells how a mistyped command is written. Returns the whole help if there is no command with this first word.
    static string Correct(string command) => Usage.Split('\n').Where(line => line.StartsWith($"./serve {command} ")).ToList() is { Count: > 0 } lines
        ? $"The command is written like this. A name or a text with spaces needs quotation marks.\n{string.Join('\n', lines)}"
        : $"There is no command \"{command}\".\n\n{Usage}";

    /// The id of the user with this name. Anything else is returned as it is: an id, also that of a deleted account.
    string FindUser(string user) => DatabaseKeyValidator.IsValidFirebaseKey(user) && store.Read($"{UserRecords.Full}/{user}") != null
        ? user : store.ChildrenBy(UserRecords.Full, "name", JsonValue.Create(user).ToJsonString(), limit: 1) is [var named] ? named.Key : user;

    bool Send(string userId, JsonObject letter)
    {
        var time = Now;
        return store.SendInboxMessage(userId, (string?)letter["key"] ?? $"letter-{time}", letter, time);
    }

    /// Reads a letter: its text, or a JSON object with the fields of an inbox message.
    static JsonObject LetterOf(string text)
    {
        var letter = text.StartsWith('{') ? JsonNode.Parse(text)!.AsObject() : new() { ["displayText"] = text };
        if (letter["rewards"] is not JsonArray { Count: > 0 }) letter["type"] ??= (int)ArenaMessage.Types.Announcement;
        return letter;
    }

    int End(string text, int exitCode)
    {
        output.WriteLine(text);
        return exitCode;
    }

    static string Describe(StoredObjectSnapshot version)
    {
        var save = SaveSummary.Of(version.Metadata);
        return $"{version.Generation} {version.FileName}: {TimeOf(version.Bytes)}, save {save.savesCounter} from "
            + $"{version.Metadata.GetValueOrDefault(SaveSummary.Device)}, day {save.daysPlaying}, {save.playerXp} experience, "
            + $"{save.characters} heroes, {save.gold - save.goldSpent} gold, {save.diamonds - save.diamondsSpent} diamonds";
    }

    static string TimeOf(byte[] save)
    {
        try { return $"{SaveCodec.Decode(save).playerData.lastSaveTime.localTimeFromTimestamp():d MMMM yyyy HH:mm}"; }
        catch (Exception) { return "unreadable"; }
    }
}

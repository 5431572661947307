/*
 * Turns a raw chat text into markup that shows player names in place of their ids.
 * ReplacePlayerNamesInMessage passes each placeholder to NameFor, which gets players through
 * Registered, and that keeps them in arenaPlayers. SetMainPlayer has to come first if "{name}" is
 * to show the author, and ClearPlayers is due before the instance is used for another message. The
 * flag isListening is shared by SetMainPlayer, Registered and Follow, so that players added later
 * get the same subscription as earlier ones.
 */
using System.Text.RegularExpressions;
using Engine.Typography;
using Game.Identity;
using Infrastructure.Cloud;

namespace Game.Chat;

/// Replaces the placeholders in a chat message by player names, and notifies when a name becomes known. Returns markup; markup that players have typed is
/// escaped.
public sealed partial class ChatMessagePlayersHolder(ArenaManager arenaManager)
{
    const int MAX_PLACEHOLDERS_PER_MESSAGE = 32;

    readonly Dictionary<string, ArenaPlayer> arenaPlayers = [];
    ArenaPlayer? mainPlayer;
    bool isListening;

    public event Action? OnPlayerInfoUpdated;

    public string ReplacePlayerNamesInMessage(string? text)
    {
        var replaced = 0;
        // The text is escaped before the names are inserted, so the style tag from NameFor stays
        // in effect while tags in the message are shown as text.
        return Placeholder().Replace(Markup.Literal(text ?? ""), match =>
        {
            // Placeholders without a name keep their braces and don't count towards the limit.
            if (replaced >= MAX_PLACEHOLDERS_PER_MESSAGE || NameFor(match.Groups[1].Value) is not { } name) return match.Value;
            replaced++;
            return name;
        });
    }

    public void SetMainPlayer(string? userId)
    {
        if (mainPlayer != null) mainPlayer.onPlayerDetailsUpdated -= NotifyUpdated;
        mainPlayer = arenaManager.GetPlayer(userId);
        if (isListening) mainPlayer.onPlayerDetailsUpdated += NotifyUpdated;
    }

    public void ClearPlayers()
    {
        // Has to run before the fields are emptied, since Follow finds the players to unsubscribe
        // from in them.
        Follow(shouldListen: false);
        mainPlayer = null;
        arenaPlayers.Clear();
    }

    public void RegisterForPlayerUpdates() => Follow(shouldListen: true);

    public void UnregisterForPlayerUpdates() => Follow(shouldListen: false);

    public string GetPlayerName(string? userId) => arenaManager.GetPlayer(userId).displayName;

    public bool IsPlayerNameKnown(string? userId) => !string.IsNullOrEmpty(userId) && GetPlayerName(userId) is not ("" or ArenaPlayer.UNKNOWN_NAME);

    public void EnsurePlayerRegistered(string? userId)
    {
        if (!string.IsNullOrEmpty(userId)) Registered(userId);
    }

    [GeneratedRegex(@"\{([^{}]*)\}")]
    private static partial Regex Placeholder();

    /// <summary>
    /// For example, "{name}" gives the main player's name in the chat style, a user id gives that
    /// player's name, and "{hello}" gives null and stays as typed.
    /// </summary>
    string? NameFor(string content) => content switch
    {
        "name" => $"<style=chatPlayerName>{Markup.Literal(mainPlayer?.displayName ?? ArenaPlayer.UNKNOWN_NAME)}</style>",
        _ when UserIdFormat.IsUserId(content) => Markup.Literal(Registered(content).displayName),
        _ => null,
    };

    ArenaPlayer Registered(string userId)
    {
        if (arenaPlayers.TryGetValue(userId, out var known)) return known;
        var player = arenaPlayers[userId] = arenaManager.GetPlayer(userId);
        if (isListening) player.onPlayerDetailsUpdated += NotifyUpdated;
        return player;
    }

    void Follow(bool shouldListen)
    {
        // Without this check a second registration would add the handlers again, and one removal
        // would leave some behind.
        if (isListening == shouldListen) return;
        isListening = shouldListen;
        foreach (var player in arenaPlayers.Values.Append(mainPlayer).OfType<ArenaPlayer>())
            if (shouldListen) player.onPlayerDetailsUpdated += NotifyUpdated;
            else player.onPlayerDetailsUpdated -= NotifyUpdated;
    }

    void NotifyUpdated() => OnPlayerInfoUpdated?.Invoke();
}

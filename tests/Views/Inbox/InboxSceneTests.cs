/*
 * Shows the inbox full and empty, and a single letter, as samples for SceneTests. Holding fills
 * the player's message cache before the screen opens, and the journey through the inbox uses the
 * same letters.
 */
using Game.Inbox;
using Game.Players.Messages;
using Game.Rewards;
using Game.Screens.Controllers;
using Infrastructure.Clocks;
using Tests.Screens;
using static Game.Inbox.ArenaMessage;

namespace Tests.Inbox;

public sealed class InboxSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(InboxScreenScene.Name, game => Holding(game, Post())),
        new(InboxScreenScene.Name, game => Holding(game, [])) { Name = "Inbox-Empty" },
        new(InboxDetailedMessageScene.Name, game => game.Kingdom.Get<InboxMessageViewModel.Factory>().Create(Post()[0])),
    ];

    /// <summary>
    /// Creates new letters on each call, which matters because Holding writes the time into them.
    /// The rewards and texts are also expected by the inbox journey, so a change here has to be
    /// made there too.
    /// </summary>
    internal static ArenaMessage[] Post() =>
    [
        new("cup") { type = Types.LeagueEnded, score = new() { rank = 27 }, rewards = [new(RewardType.gold, 12_000), new(RewardType.diamond, 5)] },
        new("guild") { type = Types.GuildJoinRequestAccepted, displayText = "Welcome", guildName = "<b>Quiet Ones", approvingUserName = "Mira" },
        new("gift") { type = Types.Rewards, rewards = [new(RewardType.diamond, 100), new(RewardType.energy, 20)] },
        new("hero") { type = Types.Announcement, displayText = "A new face", infoPath = "<link=characterById_18><style=URLLink>Meet her</style></link>" },
        new("old") { type = Types.ClaimableAnnouncement, displayText = "Seven days in a row!", isClaimed = true, rewards = [new(RewardType.gold, 500)] },
    ];

    internal static object Holding(PlayedGame game, ArenaMessage[] letters)
    {
        // Removes what the player already had, so that exactly the given letters are shown.
        game.Player.data.msgCache.Clear();
        foreach (var (index, message) in letters.Index())
        {
            // Two hours apart, the first being the newest: index 0 is now, index 4 eight hours
            // ago.
            message.time = game.Kingdom.Get<ITimeProvider>().Now.AddHours(-2 * index).toTimestamp();
            game.Kingdom.Get<PlayerMessagesManager>().AddMessageToCache(message, increaseActionCounter: false);
        }
        // The screen needs no input of its own, so callers can use this method directly as the
        // input of a sample.
        return new VoidPayload();
    }
}

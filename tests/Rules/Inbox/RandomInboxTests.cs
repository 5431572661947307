using Game.Inbox;
using Game.Players.Messages;
using Game.Rewards;
using Game.Saves;
using Infrastructure.Clocks;
using MemoryPack;
using Tests.Players;
using Xunit;
using static Game.Inbox.ArenaMessage;

namespace Tests.Inbox;

public sealed class RandomInboxTests
{
    const int Inboxes = 1000, MostLetters = 6, Deeds = 10;
    static readonly Types[] kinds = [Types.Rewards, Types.LeagueEnded, Types.Announcement, Types.ClaimableAnnouncement, Types.GuildJoinRequestAccepted];

    Household home = null!;

    PlayerMessagesManager Inbox => home.Get<PlayerMessagesManager>();
    InboxRewardClaimer Claims => home.Get<InboxRewardClaimer>();

    /// The server delivers messages repeatedly, and the game is killed before or after an action is saved.
    [Fact]
    public void Every_gift_comes_once_whatever_happens_to_its_letter()
    {
        var random = new Random(27);
        home = new();
        try
        {
            for (var round = 0; round < Inboxes; round++)
            {
                var before = home.Player.diamonds;
                var gifts = Enumerable.Range(0, random.Next(1, MostLetters)).Select(letter => ($"{round}.{letter}", Kind: kinds[random.Next(kinds.Length)], Worth: 1 << letter)).ToArray();
                for (var deed = 0; deed < Deeds; deed++)
                {
                    var saved = MemoryPackSerializer.Serialize(home.Player.savedData);
                    switch (random.Next(11))
                    {
                        case < 5: Deliver(gifts[random.Next(gifts.Length)]); break;
                        case < 8 when Inbox.Messages is { Count: > 0 } letters: Claims.Claim(letters[random.Next(letters.Count)]); break;
                        case < 10: Claims.ClaimAll(); break;
                        case 10: Claims.Clear(); break;
                    }
                    if (random.Next(40) > 0) continue;
                    if (random.Next(2) == 0) saved = MemoryPackSerializer.Serialize(home.Player.savedData);            // the action was saved
                    home.Dispose();
                    home = new(MemoryPackSerializer.Deserialize<PlayerSaveData>(saved));
                }
                foreach (var gift in gifts.Concat(gifts)) Deliver(gift);
                foreach (var message in Inbox.Messages.ToArray()) Claims.Claim(message);
                Claims.Clear();
                Assert.Equal((gifts.Sum(gift => gift.Worth), 0), ((int)(home.Player.diamonds - before), Inbox.Messages.Count));
            }
        }
        finally { home.Dispose(); }

        void Deliver((string Key, Types Kind, int Worth) gift) => Inbox.AddMessageToCache(new(gift.Key)
        {
            type = gift.Kind,
            time = home.Clock.Now.toTimestamp(),
            isClientMessage = false,
            isDeletionAllowed = false,
            rewards = [new(RewardType.diamond, gift.Worth)],
        }, increaseActionCounter: false);
    }
}

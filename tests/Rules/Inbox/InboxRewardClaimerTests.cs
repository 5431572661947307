using Game.Inbox;
using Game.Players.Messages;
using Game.Rewards;
using Infrastructure.Clocks;
using Tests.Players;
using Xunit;
using static Game.Inbox.ArenaMessage;

namespace Tests.Inbox;

public sealed class InboxRewardClaimerTests
{
    [Theory]
    [InlineData(Types.Rewards, true, false)]
    [InlineData(Types.LeagueEnded, true, true)]
    [InlineData(Types.ClaimableAnnouncement, true, true)]
    [InlineData(Types.Announcement, false, true)]
    [InlineData(Types.GuildJoinRequestAccepted, false, true)]
    [InlineData(Types.GuildInvitation, false, true)]
    public void Each_gift_comes_once_however_often_it_is_asked_for(Types kind, bool isTakenWithAll, bool staysUntilCleared)
    {
        using var home = new Household();
        var (inbox, claims, before) = (home.Get<PlayerMessagesManager>(), home.Get<InboxRewardClaimer>(), home.Player.diamonds);
        ArenaMessage[] letters = [Letter("a", 5, cycle: null), Letter("b", 7, cycle: ""), Letter("c", 11, cycle: "spring")];
        foreach (var message in letters) inbox.AddMessageToCache(message, increaseActionCounter: false);

        claims.Clear();
        claims.ClaimAll();
        claims.ClaimAll();
        Assert.Equal((isTakenWithAll ? 23 : 0, !isTakenWithAll, false), (home.Player.diamonds - before, inbox.HasUnclaimedMessages, claims.IsClaimAllInteractable));

        foreach (var message in letters.Concat(letters)) claims.Claim(message);
        Assert.Equal((23, staysUntilCleared), (home.Player.diamonds - before, claims.IsClearButtonInteractable));
        claims.Clear();
        Assert.Empty(inbox.Messages);

        ArenaMessage Letter(string key, int diamonds, string? cycle) =>
            new(key) { type = kind, cycle = cycle, time = home.Clock.Now.toTimestamp(), rewards = [new(RewardType.diamond, diamonds)] };
    }
}

/*
 * Plays one visit to the inbox, from the badge at home to the empty list, with the letters of
 * InboxSceneTests. The steps build on each other: what is claimed can then be cleared, and the
 * badge has to go out.
 */
using Engine.Input;
using Game.Heroes.Card;
using Game.Inbox;
using Tests.Empire;
using Xunit;

namespace Tests.Inbox;

public sealed class InboxJourneyTests
{
    [Fact]
    public void Letters_are_read_followed_taken_and_cleared() => KingdomJourneyTests.Play(day: 7, (game, player) =>
    {
        var (bubble, diamonds) = (game.Shown<InboxBubble>()!, player.diamonds);
        InboxSceneTests.Holding(game, InboxSceneTests.Post());
        game.Until(() => bubble.badge.ActiveSelf, "see that letters wait");
        game.SavePicture("Inbox-Home");

        // The guild's name contains "<b>", which must appear as written and not act as a tag.
        game.Tap("Inbox").See("Claim all").Settled().Tap("Welcome").See("Mira opened the door: welcome to <b>Quiet Ones!").Settled().Press(Key.Escape).Miss("OK");
        game.Tap("A new face").See("Meet her").Settled();
        var line = game.Host.StageInspector.PointOf("Meet her")!.Value;
        // Measured from the left edge of the text, 30 units in, because the link doesn't fill the
        // line.
        var link = line.X - game.Shown<InboxDetailedMessageView>()!.content.Object.Size.X / 2 + 30;
        Assert.Equal([false, true, false], new[] { line.X + 200, link, line.X + 200 }.Select(IsHandAt));
        game.Click(link, line.Y);
        game.Until(() => game.Stack.TopScreen?.Name == HeroCardScene.Name, "the hero's card").Press(Key.Escape).See("Meet her").Settled().Tap("OK").Miss("Meet her");

        game.Tap("Claim all").See("Collect").Settled().Tap("Collect").See("Claim all").Settled();
        // 100 from the gift and 5 from the cup; the letter already claimed adds nothing.
        Assert.Equal(diamonds + 105, player.diamonds);
        game.Tap("Clear").See("No letters*").Press(Key.Escape).Miss("Claim all");
        Assert.False(bubble.badge.ActiveSelf);

        bool IsHandAt(float x)
        {
            game.Host.Touches.Move(x, line.Y);
            game.Host.Run(seconds: 1 / 60.0);
            return game.Host.Touches.IsOverLink;
        }
    });
}

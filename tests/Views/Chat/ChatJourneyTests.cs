using Engine.Input;
using Game.Chat;
using Game.Identity;
using Tests.Empire;
using Tests.Heroes;
using Xunit;

namespace Tests.Chat;

public sealed class ChatJourneyTests
{
    [Fact]
    public void From_home_one_reads_writes_and_takes_a_word_back() => KingdomJourneyTests.Play(day: 7, (game, player) =>
    {
        game.SignIn();
        var mini = game.Kingdom.Get<MiniChatViewModel>();
        game.Until(() => mini.PreviewCount == 2, "hear the others").SavePicture("Chat-Home");

        game.Tap("MiniChat").See("I promise").Settled().SavePicture("Chat-Rules");
        game.Tap("I promise").Miss("I promise").Settled();
        game.Tap("WritingField").Type("Hello <b>world").Press(Key.Enter).See("Hello <b>world").Type("{name} waves").Press(Key.Enter);
        game.SavePicture("Chat-Own");
    });
}

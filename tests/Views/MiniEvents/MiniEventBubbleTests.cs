/*
 * Lays out the speech bubble of the mini event medal in each of the languages, at the size used in
 * the game, and checks that its text doesn't overflow.
 */
using Engine.Building;
using Engine.Platform;
using Engine.Typography;
using Game.Kit;
using Game.MiniEvents;
using Infrastructure.Localization;
using Tests.Infrastructure;
using Tests.Screens;
using Xunit;

namespace Tests.MiniEvents;

public class MiniEventBubbleTests
{
    public static TheoryData<GameLanguages> Languages => TranslationTests.Languages;

    [Theory, MemberData(nameof(Languages))]
    public void What_a_medal_says_has_room_in_its_bubble(GameLanguages language)
    {
        using var stretch = Texts.Replace(language);
        var game = new HeadlessHost();
        Assert.All(["minievent.event.started", "MiniEvent.Event.SeasonEnding"], key =>
        {
            var speech = game.Scene.Root.Speech(key, Side.Up).Center(MiniEventBubbleView.SpeechWidth, MiniEventBubbleView.SpeechHeight);
            // The label is the bubble's first child. The translated text serves as the failure
            // message, so a failing run shows which words were too long.
            Assert.False(SceneSheet.Overflows(speech.Object.Children[0].Get<Label>()!), key.Translate());
        });
    }
}

/*
 * Checks the story dialog by what its view model tells. The constructor subscribes to the model
 * first, then builds the dialog and a listener for the back button, so told holds from the start
 * each saying shown, then gone when nothing is left to display, and end when the story is
 * finished. The tests start a story with Init and lead it on by clicks or keys.
 */
using Engine.Building;
using Engine.Input;
using Game.Screens;
using Game.Widgets.Stories;
using Xunit;

namespace Tests.Widgets;

public class StoryTests
{
    readonly PlayedGame played = new();
    readonly CharacterStoryDialogViewModel story = new();
    readonly List<string> told = [];

    public StoryTests()
    {
        story.OnStateChanged += () => told.Add(story.ShouldDisplay ? story.CurrentState!.CharacterSaying : "gone");
        story.OnFinished += () => told.Add("end");
        played.Host.Scene.Root.CharacterStoryDialog(story);
        played.Host.Scene.Root.Add(new BackButtonListener());
        played.Host.Run(seconds: .1);
    }

    [Fact]
    public void A_box_may_grow_with_its_words()
    {
        story.Init([new(0, string.Join('\n', "One", "Two", "Three", "Four", "Five", "Six")), new(0, "Short")]);
        var view = played.Shown<CharacterStoryDialogView>()!;
        // Measured before the height becomes dynamic, as this is the size the box must return to
        // for a short saying.
        var usual = view.content.Size.Y;

        view.ToggleDynamicHeight(true);
        Assert.Equal(6 * view.sayingText.Style.LineHeight, view.sayingText.Object.Size.Y, tolerance: 2);
        story.OnContinueClicked();
        Assert.Equal(usual, view.content.Size.Y);
    }

    [Fact]
    public void A_touch_anywhere_leads_on_to_the_end()
    {
        // The localization key wins over the raw text, so the second saying is OK.
        story.Init([new(0, "Hello!"), new(0, "raw") { localizationKey = "General.Ok" }]);
        // One click more than there are sayings; even so, gone and end are told just once.
        for (var i = 0; i < 3; i++) played.Host.Click(360, 400);
        Assert.Equal(["Hello!", "OK", "gone", "end"], told);
        Assert.Empty(played.Host.Errors);
    }

    [Fact]
    public void Enter_and_Escape_lead_on_but_not_under_a_screen()
    {
        story.Init([new(0, "one"), new(0, "two"), new(0, "three"), new(0, "four")]);
        played.Host.Run(seconds: .1);
        played.Press(Key.Enter).Press(Key.Escape);
        // A touchable area over the whole stage plays the part of a screen. The next Enter must
        // not reach the dialog, and the fourth saying is there to betray it if it does.
        played.Host.Scene.Root.Child("Screen").Add(new TouchArea()).Fill().Touchable();
        played.Press(Key.Enter);
        Assert.Equal(["one", "two", "three"], told);
    }

    [Theory]
    [InlineData(false, false, "one gone end")]
    [InlineData(true, false, "one two")]                          // without the button, a touch only continues
    [InlineData(false, true, "one")]
    public void The_rest_can_be_skipped(bool isSkipButtonHidden, bool ignoreClicks, string expected)
    {
        story.Init([new(0, "one") { ignoreClicks = ignoreClicks }, new(0, "two")], isSkipButtonHidden);
        played.Host.Run(seconds: .1);
        // Aims at the skip button. Where it is shown, the click ends the story without telling
        // two. With ignoreClicks not even this button answers, and the story stays at one.
        played.Host.Click(615, played.Host.Stage.Height - StoryDialogElements.SpeechFoot - 224);
        Assert.Equal(expected, string.Join(' ', told));
    }
}

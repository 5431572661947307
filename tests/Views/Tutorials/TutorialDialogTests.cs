/*
 * Runs the tutorial dialog inside a played game and checks what a single line shows, how clicks
 * turn the lines and when the end is reported. The constructor opens the dialog and counts its end
 * events in a field that the click test reads.
 */
using Game.Tutorials;
using Xunit;

namespace Tests.Tutorials;

public class TutorialDialogTests
{
    readonly PlayedGame played = new();
    readonly TutorialDialog dialog;
    int ends;

    public TutorialDialogTests()
    {
        dialog = played.Host.Scene.Root.TutorialDialog();
        dialog.OnLastStoryState += () => ends++;
        played.Host.Run(seconds: .1);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void One_line_stands_until_its_owner_takes_it_away(bool showNextButton, bool expected)
    {
        dialog.Init([new(5, "Hello") { showNextButton = showNextButton }]);
        Assert.Equal((expected, false), (dialog.next.ActiveSelf, dialog.clickCatcher.Object.ActiveSelf));
    }

    [Fact]
    public void A_touch_turns_to_the_next_line_and_the_last_one_ends_it()
    {
        dialog.Init([new(5, "one"), new(5, @"two\nlines", dialogOffset: .25f), new(18, "three") { customContentAddress = "pip > tome" }]);
        var portrait = dialog.characterImage.Picture;
        played.Host.Click(360, 400);
        Assert.Equal(("two\nlines", dialog.Object.Size.Y / 4, 0), (dialog.saying.Text, dialog.dialog.Position.Y, ends));
        Assert.Same(portrait, dialog.characterImage.Picture);

        // One of these clicks is enough to reach the third line. The surplus ones must neither
        // change the text nor raise the end event again, so the count stays at 1.
        for (var i = 0; i < 3; i++) played.Host.Click(360, 400);
        Assert.Equal(("three", true, false, 1), (dialog.saying.Text, dialog.customContent.ActiveSelf, dialog.next.ActiveSelf, ends));
        Assert.NotSame(portrait, dialog.characterImage.Picture);
        Assert.Empty(played.Host.Errors);
    }
}

/*
 * Builds a hidden page with seven icons on an arc, seven numbered cards on a snaking grid and a
 * toolbar with three entries, then shows it as a screen and leaves it by one of three buttons. The
 * page is assembled before it is shown, and each run ends by checking that the stack of screens is
 * empty.
 */
using Engine.Building;
using Engine.Layout;
using Engine.Spare;
using Game.Kit;
using Game.Screens;
using Game.Spare;
using Tests.Screens;
using Xunit;

namespace Tests.Widgets;

/// Saves pictures of elements along an arc and along a winding path, above the toolbar of a screen with pages.
public sealed class LayoutGalleryTests : GameWithContent
{
    [Theory]
    [InlineData("back")]
    [InlineData("close")]
    [InlineData("home")]
    public void Each_way_out_of_the_toolbar_leads_out(string way)
    {
        _ = game.Kingdom;
        var root = game.Host.Scene.Root.Child("Gallery").Fill().Hidden();
        root.Paint("Ground", (canvas, _) => canvas.DrawColor(Palette.Plum)).Fill();
        var arc = root.Child("Arc").Top(600, 200, y: 120).Add(new CurvedLayoutGroup { ArcAngle = 120, AnchorAngleDeg = 180, Spacing = 10 });
        var path = root.Child("Path").Top(600, 0, y: 460).Add(new Grid { Columns = 4, IsSnake = true, Spacing = new(40) });
        for (var i = 1; i <= 7; i++)
        {
            arc.Icon("star", 80);
            path.Card().Center(120, 120).Text($"{i}", TextStyles.Strong(48)).Fill();
        }
        var toolbar = SecondaryNavigationToolbar.Build(root, "One", "Two", "Three");
        root.Add(new Page()).Show();
        toolbar.badges[2].SetExclamationNotification();
        if (way == "close") toolbar.ShowCloseButton();
        game.Tap("Two");
        Assert.Equal(1, toolbar.NavigationItems.Chosen);
        // Only one of the three runs saves the picture, so that the others don't write it again.
        if (way == "back") game.SavePicture("Layouts");

        // Whatever is neither "back" nor "close" falls to the home button.
        game.Click(way switch { "back" => toolbar.backButton, "close" => toolbar.closeButton, _ => toolbar.homeButton });

        Assert.True(game.Stack.IsEmpty);
    }

    sealed class Page : PresentableScreen;
}

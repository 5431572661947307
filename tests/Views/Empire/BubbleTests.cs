using Engine.Building;
using Engine.Platform;
using Game.Empire.Buildings;
using Game.Kit;
using Xunit;

namespace Tests.Empire;

public class BubbleTests
{
    /// The bubble bobs while the click is held: at 704 its upper edge passes the pointer, at 796 its lower one. Either the building or
    /// the bubble must get the click.
    [Theory]
    [InlineData(704, "house")]
    [InlineData(796, "bubble")]
    public void A_bubble_that_bobs_loses_no_click(float y, string expected)
    {
        var game = new HeadlessHost();
        var told = new List<string>();
        game.Scene.Root.Paint("House", (_, _) => { }).Fill().Touchable().Clicked += () => told.Add("house");
        var bubble = KingdomStructureBubbleView.Build(game.Scene.Root.Child("Roof").Center(0, 0), "Bubble");
        bubble.button.Clicked += () => told.Add("bubble");
        bubble.Init(new("gold", Palette.Cream));
        for (var turn = 0; turn < 2; turn++)
        {
            game.Touches.Down(360, y);
            game.Run(seconds: .8);
            game.Touches.Up(360, y);
            game.Run(seconds: .8);
        }
        Assert.Equal([expected, expected], told);
    }
}

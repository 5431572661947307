using Engine.Building;
using Engine.Platform;
using Game.Empire.Buildings;
using Game.Kit;
using Xunit;

namespace Tests.Empire;

public class BubbleTests
{
    /// Its upper edge passes over the house, its lower one over the finger. The click may not fall between the two.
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

/*
 * Checks that an army picker can be loaded again with fewer armies, that the cross of a beaten one
 * appears with a delay, and that clicks on it are ignored.
 */
using Engine;
using Engine.Building;
using Engine.Platform;
using Game.Spare;
using Xunit;

namespace Tests.Widgets;

public class ArmyPickerTests
{
    readonly HeadlessHost game = new();

    [Fact]
    public void Beaten_armies_are_crossed_out_and_only_the_others_can_be_chosen()
    {
        var picker = game.Scene.Root.Row(spacing: 10).Center(400, 70).Object.Add(new PlayerWaveArmyPicker());
        List<int> pressed = [];
        picker.onArmyPressed += (_, index) => pressed.Add(index);
        picker.Load(5, selected: 4, defeatedArmies: 0);
        picker.Load(3, defeatedArmies: 1, animateLatest: true);
        Assert.False(picker.Items[0].defeatedImage.IsActive);
        game.Run(seconds: 1);

        Assert.Equal([true, false, false, false, false], picker.Items.Select(item => item.defeatedImage.IsActive));
        Assert.Equal(3, picker.Object.ActiveChildCount());
        // World positions start at the centre with y upwards, clicks at the top left with y
        // downwards, hence the minus.
        foreach (var place in picker.Items.Take(3).Select(item => item.Object.World.Translation))
            game.Click(game.Stage.Width / 2 + place.X, game.Stage.Height / 2 - place.Y);
        Assert.Equal([1, 2], pressed);
    }
}

/*
 * Checks the staggered entrance of list rows, including a row whose animation is started again
 * halfway.
 */
using System.Numerics;
using Engine.Building;
using Engine.Platform;
using Game.Widgets.Lists;
using Xunit;

namespace Tests.Widgets;

public sealed class AnimatedListItemTests
{
    [Fact]
    public void Rows_come_one_after_another_and_end_in_their_places_even_when_begun_anew_on_the_way()
    {
        var game = new HeadlessHost();
        AnimatedListItem[] rows = [.. Enumerable.Range(0, 3).Select(_ => game.Scene.Root.Child("Row").Add(new AnimatedListItem { positionOffset = new(80, 0) }))];
        var completed = new List<int>();
        foreach (var (index, row) in rows.Index())
        {
            row.OnAnimationCompleted += () => completed.Add(index);
            row.PrepareForAnimation(index);
        }

        // At this moment the first two rows have begun and the third still waits, with the second
        // between its offset of 80 and its place.
        game.Run(seconds: .18);
        Assert.Equal([true, true, false], rows.Select(row => row.AlphaGroup.Alpha > 0));
        Assert.InRange(rows[1].Object.Position.X, 1, 79);

        // Index 3 gives the row a later start than index 2, so it completes last, and only once
        // despite two beginnings.
        rows[1].PrepareForAnimation(listIndex: 3);
        game.Run(seconds: 1);
        Assert.Equal([0, 2, 1], completed);
        Assert.All(rows, row => Assert.Equal((1, Vector2.Zero), (row.AlphaGroup.Alpha, row.Object.Position)));
    }
}

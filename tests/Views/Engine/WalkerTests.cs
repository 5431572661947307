/*
 * Moves a round walker of radius 10 through a scene with colliders and checks where it ends up,
 * and what trigger areas report. The walker and the colliders know each other through the shared
 * registry, so they must be created with the same one. Each test sets a velocity, lets the time
 * pass and compares the walker's place or the recorded events.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Physics;
using Engine.Platform;
using Xunit;

namespace Tests.Engine;

public class WalkerTests
{
    readonly HeadlessHost game = new();
    readonly ColliderRegistry colliderRegistry = new();
    readonly Walker walker;

    public WalkerTests() => walker = game.Scene.Root.Child("Walker").Add(new Walker(colliderRegistry, radius: 10));

    /// Moves for a second towards an obstacle whose centre is 100 to the right.
    [Theory]
    [InlineData(20, 400, false, 200, 0, 80, 0)]
    [InlineData(20, 400, false, 200, 100, 80, 100)]
    [InlineData(2, 400, false, 5000, 0, 89, 0)]
    [InlineData(60, 60, true, 200, 0, 60, 0)]
    [InlineData(20, 20, false, 200, 200, 200, 200)]
    public void It_stops_at_an_obstacle_and_slides_along_it(float width, float height, bool isRound, float right, float up, float x, float y)
    {
        // The walker's centre stops at the obstacle's edge less its radius: a width of 20 gives
        // 100 - 10 - 10 = 80, and a round one of 60 gives 100 - 30 - 10 = 60. At a speed of 5000
        // it must not jump over an obstacle that is 2 wide.
        game.Scene.Root.Child("Rock").Center(width, height, x: 100).Add(new Collider(colliderRegistry) { IsRound = isRound });
        walker.Velocity = new(right, up);

        game.Run(seconds: 1.03);

        // The run is slightly longer than a second, so a walker that isn't stopped goes a little
        // past the expected place. The 6 allows for that.
        Assert.InRange(Vector2.Distance(new(x, y), walker.WorldPosition), 0, 6);
    }

    /// Moves up towards a wall with a gap of 40 at 0. Without a way, the object stops.
    [Theory]
    [InlineData(8, 0, true)]
    [InlineData(25, 0, true)]
    [InlineData(-25, 0, true)]
    [InlineData(25, 20, true)]
    [InlineData(60, 0, false)]
    [InlineData(25, 0, false, "barred")]
    [InlineData(0, 0, false, "barred")]
    public void It_steps_aside_into_a_gap_beside_its_way(float x, float right, bool isThrough, string gap = "open")
    {
        // This one hides the field of the same name, which has no SidestepDistance set.
        var walker = game.Scene.Root.Child("Walker").Move(x).Add(new Walker(colliderRegistry, radius: 10) { SidestepDistance = 20 });
        // The walls leave -20 to 20 free, so the walker's centre fits between -10 and 10. From 25
        // it must move 15 aside, within its 20. From 60 it would have to move 50, so it stops.
        foreach (var side in new[] { -1, 1 }) game.Scene.Root.Child("Wall").Center(200, 40, 120 * side, 60).Add(new Collider(colliderRegistry));
        if (gap == "barred") game.Scene.Root.Child("Fence").Center(40, 40, y: 60).Add(new Collider(colliderRegistry) { IsRound = true });
        walker.Velocity = new(right, 200);

        game.Run(seconds: .6);
        var place = walker.WorldPosition;
        game.Run(seconds: .1);

        // The walls end at a height of 80. A walker that finds no way must stand still during the
        // last .1 seconds and not tremble.
        Assert.Equal(isThrough, place.Y > 80);
        if (!isThrough) Assert.InRange(Vector2.Distance(place, walker.WorldPosition), 0, .01f);
    }

    [Fact]
    public void Areas_tell_once_who_comes_and_goes_unless_they_are_gone()
    {
        var told = new List<string>();
        // The index is evaluated when the walker enters, with both areas present, so it means the
        // chest. Switched off at that moment, the chest never tells that the walker has left.
        Area("chest", x: 50).Entered += _ => game.Scene.Root.Children[^2].SetActive(false);
        Area("gate", x: 150);
        walker.Velocity = new(300, 0);

        // At a speed of 300 the walker passes both areas, the second of which ends at 170.
        game.Run(seconds: 1);

        Assert.Equal("in chest, in gate, out gate", string.Join(", ", told));

        Collider Area(string name, float x)
        {
            var area = game.Scene.Root.Child(name).Center(40, 40, x).Add(new Collider(colliderRegistry) { IsTrigger = true });
            area.Entered += _ => told.Add($"in {name}");
            area.Left += _ => told.Add($"out {name}");
            return area;
        }
    }
}

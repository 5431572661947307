using System.Numerics;
using Game.Explore.Hud;
using Game.Explore.Party;
using Xunit;

namespace Tests.Explore;

public class TrailTests
{
    const float Frame = 1 / 60f;

    [Fact]
    public void A_follower_catches_up_and_then_stands_still()
    {
        Trail trail = new(default, Vector2.UnitX);
        var leader = Vector2.Zero;
        for (var i = 0; i < 120; i++) trail.Follow(leader += new Vector2(0, 3 * Frame), new(0, 3), Frame);
        Assert.InRange(Vector2.Distance(trail.Place, leader), .9f, 1.6f);

        for (var i = 0; i < 60; i++) trail.Follow(leader, default, Frame);
        Assert.True(trail.IsStopped);
        var rest = trail.Place;
        for (var i = 0; i < 60; i++) trail.Follow(leader, default, Frame);
        Assert.InRange(Vector2.Distance(rest, trail.Place), 0, .0001f);
        Assert.InRange(Vector2.Distance(rest, leader), .95f, 1.2f);

        trail.Follow(leader, default, 0);
        trail.Follow(leader + Vector2.UnitY, new(0, 3), 0);
        Assert.True(float.IsFinite(trail.Place.X + trail.Place.Y + trail.Velocity.Length()));
    }

    /// However far the second stops behind the first: the third stays behind him.
    [Fact]
    public void Three_who_stop_stand_in_a_row()
    {
        for (var run = 0; run < 50; run++)
        {
            var leader = Vector2.Zero;
            Trail second = new(leader, Vector2.UnitY), third = new(second.Place, Vector2.UnitY);
            for (var i = 0; i < 90; i++)
            {
                var velocity = i < 30 ? new Vector2(3, 4) : default;
                second.Follow(leader += velocity * Frame, velocity, Frame);
                third.Follow(second.Place, second.Velocity, Frame);
            }
            Assert.InRange(Vector2.Distance(leader, third.Place), 1.8f, 2.4f);
        }
    }

    [Theory]
    [InlineData(100, 0, 10, 0)]
    [InlineData(-100, 0, -8, 0)]
    [InlineData(0, 100, 0, 20)]
    [InlineData(50, 100, 10, 20)]
    [InlineData(100, -100, 6, -6)]
    [InlineData(3, 4, 3, 4)]
    public void The_arrow_stands_where_the_way_leaves_the_stage(float x, float y, float edgeX, float edgeY)
        => Assert.Equal(new Vector2(edgeX, edgeY), ExploreQuestArrow.MeetEdge(new(x, y), new(-8, -6), new(10, 20)));
}

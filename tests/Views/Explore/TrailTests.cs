/*
 * Checks how a follower trails its leader, and where the errand's arrow meets the edge of the
 * stage. No game is started: the tests hand Trail the leader's place, his velocity and the length
 * of the frame, one call for each frame.
 */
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
        // 120 frames are two seconds, in which the leader walks 6 units.
        for (var i = 0; i < 120; i++) trail.Follow(leader += new Vector2(0, 3 * Frame), new(0, 3), Frame);
        Assert.InRange(Vector2.Distance(trail.Place, leader), .9f, 1.6f);

        for (var i = 0; i < 60; i++) trail.Follow(leader, default, Frame);
        Assert.True(trail.IsStopped);
        var rest = trail.Place;
        for (var i = 0; i < 60; i++) trail.Follow(leader, default, Frame);
        Assert.InRange(Vector2.Distance(rest, trail.Place), 0, .0001f);
        Assert.InRange(Vector2.Distance(rest, leader), .95f, 1.2f);

        // With a frame of length 0, a division by time would give infinity or NaN. One such term
        // spoils the whole sum below, so a single check is enough.
        trail.Follow(leader, default, 0);
        trail.Follow(leader + Vector2.UnitY, new(0, 3), 0);
        Assert.True(float.IsFinite(trail.Place.X + trail.Place.Y + trail.Velocity.Length()));
    }

    [Fact]
    public void Whoever_has_stood_sets_off_without_a_jump()
    {
        Trail trail = new(default, Vector2.UnitY);
        var leader = Vector2.Zero;
        for (var i = 0; i < 60; i++) trail.Follow(leader, default, Frame);
        Assert.True(trail.IsStopped);
        for (var i = 0; i < 30; i++)
        {
            var (before, speed) = (trail.Place, trail.Velocity.Length());
            trail.Follow(leader += new Vector2(5 * Frame, 0), new(5, 0), Frame);
            // The speed may grow by 3 at most in a frame, so the first step from rest is no longer
            // than 3 / 60 = .05.
            Assert.InRange(Vector2.Distance(before, trail.Place) / Frame, 0, speed + 3);
        }
    }

    /// Wherever the others stop, no hero may cover another one or keep moving.
    [Fact]
    public void Five_who_stop_stand_still_in_a_row()
    {
        for (var run = 0; run < 50; run++)
        {
            var (leader, row) = (Vector2.Zero, new Trail[4]);
            for (var i = 0; i < row.Length; i++) row[i] = new(i == 0 ? leader : row[i - 1].Place, Vector2.UnitY);
            Walk(new(3, 4), seconds: 1);
            Walk(default, seconds: 1.5f);
            var places = row.Select(one => one.Place).ToList();
            // Skip shifts the index by one, so each hero is compared with the one two places
            // ahead: places[1] with the leader, places[2] with places[0]. The range thus covers
            // two gaps.
            Assert.All(places.Skip(1), (place, i) => Assert.InRange(Vector2.Distance(place, i == 0 ? leader : places[i - 1]), 1.5f, 2.5f));
            Walk(default, seconds: 1);
            Assert.All(row, (one, i) => Assert.InRange(Vector2.Distance(one.Place, places[i]), 0, .01f));

            void Walk(Vector2 velocity, float seconds)
            {
                for (var time = 0f; time < seconds; time += Frame)
                {
                    leader += velocity * Frame;
                    // The row is moved from front to back, so each one follows the place his
                    // predecessor has already reached in this frame.
                    for (var i = 0; i < row.Length; i++) row[i].Follow(i == 0 ? leader : row[i - 1].Place, i == 0 ? velocity : row[i - 1].Velocity, Frame);
                }
            }
        }
    }

    /// <summary>
    /// The way is shortened until it fits between (-8, -6) and (10, 20). For (100, -100) the
    /// factors are .1 and .06; the smaller one wins and gives (6, -6). A goal inside, such as (3,
    /// 4), stays as it is.
    /// </summary>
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

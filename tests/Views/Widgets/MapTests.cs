/*
 * Tests a map that is dragged, pinched, zoomed by the wheel and led to things by signals. The
 * constructor makes a map of 3000 × 4000 with a hut on it, and the tests mostly follow the hut's
 * place on the stage. Fire() sends a signal within the host's loop, and Run() then gives the map
 * time to move. A focus signal may save where the map was, and a restore signal leads back there;
 * several tests check which place is saved when these overlap, are suppressed or get another
 * target.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Game.Spare;
using Game.Widgets.Maps;
using Infrastructure.Signals;
using Xunit;

namespace Tests.Widgets;

public class MapTests
{
    readonly PlayedGame played = new();
    readonly PinchableScrollRect map;
    readonly SceneObject hut;

    public MapTests()
    {
        map = Map("EmpireMap");
        hut = map.Object.Child("Hut").Center(100, 100, x: 300, y: -200);
        Run(.1);
    }

    IProjectContextSignalBus Signals => played.Host.Services.Get<IProjectContextSignalBus>();

    /// The hut's position, relative to the middle of the stage.
    Vector2 HutPlace => Rounded(hut.WorldPosition);

    [Fact]
    public void Two_fingers_bring_the_map_nearer_and_keep_their_places()
    {
        map.Zoom = 1;
        // The first finger moves first, to 230, while the other is still at 460: their distance is
        // then 230 and their middle 345. The pinch is measured from there, so the point of the map
        // under 345 is the one that must stay.
        var held = map.ToLocal(map.WorldAt(new(345, 800)));
        played.Host.Touches.Down(260, 800, finger: 0);
        played.Host.Touches.Down(460, 800, finger: 1);
        Run(.05);
        played.Host.Touches.Move(230, 800, finger: 0);
        played.Host.Touches.Move(490, 800, finger: 1);
        Run(.05);
        Assert.True(map.IsPinching);
        Assert.Equal(1.13f, map.ContentScale, precision: 2);       // 260 divided by 230, the distance at the first noticeable movement
        Assert.Equal(Rounded(held), Rounded(map.ToLocal(map.WorldAt(new(345, 800)))));
        played.Host.Touches.Up(230, 800, finger: 0);
        Run(.05);
        Assert.False(map.IsPinching);
    }

    [Fact]
    public void The_wheel_brings_it_nearer_softly()
    {
        map.Zoom = 1;
        played.Host.Touches.Turn(360, 800, distance: -80);
        Run(1 / 60.0);
        // After a single frame the zoom has only begun to rise towards 1.08. The later 20 turns
        // would go far beyond the limit, where the zoom must stop exactly.
        Assert.InRange(map.ContentScale, 1.001f, 1.05f);
        Run(2);
        Assert.Equal(1.08f, map.ContentScale, precision: 3);
        for (var i = 0; i < 20; i++) played.Host.Touches.Turn(360, 800, distance: -80);
        Run(3);
        Assert.Equal(map.MaxZoom, map.ContentScale);
    }

    [Fact]
    public void Who_drags_it_while_it_comes_nearer_keeps_hold_of_it()
    {
        map.Zoom = 1;
        played.Host.Touches.Down(360, 800);
        played.Host.Touches.Move(360, 820);
        Run(.05);
        played.Host.Touches.Turn(100, 300, distance: -200);
        Run(2);
        // Taken after the wheel's zoom has settled, so that only the drag is compared. Touches
        // count y downwards and the stage upwards, hence 10 further down gives -10.
        var before = HutPlace;
        played.Host.Touches.Move(360, 830);
        Run(.05);
        Assert.Equal(before + new Vector2(0, -10), HutPlace);
    }

    /// The height is that of the view, measured from its middle.
    [Theory]
    [InlineData(null, -1, 0, 1)]
    [InlineData(1.2f, 0, -480, 1.5)]
    [InlineData(null, 5, 0, 1.5)]
    public void The_map_is_led_to_a_thing_and_back(float? offset, float zoomLevel, float height, float zoom)
    {
        // A zoom level of -1 leaves the zoom at 1, while 0 and 5 both end at 1.5.
        map.Zoom = 1;
        var before = HutPlace;
        object? arrived = null;
        Signals.Subscribe<FocusPinchableScrollRectCompletedSignal>(signal => arrived = signal.target);
        // The way to the hut must go on even when the game's time stands still.
        played.Host.Scene.Loop.TimeScale = 0;
        Fire(new FocusPinchableScrollRectSignal(hut, shouldDisableInteraction: true, shouldSaveState: true, offset, zoomLevel));
        Run(.2);
        Assert.Null(arrived);
        Run(.3);
        Assert.Equal((new Vector2(0, height), (float)zoom, hut), (HutPlace, map.Zoom, arrived));
        Drag();
        Assert.Equal(new(0, height), HutPlace);                   // the player can't move the map meanwhile
        // The second focus also asks to save, but the map is already away from the player's place.
        // The restore must return to the first saved place, not to the hut.
        Fire(new FocusPinchableScrollRectSignal(map.Object.Child("Other"), shouldSaveState: true));
        Run(.5);
        Fire(new RestorePinchableScrollRectSignal());
        Run(.5);
        Assert.Equal((before, 1), (HutPlace, map.Zoom));
        Drag();
        Assert.NotEqual(before, HutPlace);
    }

    /// A sign that is 100 wide at the map's initial zoom.
    [Theory, InlineData(1), InlineData(1.5)]
    public void A_sign_on_the_map_keeps_its_size_on_the_stage(float zoom)
    {
        var sign = map.Object.Child("Sign").Center(100, 100).Add(new PinchableScrollRectScaler());
        map.Zoom = zoom;
        Run(.1);
        // The size times the horizontal scale in the world matrix is the width on the stage, which
        // must be the same for both zooms.
        Assert.Equal(100 * map.DefaultZoom, sign.Object.Size.X * sign.Object.World.M11, precision: 2);
    }

    [Fact]
    public void A_way_back_that_is_cut_short_leaves_the_map_free()
    {
        Fire(new FocusPinchableScrollRectSignal(hut, shouldDisableInteraction: true, shouldSaveState: true));
        Run(.5);
        Fire(new RestorePinchableScrollRectSignal());
        Run(.1);
        // This focus interrupts the restore after .1 seconds and doesn't ask to disable dragging.
        // The lock from the first focus must not outlast the interrupted way back.
        Fire(new FocusPinchableScrollRectSignal(hut));
        Run(.5);
        Drag();
        Assert.NotEqual(Vector2.Zero, HutPlace);
    }

    [Fact]
    public void What_is_shown_at_once_is_not_left_for_what_the_map_was_led_to()
    {
        Fire(new FocusPinchableScrollRectSignal(map.Object.Child("Other")));
        Run(.1);
        // Called in the middle of the way to the other place. It has to end that movement, or the
        // map would leave the hut again within the next half second.
        map.FocusOnChild(hut.WorldPosition);
        Run(.5);
        Assert.Equal(Vector2.Zero, HutPlace);
    }

    [Fact]
    public void A_finger_that_came_too_early_takes_the_map_where_it_arrives()
    {
        var before = HutPlace;
        Fire(new FocusPinchableScrollRectSignal(hut, shouldDisableInteraction: true, shouldSaveState: true));
        Run(.5);
        Fire(new RestorePinchableScrollRectSignal());
        played.Host.Touches.Down(360, 800);
        played.Host.Touches.Move(360, 850);
        Run(.5);
        Assert.Equal(before, HutPlace);
        // The 50 that the finger moved during the way back are ignored, not made up for: only
        // these last 10 count.
        played.Host.Touches.Move(360, 860);
        Run(.05);
        Assert.Equal(before + new Vector2(0, -10), HutPlace);
    }

    [Fact]
    public void Who_is_led_away_again_on_his_way_back_still_comes_back()
    {
        var before = HutPlace;
        LeadToHut();
        Fire(new RestorePinchableScrollRectSignal());
        LeadToHut();
        Fire(new RestorePinchableScrollRectSignal());
        Run(.5);
        Assert.Equal(before, HutPlace);
    }

    /// He was led from one building to another, which didn't open anything.
    [Fact]
    public void Who_has_moved_the_map_is_led_back_to_there()
    {
        LeadToHut();
        map.SuppressNextRestore();
        Fire(new RestorePinchableScrollRectSignal());
        Drag();
        var place = HutPlace;
        // The suppressed restore left the map at the hut, and the player dragged it from there.
        // This focus has to save that new place instead of the one from before the first.
        LeadToHut();
        Fire(new RestorePinchableScrollRectSignal());
        Run(.5);
        Assert.Equal(place, HutPlace);
    }

    [Fact]
    public void Who_is_sent_on_from_what_he_has_built_comes_back_to_where_he_began()
    {
        var before = HutPlace;
        LeadToHut();
        map.SuppressNextRestore();
        map.SetRestoreOverride(hut);
        Fire(new RestorePinchableScrollRectSignal());
        Fire(new FocusPinchableScrollRectSignal(hut));
        Run(.5);
        Assert.Equal((Vector2.Zero, map.MaxZoom), (HutPlace, map.Zoom));       // with the zoom that the player had chosen
        // Unlike in the test above, nobody has dragged the map since the first focus. The place
        // saved then has to survive the suppressed restore, so the last restore returns to it.
        LeadToHut();
        Fire(new RestorePinchableScrollRectSignal());
        Run(.5);
        Assert.Equal(before, HutPlace);
    }

    [Fact]
    public void What_was_built_meanwhile_is_shown_instead()
    {
        Fire(new FocusPinchableScrollRectSignal(hut, shouldSaveState: true));
        Run(.5);
        var mill = map.Object.Child("Mill").Center(100, 100, x: -200, y: 100);
        map.SetRestoreOverride(mill);
        // The restore goes to the mill, although the focus on the hut had saved a place.
        Fire(new RestorePinchableScrollRectSignal());
        Run(1);
        Assert.Equal((Vector2.Zero, 1.02f), (Rounded(mill.WorldPosition), MathF.Round(map.Zoom, 2)));
    }

    /// A view of 720 × 1600 on a map of 3000 × 4000.
    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(5000, 0, 1140, 0)]
    [InlineData(0, -5000, 0, -1200)]
    [InlineData(1000, 1000, 574, 596)]
    public void The_view_stays_inside_a_diamond(float x, float y, float seenX, float seenY)
    {
        // The middle of the view can go 1500 - 360 = 1140 sideways and 2000 - 800 = 1200 up or
        // down, and these are the corners of the diamond. A place outside is moved to the nearest
        // point on its side: for (1000, 1000) that is (574, 596), where 574/1140 + 596/1200 is
        // about 1.
        map.Zoom = 1;
        map.clampViewportToDiamond = true;
        Fire(new FocusPinchableScrollRectSignal(map.Object.Child("Place").Center(0, 0, x, y)));
        Run(.5);
        Assert.Equal(new(seenX, seenY), Rounded(map.ToLocal(Vector2.Zero)));
    }

    [Fact]
    public void Signs_wait_at_the_edge_side_by_side()
    {
        map.Zoom = 1;
        SceneObject[] signs = [.. Enumerable.Range(0, 3).Select(index =>
        {
            var far = map.Object.Child("Far").Center(0, 0, x: -900, y: 30 * index);
            var sign = far.Child("Sign").Center(60, 60);
            sign.Add(new ClampToMap { pinchableScrollRectIdentifier = "EmpireMap" });
            return sign;
        })];
        var near = hut.Child("Sign").Center(60, 60);
        near.Add(new ClampToMap { pinchableScrollRectIdentifier = "EmpireMap" });
        Run(.1);
        // The signs would like to be at the heights 0, 30 and 60, but each is 60 high. The first
        // and the third just fit beside each other, and the second gives way to -106. Their x is
        // 54 inside the edge at -360, of which 30 are half a sign.
        Assert.Equal([new(-306, 0), new(-306, -106), new(-306, 60)], signs.Select(sign => Rounded(sign.WorldPosition)));
        Assert.Equal(new(300, -200), Rounded(near.WorldPosition));
        signs[0].SetActive(false);
        // A sign that is switched off returns to its own place on its parent at once, without
        // another frame.
        Assert.Equal(Vector2.Zero, signs[0].Position);
    }

    [Fact]
    public void What_is_shown_while_the_map_moves_fades_afterwards()
    {
        var names = map.Object.Child("Names").Add(new global::Engine.Drawing.Group());
        map.Object.Add(new PinchableScrollRectActivityFader { fadeTarget = names });
        Run(.1);
        Assert.Equal(0, names.Alpha);
        played.Host.Touches.Down(360, 800);
        played.Host.Touches.Move(360, 900);
        Run(.7);
        Assert.Equal(1, names.Alpha);
        played.Host.Touches.Up(360, 900);
        Run(3);
        Assert.Equal(0, names.Alpha);
        // Only the player's own movement shows the names; a map that is led somewhere leaves them
        // hidden.
        Fire(new FocusPinchableScrollRectSignal(hut));
        Run(.5);
        Assert.Equal(0, names.Alpha);
    }

    [Fact]
    public void The_first_map_keeps_its_name()
    {
        var other = Map("EmpireMap");
        Run(.1);
        Assert.Same(map, played.Host.Services.Get<MapViewRegistry>().GetById("EmpireMap"));
        // The second map has the same identifier, so its removal must not take the first one out
        // of the registry.
        other.Object.Destroy();
        Run(.1);
        Assert.Same(map, played.Host.Services.Get<MapViewRegistry>().GetById("EmpireMap"));
    }

    PinchableScrollRect Map(string name) => played.Host.Scene.Root.Viewport().Fill().Child("Map").Center(3000, 4000)
        .Add(new PinchableScrollRect { identifier = name, IsTouchTarget = true });

    void LeadToHut()
    {
        Fire(new FocusPinchableScrollRectSignal(hut, shouldDisableInteraction: true, shouldSaveState: true, focusZoomLevel: 1));
        Run(.5);
    }

    void Drag()
    {
        played.Host.Touches.Down(360, 800);
        played.Host.Touches.Move(400, 900);
        Run(.05);
        played.Host.Touches.Up(400, 900);
        // Leaves time for the map to come to rest, so that a place read afterwards no longer
        // changes.
        Run(.5);
    }

    void Fire<T>(T signal) => played.Host.Run(() =>
    {
        Signals.Fire(signal);
        return Task.CompletedTask;
    });

    void Run(double seconds) => played.Host.Run(seconds);
    /// <summary>
    /// Movements end on fractions, so places are compared in whole units.
    /// </summary>
    static Vector2 Rounded(Vector2 place) => new(MathF.Round(place.X), MathF.Round(place.Y));
}

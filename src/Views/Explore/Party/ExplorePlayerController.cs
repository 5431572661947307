using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Physics;
using Game.Battles;
using Game.Explore.Land;
using Game.Screens;
using Game.Widgets.Stories;
using Infrastructure.Wiring;

namespace Game.Explore.Party;

/// Nobody sees the one whom the player steers, by keys, by the stick or by a click on the ground: the party follows. All places and speeds are in tiles.
public sealed class ExplorePlayerController : Component, IUpdate, IFixedUpdate
{
    const float Speed = 5, WALK_SPEED_THRESHOLD = .05f, Slope = .7071f;

    /// So far from somebody’s feet both can be seen and clicked.
    const float Berth = 1.25f, Depth = .5f, BackPace = .5f;

    /// Up the road, if there is room behind.
    static readonly Vector2[] arrivals =
        [new(0, 1), new(Slope, Slope), new(-Slope, Slope), new(1, 0), new(-1, 0), new(Slope, -Slope), new(-Slope, -Slope), new(0, -1)];

    [Inject] readonly IScreensStackManager stack = null!;
    [Inject] readonly CharacterStoryDialogViewModel story = null!;
    [Inject] readonly ExploreMapObject map = null!;
    [Inject] readonly ExploreMapVisuals visuals = null!;
    [Inject] readonly Keyboard keyboard = null!;
    ClickToMovePath? clickToMovePath;
    Vector2 lastPlace;
    ExploreMapSaveData? record;
    Vector2? clickedElsewhere;
    bool isInputBlocked;

    public required Walker Walker { get; init; }
    public required FloatingJoystick Joystick { get; init; }

    public Vector2 Place => Object.Position / LandCoordinates.Tile;

    /// Between two steps, as smooth as the frames.
    public Vector2 InterpolatedPosition => Vector2.Lerp(lastPlace, Place, Math.Clamp(Loop.StepShare, 0, 1));

    public Vector2 SmoothedVelocity { get; private set; }

    /// From somebody in whose place he stood, with his face to him. So he stays until he walks on.
    public bool HasSteppedBack { get; private set; }
    public bool IsMoving => SmoothedVelocity.LengthSquared() > WALK_SPEED_THRESHOLD * WALK_SPEED_THRESHOLD;

    /// The keys that are held, else the stick, else the way to what was clicked.
    public Vector2 Wish
    {
        get
        {
            var keys = new Vector2(Way(Key.Right) - Way(Key.Left), Way(Key.Up) - Way(Key.Down));
            var wish = keys != default ? keys : Joystick.Direction;
            if (wish == default) return clickToMovePath?.DirectionFrom(Place) ?? default;
            clickToMovePath?.End();
            return Vector2.Normalize(wish);
        }
    }

    /// Out of whoever stands there, to the front; from behind him to the side. Out of a foe’s reach, too, so that the next step begins the fight.
    Vector2 WayBack
    {
        get
        {
            var way = Vector2.Zero;
            foreach (var (one, person) in visuals.People)
            {
                var (gap, fromMiddle) = (Place - person.Place, Place - person.Place - new Vector2(0, Depth));
                if (gap.Length() >= Berth && one is not { IsPlayerThere: true, IsFoe: true }) continue;
                way += fromMiddle.Y < 0 ? Vector2.Normalize(fromMiddle) : new(gap.X < 0 ? -1 : 1, 0);
            }
            return way;
        }
    }

    int Way(Key key) => keyboard.IsHeld(key) ? 1 : 0;

    /// The way on which somebody has come who stands here: none of those behind him stands in the wood.
    public Vector2 ArrivalDirection => arrivals.MaxBy(way => map.Zone.Ground.RoomFor(BattleInfo.MaxPartySize - 1, Place, -way * Trail.FOLLOW_DISTANCE));

    /// One more has come on the way of the one before him, or turns off where that would leave him in the wood.
    public Vector2 ArrivalBehind(Vector2 leader, Vector2 direction) => arrivals.Prepend(direction)
        .Where(way => map.Zone.Ground.RoomFor(1, leader, -way * Trail.FOLLOW_DISTANCE) > 0).DefaultIfEmpty(direction).MaxBy(way => Vector2.Dot(way, direction));

    /// From now on the place is remembered.
    public void SetPosition(Vector2 place)
    {
        Object.Position = place * LandCoordinates.Tile;
        (lastPlace, record) = (place, map.SaveData);
    }

    /// Nobody walks while the camera is elsewhere. What is clicked there is the next goal.
    public void SetInputBlocked(bool isBlocked)
    {
        isInputBlocked = isBlocked;
        Joystick.IsHidden = isBlocked;
        if (!isBlocked && clickedElsewhere is { } goal) clickToMovePath!.Begin(Place, goal);
        clickedElsewhere = null;
    }

    /// As soon as nothing keeps him, and around whatever bars the way.
    public void WalkTo(Vector2 goal)
    {
        if (isInputBlocked) clickedElsewhere = goal;
        else clickToMovePath!.Begin(Place, goal);
    }

    public void Update()
    {
        var isFree = !isInputBlocked && stack is { IsEmpty: true, IsScreenAboutToShow: false } && !story.ShouldDisplay;
        var wish = isFree ? Wish : default;
        var back = wish == default && record is not null ? WayBack : default;
        HasSteppedBack = wish == default && (HasSteppedBack || back != default);
        Walker.Velocity = (wish + back * BackPace) * Speed * LandCoordinates.Tile;
        if (!isFree) clickToMovePath?.End();
        if (record is null || !isFree && back == default) return;
        record.playerPosition = new(Place, 0);
        if (wish.X != 0) record.playerPartyShouldLookRight = wish.X > 0;
    }

    /// After the walker, which was there first.
    public void FixedUpdate()
    {
        SmoothedVelocity = (Place - lastPlace) / FrameLoop.FixedDelta;
        if (clickToMovePath is { HasWaypoints: true } way)
        {
            way.Step(Vector2.Distance(Place, lastPlace));
            Walker.Velocity = way.DirectionFrom(Place) * Speed * LandCoordinates.Tile;       // several steps of a long frame would lead past a corner, and back
        }
        lastPlace = Place;
    }

    protected override void OnCreate()
    {
        clickToMovePath = new(map);
        Joystick.Tapped += pointer => WalkTo(this.WorldAt(pointer.Point) / LandCoordinates.Tile);
    }
}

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

/// Moves the player by keys, joystick or clicks. The player itself is invisible, and the party follows it. Positions and speeds are in tiles.
public sealed class ExplorePlayerController : Component, IUpdate, IFixedUpdate
{
    const float Speed = 5, WALK_SPEED_THRESHOLD = .05f, Slope = .7071f;

    /// MinDistance is the distance from another character at which both are visible and clickable. Depth is the vertical offset from that character to the
    /// point from which the player steps away. BackSpeed is the factor for the player's speed while he steps back.
    const float MinDistance = 1.25f, Depth = .5f, BackSpeed = .5f;

    /// The directions in which the party can face when it appears in a land, with the heroes lined up behind the player. The first one is preferred.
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

    public Vector2 Place => Object.Position / LandPlacementExtensions.Tile;

    /// The player's position between two physics steps, for smooth movement.
    public Vector2 InterpolatedPosition => Place - SmoothedVelocity * FrameLoop.FixedDelta * (1 - Math.Clamp(Loop.StepShare, 0, 1));

    public Vector2 SmoothedVelocity { get; private set; }

    /// True after the player has automatically stepped back from another character, because he stood too close. He keeps facing that character until he walks
    /// on.
    public bool HasSteppedBack { get; private set; }
    public bool IsMoving => SmoothedVelocity.LengthSquared() > WALK_SPEED_THRESHOLD * WALK_SPEED_THRESHOLD;

    /// The direction in which the player wants to walk: by keys, otherwise by joystick, otherwise towards the clicked position.
    public Vector2 MoveDirection
    {
        get
        {
            var keys = new Vector2(HeldValue(Key.Right) - HeldValue(Key.Left), HeldValue(Key.Up) - HeldValue(Key.Down));
            var input = keys != default ? keys : Joystick.Direction;
            if (input == default) return clickToMovePath?.DirectionFrom(Place) ?? default;
            clickToMovePath?.End();
            return Vector2.Normalize(input);
        }
    }

    /// The direction in which the player moves away from characters at the same position. Also leads away from enemies, so that approaching them again starts
    /// the battle.
    Vector2 RetreatDirection
    {
        get
        {
            var delta = Vector2.Zero;
            foreach (var (one, person) in visuals.People)
            {
                var (gap, fromMiddle) = (Place - person.Place, Place - person.Place - new Vector2(0, Depth));
                if (gap.Length() >= MinDistance && one is not { IsPlayerThere: true, IsFoe: true }) continue;
                delta += fromMiddle.Y < 0 ? Vector2.Normalize(fromMiddle) : new(gap.X < 0 ? -1 : 1, 0);
            }
            return delta;
        }
    }

    int HeldValue(Key key) => keyboard.IsHeld(key) ? 1 : 0;

    /// The direction in which the party faces when it appears in a land: the one that leaves most room for the heroes lined up behind the player.
    public Vector2 ArrivalDirection => arrivals.MaxBy(delta => map.Zone.Ground.RoomFor(BattleInfo.MaxPartySize - 1, Place, -delta * Trail.FOLLOW_DISTANCE));

    /// When the party appears in a land, the direction in which the next hero in the line faces. It is the `direction` of his `leader`, the hero in front of
    /// him, or the most similar one for which there is room behind the leader.
    public Vector2 ArrivalBehind(Vector2 leader, Vector2 direction) => arrivals.Prepend(direction)
        .Where(delta => map.Zone.Ground.RoomFor(1, leader, -delta * Trail.FOLLOW_DISTANCE) > 0).DefaultIfEmpty(direction)
            .MaxBy(delta => Vector2.Dot(delta, direction));

    /// Sets the player's position in the land that he explores. From now on, it is saved.
    public void SetPosition(Vector2 place)
    {
        Object.Position = place * LandPlacementExtensions.Tile;
        (lastPlace, SmoothedVelocity, record) = (place, default, map.SaveData);
    }

    /// Stops the player while the camera shows something else. If a position is clicked meanwhile, he walks there afterwards.
    public void SetInputBlocked(bool isBlocked)
    {
        isInputBlocked = isBlocked;
        Joystick.IsHidden = isBlocked;
        if (!isBlocked && clickedElsewhere is { } goal) clickToMovePath!.Begin(Place, goal);
        clickedElsewhere = null;
    }

    /// Walks to a position around all obstacles. While the camera shows something else, the player waits and starts afterwards.
    public void WalkTo(Vector2 goal)
    {
        if (isInputBlocked) clickedElsewhere = goal;
        else clickToMovePath!.Begin(Place, goal);
    }

    public void Update()
    {
        var isFree = !isInputBlocked && stack is { IsEmpty: true, IsScreenAboutToShow: false } && !story.ShouldDisplay;
        var input = isFree ? MoveDirection : default;
        var back = input == default && record is not null ? RetreatDirection : default;
        HasSteppedBack = input == default && (HasSteppedBack || back != default);
        Walker.Velocity = (input + back * BackSpeed) * Speed * LandPlacementExtensions.Tile;
        if (!isFree) clickToMovePath?.End();
        if (record is null || !isFree && back == default) return;
        record.playerPosition = new(Place, 0);
        if (input.X != 0) record.playerPartyShouldLookRight = input.X > 0;
    }

    /// Moves the player along the path to the clicked position. Called in each physics step, after his position was updated.
    public void FixedUpdate()
    {
        SmoothedVelocity = (Place - lastPlace) / FrameLoop.FixedDelta;
        if (clickToMovePath is { HasWaypoints: true } path)
        {
            path.Step(Vector2.Distance(Place, lastPlace));
            // set in physics steps, since a long frame could miss a corner
            Walker.Velocity = path.DirectionFrom(Place) * Speed * LandPlacementExtensions.Tile;
        }
        lastPlace = Place;
    }

    protected override void OnCreate()
    {
        clickToMovePath = new(map);
        Joystick.Tapped += pointer => WalkTo(this.WorldAt(pointer.Point) / LandPlacementExtensions.Tile);
    }
}

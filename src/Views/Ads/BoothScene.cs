/*
 * Builds the booth for one advertisement under a given root: ribbon, countdown ring, stage with
 * its players, curtains, frame, awning and buttons. Build places these parts, lets Stand make a
 * StagePlayer for each member of the cast, and hands whatever has to change later to a BoothView.
 * ArtOf, Pictures and ActorHeight let TravellingBooth prepare the same figures and pictures before
 * Build needs them. No state is kept between calls.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Ads.Stage;
using Game.Art;
using Game.Art.Landscapes;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;

namespace Game.Ads;

/// A wooden booth on the veil: above it the title, what is waited for and how long yet.
public static class BoothScene
{
    public const float ActorHeight = 190;
    const float Width = 620, Height = 520, Floor = 34, Post = 30, Foot = 84, AwningHeight = 100, Head = 150;
    const int Strips = 9;
    /// <summary>
    /// Build and Pictures share these sizes, so that a picture is prepared at the size at which it
    /// is placed. The frame comes to 680 x 616, the awning to 704 x 100 and a curtain to 320 x 520.
    /// Two curtains of 320 overlap by 20 in the middle of the stage, which is 620 wide.
    /// </summary>
    static readonly Vector2 frameSize = new(Width + 2 * Post, Height + Foot + 12), awningSize = new(Width + 2 * Post + 24, AwningHeight), curtainSize = new(Width / 2 + 10, Height);

    public static string ArtOf(SpotPlayer player) => player.IsThing ? Cast.Thing(player.Thing) : player.Who;

    /// What takes long to draw.
    public static IEnumerable<(Still Still, Vector2 Size)> Pictures(Spot spot) =>
    [
        (new Landscape(spot.Backcloth), new(Width, Height)), (new BoothFrame(Post, Foot), frameSize), (new AwningCloth(Strips), awningSize), (new CurtainCloth(), curtainSize),
    ];

    public static BoothView Build(SceneObject root, Spot spot, IReadOnlyList<PlayerReward> promised)
    {
        root.Fill();
        root.Veil();
        var booth = root.Child("Booth").Center(frameSize.X, Head + frameSize.Y + 110).Shrinks(margin: 12);
        booth.Ribbon(spot.Title, textSize: 34).Top(440, 92, y: 8);
        var ring = booth.Paint(new TimeRing(IsGroove: true)).TopLeft(92, 92, x: 2, y: 6);

        var stage = booth.Child("Stage").Top(Width, Height, y: Head + 20);
        var view = stage.Child("View").Add(new Viewport()).Fill();
        view.Landscape(spot.Backcloth);
        // The name is the key, so two members of the cast with the same name make ToDictionary
        // throw.
        var players = spot.Cast.ToDictionary(player => player.Name, player => Stand(view, player));
        var curtains = new[] { view.Paint(new CurtainCloth()).Left(curtainSize.X, Height).Object, view.Paint(new CurtainCloth()).Right(curtainSize.X, Height).Object };
        booth.Paint(new BoothFrame(Post, Foot)).Top(frameSize.X, frameSize.Y, y: Head);
        booth.Paint(new AwningCloth(Strips)).Top(awningSize.X, awningSize.Y, y: Head - 20);

        return root.Add(new BoothView
        {
            spot = spot,
            players = players,
            curtains = curtains,
            speechPlace = booth.Child("Words").Top(Width, Height, y: Head + 20),
            ring = ring.Child("Rest").Add(new Painting { FillsFrom = FillStart.Turn }).Fill(),
            secondsText = ring.Text($"{Spot.Length}", Letters.Number(34)).Fill(),
            prize = promised is [var first, ..] ? booth.RewardCell(first, 96).TopRight(96, 96, x: -2, y: 4).Object : null,
            closeButton = root.CloseButton().TopRight(66, 66, x: -24, y: 24),
            thanksButton = booth.ActionButton("Ads.Bravo", Palette.Yellow).Bottom(300, 86).Hidden(),
        });
    }

    static StagePlayer Stand(IPlaced stage, SpotPlayer player)
    {
        // The spot is a mere point of 1 x 1 on the floor, moved sideways by At. The figure's
        // height comes from Size: 1.5 gives 190 * 1.5 = 285.
        var spot = stage.Child(player.Name).Bottom(1, 1, x: player.At, y: Floor);
        var (behind, body, front) = (spot.Child("Behind"), spot.Child("Body"), spot.Child("Front"));
        return spot.Add(new StagePlayer { Height = ActorHeight * player.Size, actor = body.Actor(ArtOf(player), ActorHeight * player.Size), body = body, behind = behind, front = front });
    }
}

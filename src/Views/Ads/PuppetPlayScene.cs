/*
 * Builds the whole scene of a puppet play under a given root and returns the PuppetPlayView that
 * performs it. Build lays out the booth, lets Stand create the actors, and then creates a hidden
 * speech bubble with Say for each beat that has a line. The view receives the parts that it moves,
 * hides or relabels. PuppetPlayPresenter uses ArtOf and ActorHeight as well, to prepare the same
 * figures beforehand.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Ads.Stage;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Infrastructure.Localization;

namespace Game.Ads;

/// The stage on which the game's own advertisements are performed as short puppet plays. Above it are the title, the reward and the remaining time.
public static class PuppetPlayScene
{
    public const float ActorHeight = 190;
    const float Width = 620, Height = 520, Floor = 34, Post = 30, Foot = 84, AwningHeight = 100, Head = 150;
    const int Strips = 9;
    const float FrameWidth = Width + 2 * Post, FrameHeight = Height + Foot + 12, SpeechWidth = 580, SpeechHeight = 108;

    /// <summary>
    /// Build and the presenter's Prepare both get the name of the figure here, so what is prepared
    /// is also what is drawn.
    /// </summary>
    public static string ArtOf(PuppetPlayActorConfig actor) => actor.IsThing ? Cast.Thing(actor.Thing) : actor.Who;

    public static PuppetPlayView Build(SceneObject root, Spot spot)
    {
        root.Fill();
        root.BlurBehind();
        var booth = root.Child("Booth").Center(FrameWidth, Head + FrameHeight + 110).Shrinks(margin: 12);
        booth.Ribbon(spot.Title, textSize: 34).Top(440, 92, y: 8);
        var ring = booth.Paint(new CountdownRing(IsGroove: true)).TopLeft(92, 92, x: 2, y: 6);

        var stage = booth.Child("Stage").Top(Width, Height, y: Head + 20);
        var view = stage.Child("View").Add(new Viewport()).Fill();
        view.Landscape(spot.Backcloth);
        // The beats refer to actors by these names. A duplicate name in the cast makes
        // ToDictionary throw.
        var actors = spot.Cast.ToDictionary(actor => actor.Name, actor => Stand(view, actor));
        // Each half is 320 wide on a stage of 620, so the closed curtains overlap by 20 and leave
        // no gap.
        var curtains = new[] { view.Paint(new PuppetTheatreCurtain()).Left(Width / 2 + 10, Height).Object,
            view.Paint(new PuppetTheatreCurtain()).Right(Width / 2 + 10, Height).Object };
        booth.Paint(new PuppetStageFrame(Post, Foot)).Top(FrameWidth, FrameHeight, y: Head);
        booth.Paint(new AwningCloth(Strips)).Top(FrameWidth + 24, AwningHeight, y: Head - 20);

        // The speeches keep a null for each beat without a line, so that their index stays equal
        // to that of the beat. Say reads the position of the speaker, so the actors have to stand
        // already. An actor at x = -200 puts the tip at .5 - 200 / 580 = .155 of the bubble's
        // width; the limits .1 and .9 keep it off the corners.
        return root.Add(new PuppetPlayView
        {
            spot = spot,
            players = actors,
            curtains = curtains,
            speeches = [.. spot.Beats.Select((step, number) => spot.LineOf(number) is { } line ? Say(booth, line.Translate(), actors[step.Who]) : null)],
            ring = ring.Child("Rest").Add(new SpriteGraphic { FillsFrom = FillOrigin.Turn }).Fill(),
            secondsText = ring.Text($"{Spot.Length}", TextStyles.Number(34)).Fill(),
            prize = booth.EmptyRewardCell(96).TopRight(96, 96, x: -2, y: 4),
            closeButton = root.CloseButton().TopRight(66, 66, x: -24, y: 24),
            thanksButton = booth.ActionButton("Ads.Bravo", Palette.Yellow).Bottom(300, 86).PressedByEnter().Hidden(),
        });
    }

    /// Adds a speech bubble. Its tip points at the actor's initial position, which is close to where he speaks.
    static SceneObject Say(ISceneElement booth, string line, PuppetPlayActor actor) => booth
        .Speech(line, Side.Down, from: Math.Clamp(.5f + actor.X / SpeechWidth, .1f, .9f)).Top(SpeechWidth, SpeechHeight, y: Head + 116).Pops().Hidden().Object;

    /// <summary>
    /// Walking moves the spot and turning mirrors only the body, so effects in front and behind go
    /// along with the actor but are not mirrored.
    /// </summary>
    static PuppetPlayActor Stand(ISceneElement stage, PuppetPlayActorConfig player)
    {
        var spot = stage.Child(player.Name).Bottom(1, 1, x: player.At, y: Floor);
        var (behind, body, front) = (spot.Child("Behind"), spot.Child("Body"), spot.Child("Front"));
        return spot.Add(new PuppetPlayActor
        {
            Height = ActorHeight * player.Size,
            actor = body.Actor(ArtOf(player), ActorHeight * player.Size),
            body = body,
            behind = behind,
            front = front
        });
    }
}

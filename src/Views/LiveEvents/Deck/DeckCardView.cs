/*
 * Displays one card of a deck, turns it over and reports clicks and finished turns. A click only
 * raises OnClick; DeckBoardViewModel decides whether the card may be turned, and DeckBoardView
 * then calls SetRewardAndAnimateFlip. Init instead sets a side at once, without animation.
 * Hovering and the clips both move the body, so hovering leaves it alone while a clip plays.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;

namespace Game.LiveEvents.Deck;

/// A card of an event's deck. It is raised under the mouse, and turns when it is paid for.
public sealed class DeckCardView : Component, IHoverHandler
{
    /// <summary>
    /// DeckBoardView derives its grid from these: with a spacing of 8, cards are 102 apart
    /// horizontally and 132 vertically.
    /// </summary>
    public const float Width = 94, Height = 124;
    const float FlipSeconds = .4f, RaySeconds = 1.2f, Lift = 7, BackSize = 128;
    const string Flip = "Flip";

    public event Action<int>? OnClick;
    /// <summary>
    /// Raised when the card has finished turning, which for a rare reward is before its rays have
    /// faded.
    /// </summary>
    public event Action? OnFlipAnimationEnded;

    /// <summary>
    /// Counted from 0, row by row. With the board's 6 columns, index 8 is the third card of the
    /// second row.
    /// </summary>
    public required int cardIndex { get; init; }
    public required SceneObject body { get; init; }
    public required Button mainButton { get; init; }
    public required SceneObject frontSide { get; init; }
    public required SpriteGraphic backSide { get; init; }
    public required RewardCell rewardCell { get; init; }
    public required SpriteGraphic rays { get; init; }
    public required Animator animator { get; init; }

    public static DeckCardView Build(SceneObject place, int cardIndex)
    {
        // A sibling of the body rather than its child, so the body's narrowing during the turn
        // doesn't distort the rays.
        var rays = place.Paint(new Glow(0xFFE27A, .95f)).Center(Width * 2, Width * 2).Hidden();
        var body = place.Child("Body").Fill();
        var back = body.Icon("card-fate", BackSize);
        var front = body.Paint(new PaperCard(IsBetter: false)).Fill().Hidden();
        var cell = front.EmptyRewardCell(74).Move(y: 4);
        var touch = body.Child("Touch").Add(new TouchArea()).Fill();
        return place.Add(new DeckCardView
        {
            cardIndex = cardIndex,
            body = body,
            mainButton = touch.Touchable(new Button { Cost = "coins" }).WithClickSound(),
            frontSide = front.Object,
            backSide = back,
            rewardCell = cell,
            rays = rays,
            animator = body.Add(new Animator { IsUnscaled = true }),
        });
    }

    /// Shows a card of the event Deck of Fate. Face up if `reward` isn't null.
    public void Init(PlayerReward? reward, string cardBack)
    {
        // Stopped before the reset, since a clip cut off halfway leaves the body narrow and
        // raised. DeckBoardView calls Settle after initializing the cards, which completes the
        // count of pending turns.
        animator.Stop();
        (body.Scale, body.Position) = (System.Numerics.Vector2.One, default);
        rays.Hidden();
        backSide.ShowIcon(cardBack);
        if (reward is not null) Load(reward);
        ShowSide(isFront: reward is not null);
    }

    public void SetRewardAndAnimateFlip(PlayerReward reward, bool isRare)
    {
        // Loaded before the clip starts, because the front becomes visible halfway through it.
        Load(reward);
        body.Position = default;
        rays.Object.SetActive(false);
        animator.Play(isRare ? "FlipRare" : Flip);
    }

    public void OnEnter(Pointer pointer)
    {
        if (!frontSide.ActiveSelf && !animator.IsPlaying) body.Position = new(0, Lift);
    }

    public void OnExit()
    {
        // A running clip brings the body back to its place itself.
        if (!animator.IsPlaying) body.Position = default;
    }

    protected override void OnCreate()
    {
        mainButton.Clicked += () => OnClick?.Invoke(cardIndex);
        // The rare clip lasts 1.6 seconds: the rays appear at 0.2, are largest at 0.6 and vanish
        // at the end.
        animator.State("Rest", new Clip(.01f)).State(Flip, Turn(FlipSeconds)).State("FlipRare", Turn(FlipSeconds + RaySeconds)
            .Call(FlipSeconds / 2, () => rays.Object.SetActive(true))
            .Track(size => rays.Object.Scale = new(size), (0, .4f), (FlipSeconds / 2, .4f), (FlipSeconds + .2f, 1.1f), (FlipSeconds + RaySeconds, .2f))
            .Call(FlipSeconds + RaySeconds, () => rays.Object.SetActive(false)));
    }

    /// <summary>
    /// Lowers a hovered card when it is hidden, so that it isn't still raised when shown again.
    /// </summary>
    protected override void OnDisable() => OnExit();

    /// <summary>
    /// The turn takes 0.4 seconds whatever the length; a longer clip just leaves time for the rays.
    /// The sides are swapped at 0.2, when the card is narrowest, so the change isn't noticed. The
    /// width is kept at 0.02 or more, so the scale never reaches zero.
    /// </summary>
    Clip Turn(float length) => new Clip(length)
        .Track(width => body.Scale = new(Math.Max(.02f, width), 1), (0, 1), (FlipSeconds / 2, 0), (FlipSeconds, 1))
        .Track(height => body.Position = new(0, height), (0, 0), (FlipSeconds / 2, 16), (FlipSeconds, 0))
        .Call(FlipSeconds / 2, () => ShowSide(isFront: true))
        .Call(FlipSeconds, () => OnFlipAnimationEnded?.Invoke());

    void Load(PlayerReward reward) => rewardCell.LoadReward(reward, new() { allowProgressBar = true });

    /// Turns a card of the event's deck face up or face down. The card's own button is only active while it is face down, since the reward on its front has
    /// one, too.
    void ShowSide(bool isFront)
    {
        frontSide.SetActive(isFront);
        backSide.Object.SetActive(!isFront);
        mainButton.Object.SetActive(!isFront);
    }
}
